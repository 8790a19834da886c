// The card album's great moments at 540 x 1080: the longest frame of each part of the opening of a pack of four cards,
// the first time and once all is painted; and of the celebrations of a complete page and the complete album.
#include "bench/HomeScreen.h"
#include "engine/drawing/Picture.h"
#include "game/board/controller/UIPanel_OpenCardPakageData.h"
#include "game/cards/module/CollectCardSystem.h"
#include "game/cards/packs/UIPanel_OpenCardPakage.h"
#include "game/cards/prizes/UIPanel_CompleteCardGroupData.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "sdk/core/time/ServerClock.h"

namespace {
// Prepares a player of level 20 with a running album, then measures a pack being opened part by
// part, and the panels for a complete page and a complete album. The level is set and the server's
// time asked for before InitSystem. Each benchmark calls rest before it shows its panel, to keep
// other panels out of the measured frames.
struct AlbumOwner : HomeScreen {
    AlbumOwner()
    {
        TaskGoalsManager::Instance().SetSaveDataFromFirestore(Json::Object { { "level", 20 } });
        Quelto::ServerClock::Instance().RequestTime();
        album().InitSystem();
        worstFrame(4);
    }
    static void rest() // closes all panels that came by themselves
    {
        // The second of frames after each round lets a panel that waited behind another come up,
        // and the next round closes it.
        for (int i = 0; i < 6; ++i, worstFrame(1))
            UISystem::Instance().HideAllUI();
    }
};
}

static void packIsOpened(benchmark::State& state)
{
    const AlbumOwner player;
    // Keys are compared by address, not by text, so each part is named in one place only; a new
    // part starts at 0.
    std::map<const char*, double> worst;
    const auto measure
        = [&](const char* part, double seconds) { worst[part] = std::max(worst[part], worstFrame(seconds)); };
    for (auto _ : state) {
        player.rest();
        // With 1 the pictures are painted anew in each round; with 0 they stay from earlier
        // rounds.
        if (state.range(0))
            forgetLooks();
        UISystem::Instance().ShowUI(UIPanel_OpenCardPakageData("Season_Pack5", [] { return true; }));
        measure("1 comes", 1.5);
        auto* panel = UISystem::Instance().TryGetUI<UIPanel_OpenCardPakage>("UIPanel_OpenCardPakage");
        panel->btn_TapToOpen->onClick();
        // The parts join without a gap from the tap on: tearing lasts to 1.15 s, bursting to 1.8,
        // turning to 3.8. A changed length shifts the start of the later parts.
        measure("2 tears", 1.15);
        measure("3 bursts", .65);
        measure("4 turns", 2);
        panel->btn_TapToClaim->onClick();
        measure("5 goes", 1);
    }
    for (const auto& [part, milliseconds] : worst)
        state.counters[part] = milliseconds;
}
BENCHMARK(packIsOpened)->ArgName("firstTime")->Arg(0)->Arg(1)->Unit(benchmark::kMillisecond)->Iterations(4);

static void celebrate(benchmark::State& state, const std::function<void()>& show)
{
    double comes = 0, plays = 0;
    for (auto _ : state) {
        show();
        // Each round overwrites the one before, which fits the single iteration both callers are
        // registered with.
        comes = worstFrame(1);
        plays = worstFrame(10);
    }
    state.counters["comes"] = comes;
    state.counters["plays"] = plays;
}

static void pageIsComplete(benchmark::State& state)
{
    const AlbumOwner player;
    for (const auto* card : album().Groups().first()->cardList)
        album().AddCardByNameAndCount(card->cardName, 1);
    player.rest();
    celebrate(state, [] { UISystem::Instance().ShowUI(UIPanel_CompleteCardGroupData("Season1_Town")); });
}
BENCHMARK(pageIsComplete)->Unit(benchmark::kMillisecond)->Iterations(1);

static void albumIsComplete(benchmark::State& state)
{
    const AlbumOwner player;
    for (const auto* group : album().Groups()) {
        for (const auto* card : group->cardList)
            album().AddCardByNameAndCount(card->cardName, 1);
        // The reward is claimed once all cards of the group are in, and before the next group
        // begins.
        album().ClaimGroupReward(group->groupName, {});
    }
    player.rest();
    celebrate(state, [] { UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_CompleteTotal", UIShowLayer::Popup)); });
}
BENCHMARK(albumIsComplete)->Unit(benchmark::kMillisecond)->Iterations(1);
