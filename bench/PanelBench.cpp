// What a panel costs to open: made anew, and taken from those that are kept. And its worst frame while it comes.
#include "app/drive/Hand.h"
#include "engine/Loop.h"
#include "engine/Stage.h"
#include "ui/panels/UIPanel_LoginTip.h"
#include "ui/panels/UISystem.h"
#include <benchmark/benchmark.h>
#include <ctime>

static double worstFrame(double seconds)
{
    double worst = 0;
    for (int n = qRound(seconds * 60); n > 0; --n) {
        const auto before = std::clock();
        loop().tick(1 / 60.);
        DrawFrame();
        worst = std::max(worst, 1000. * (std::clock() - before) / CLOCKS_PER_SEC);
    }
    return worst;
}

static void openPanel(benchmark::State& state, bool isKept)
{
    stage().window.show();
    QCoreApplication::processEvents();
    auto& panels = UISystem::Instance();
    double worst = 0;
    for (auto _ : state) {
        state.PauseTiming();
        worstFrame(.1);
        state.ResumeTiming();
        panels.ShowUI(UIPanelData_LoginTip("Hello", "The mill is open again.", "Lovely"));
        loop().tick(1 / 60.);
        state.PauseTiming();
        worst = std::max(worst, worstFrame(.5));
        auto* panel = panels.TryGetUI("UIPanel_LoginTip");
        panel->NeedCycle = isKept;
        panel->Close();
        worst = std::max(worst, worstFrame(.5));
        state.ResumeTiming();
    }
    state.counters["worst"] = worst;
}
static void panelOpensNew(benchmark::State& state) { openPanel(state, false); }
static void panelOpensKept(benchmark::State& state) { openPanel(state, true); }
BENCHMARK(panelOpensNew)->Unit(benchmark::kMillisecond)->Iterations(60);
BENCHMARK(panelOpensKept)->Unit(benchmark::kMillisecond)->Iterations(60);
