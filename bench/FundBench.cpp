// The growth fund's hundred levels at 540 x 1080: the longest frame while the panel comes, while the vine grows, while
// one leafs through all levels, and while it goes.
#include "bench/HomeScreen.h"
#include "game/offers/funds/UIPanel_LevelGrowthFund.h"
#include "game/shell/player/PlayerData.h"

static void fundIsScrolled(benchmark::State& state)
{
    const HomeScreen game;
    game.ComeToRest();
    double opening = 0, growing = 0, flick = 0, closing = 0;
    for (auto _ : state) {
        PlayerData::Instance().AddExperience(9'000);
        UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_LevelGrowthFund", UIShowLayer::Popup));
        opening = std::max(opening, worstFrame(.6));
        growing = std::max(growing, worstFrame(4));
        auto* panel = UISystem::Instance().TryGetUIOnlyOpen<UIPanel_LevelGrowthFund>("UIPanel_LevelGrowthFund");
        panel->scrollManager->jump(0);
        worstFrame(.5);
        while (panel->scrollManager->cellOf(98) == nullptr)
            flick = std::max(flick, worstFlick(1800, 700));
        for (int i = 0; i < 5; ++i)
            flick = std::max(flick, worstFlick(700, 1800));
        closing = std::max(closing, worstClosing(panel));
    }
    state.counters["opening"] = opening;
    state.counters["growing"] = growing;
    state.counters["flick"] = flick;
    state.counters["closing"] = closing;
}
BENCHMARK(fundIsScrolled)->Unit(benchmark::kMillisecond)->Iterations(3);
