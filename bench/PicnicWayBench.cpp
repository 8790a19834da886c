// From the easel to the picnic and back at 540 x 1080, drawn in software: seconds of the processor from the tap to the
// first tile that can be touched, and to the easel. Neither should take more than half a second.
#include "bench/HomeScreen.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "minigame/host/MatchGameManager.h"
#include "minigame/host/game/Match_InGame.h"
#include "minigame/package/state/GameManager.h"
#include "minigame/package/state/JigsawActiveManager.h"
#include "ui/panels/UIPanel_TransitionAnimation.h"

static double secondsUntil(const std::function<bool()>& isThere)
{
    const auto before = std::clock();
    do
        worstFrame(1 / 60.);
    while (UISystem::Instance().Curtain()->isVisible() || !isThere());
    return double(std::clock() - before) / CLOCKS_PER_SEC;
}

static void toThePicnicAndBack(benchmark::State& state)
{
    const HomeScreen home;
    TaskGoalsManager::Instance().SetSaveDataFromFirestore(
        Json::Object { { "level", 14 }, { "finalTask", "" }, { "completeAll", false } });
    Match::JigsawActiveManager::Instance().ChickActive_Jigsaw();
    Match::GameManager::Instance().ChangePower(100, true);
    auto& panels = UISystem::Instance();
    panels.ShowUI(UIPanelDataBase("UIPanel_Match_Jigsaw", UIShowLayer::Popup));
    worstFrame(4);
    double there = 0, back = 0;
    int piece = 0;
    for (auto _ : state) {
        if (!MatchGameManager::Instance().StartGame(0, piece++, true))
            return state.SkipWithError("there is no such piece");
        there = std::max(there, secondsUntil([&] {
            const auto* picnic = panels.IsFirstUI<Match_InGame>("Match_InGame");
            return picnic && picnic->board->FliesFor() == 0;
        }));
        worstFrame(1);
        MatchGameManager::Instance().LeaveGame();
        back = std::max(back, secondsUntil([&] { return panels.IsFirstUI("UIPanel_Match_Jigsaw"); }));
        worstFrame(1);
    }
    state.counters["there"] = there;
    state.counters["back"] = back;
}
BENCHMARK(toThePicnicAndBack)->Unit(benchmark::kMillisecond)->Iterations(5);
