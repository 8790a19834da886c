// The album at 540 x 1080, drawn in software: "swipe" is the longest frame while a page follows the finger and turns, "first"
// the same where nobody has seen the pages yet, "opening" while the album comes. The first stays below 8 ms.
#include "bench/HomeScreen.h"
#include "engine/Picture.h"
#include "game/cards/album/UIPanel_CollectCardData_Vorl.h"
#include "game/cards/module/CollectCardSystem.h"
#include "game/mainline/orders/TaskGoalsManager.h"

static double worstSwipe(double by, double seconds)
{
    double worst = 0;
    PressAt({ 540, 900 });
    for (int step = 1; step <= 20; ++step) {
        MoveTo({ 540 + by * step / 20, 900 });
        worst = std::max(worst, worstFrame(1 / 60.));
    }
    ReleaseAt({ 540 + by, 900 });
    return std::max(worst, worstFrame(seconds));
}

static void albumPages(benchmark::State& state)
{
    const HomeScreen home;
    TaskGoalsManager::Instance().SetSaveDataFromFirestore(
        Json::Object { { "level", 20 }, { "finalTask", "" }, { "completeAll", false } });
    auto& album = CollectCardSystem::Instance();
    album.InitSystem();
    int count = 0;
    for (const auto* group : album.Groups()) {
        for (const auto* card : group->cardList)
            if (card->isGold || ++count % 4)
                album.AddCardByNameAndCount(card->cardName, 1 + count % 3);
        album.TrySetCardNotNew(group->groupName);
    }
    worstFrame(4);
    double opening = 0, first = 0, swipe = 0;
    for (auto _ : state) {
        forgetLooks();
        UISystem::Instance().ShowUI(UIPanel_CollectCardData_Vorl("Season1_Town"));
        opening = std::max(opening, worstFrame(3));
        for (const double by : { -600, -600, -600, -600, -600 })
            first = std::max(first, worstSwipe(by, .6));
        for (const double by : { 600, 600, 600, 600, 600, -600, -600 })
            swipe = std::max(swipe, worstSwipe(by, 1.5));
        UISystem::Instance().HideUI("UIPanel_CollectCard");
        worstFrame(1);
    }
    state.counters["opening"] = opening;
    state.counters["first"] = first;
    state.counters["swipe"] = swipe;
}
BENCHMARK(albumPages)->Unit(benchmark::kMillisecond)->Iterations(3);
