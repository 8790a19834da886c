// The thirty stages of the month's pass at 540 x 1080: the longest frame while the panel comes, while it shows what was
// gained, while one leafs through all of them, and while it goes.
#include "bench/HomeScreen.h"
#include "game/seasons/pass/BattlePassSystem.h"
#include "game/seasons/pass/panels/UIPanel_BattlePass.h"

static void passIsScrolled(benchmark::State& state)
{
    const HomeScreen game;
    game.ComeToRest();
    double opening = 0, gaining = 0, drag = 0, flick = 0, closing = 0;
    for (auto _ : state) {
        BattlePassSystem::Instance().AddExpByCompleteDailyTask(400);
        UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_BattlePass", UIShowLayer::Popup));
        opening = std::max(opening, worstFrame(.6));
        gaining = std::max(gaining, worstFrame(6));
        auto* panel = UISystem::Instance().TryGetUIOnlyOpen<UIPanel_BattlePass>("UIPanel_BattlePass");
        panel->wrapContent->jump(0);
        worstFrame(.5);
        PressAt({ 540, 1800 });
        for (int y = 1780; y > 1000; y -= 13) {
            MoveTo({ 540, double(y) });
            drag = std::max(drag, worstFrame(1 / 60.));
        }
        ReleaseAt({ 540, 1000 });
        flick = std::max(flick, worstFlicks(1800, 1000, 5));
        closing = std::max(closing, worstClosing(panel));
    }
    state.counters["opening"] = opening;
    state.counters["gaining"] = gaining;
    state.counters["drag"] = drag;
    state.counters["flick"] = flick;
    state.counters["closing"] = closing;
}
BENCHMARK(passIsScrolled)->Unit(benchmark::kMillisecond)->Iterations(3);
