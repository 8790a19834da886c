// What a panel costs to open: made anew, and taken from those that are kept. And its worst frame while it comes.
#include "app/drive/Hand.h"
#include "app/start/Features.h"
#include "app/start/GameTables.h"
#include "engine/Loop.h"
#include "engine/Picture.h"
#include "engine/Stage.h"
#include "game/shell/GameManager.h"
#include "game/shell/tips/ItemTips.h"
#include "game/shell/wallet/Currencies.h"
#include "sdk/core/config/ConfigService.h"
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

template <class Ask> static void openPanel(benchmark::State& state, const QString& name, bool isKept, const Ask& ask)
{
    stage().window.show();
    QCoreApplication::processEvents();
    auto& panels = UISystem::Instance();
    double worst = 0;
    for (auto _ : state) {
        state.PauseTiming();
        worstFrame(.1);
        state.ResumeTiming();
        const auto before = std::clock();
        ask();
        loop().tick(1 / 60.);
        state.PauseTiming();
        DrawFrame();
        worst = std::max({ worst, 1000. * (std::clock() - before) / CLOCKS_PER_SEC, worstFrame(1) });
        auto* panel = panels.TryGetUIOnlyOpen(name);
        panel->NeedCycle = isKept;
        panel->Close();
        worst = std::max(worst, worstFrame(.5));
        state.ResumeTiming();
    }
    state.counters["worst"] = worst;
}
static void noteOpens(benchmark::State& state, bool isKept)
{
    openPanel(state, "UIPanel_LoginTip", isKept,
        [] { UISystem::Instance().ShowUI(UIPanelData_LoginTip("Hello", "The mill is open again.", "Lovely")); });
}
static void panelOpensNew(benchmark::State& state) { noteOpens(state, false); }
static void panelOpensKept(benchmark::State& state) { noteOpens(state, true); }
BENCHMARK(panelOpensNew)->Unit(benchmark::kMillisecond)->Iterations(60);
BENCHMARK(panelOpensKept)->Unit(benchmark::kMillisecond)->Iterations(60);

// The largest of all: a chain of ten items, where they come from, and all that they give.
static void tipOpens(benchmark::State& state)
{
    Quelto::ConfigService::Initialize(true);
    loop().startSteps(nullptr, LoadAllConfig);
    loop().run(.5);
    openPanel(state, "UIPanel_ShowCountTip", false, [&] {
        if (state.range(0))
            forgetLooks();
        ShowItemTip(*MergeItemDefinition::Find("Blender_10"));
    });
}
BENCHMARK(tipOpens)->ArgName("firstTime")->Arg(0)->Arg(1)->Unit(benchmark::kMillisecond)->Iterations(60);

static void rewardsOpen(benchmark::State& state)
{
    Quelto::ConfigService::Initialize(true);
    loop().startSteps(nullptr, LoadAllConfig);
    loop().run(.5);
    PlugInFeatures();
    Currencies::Instance().Init();
    openPanel(state, "UIPanel_ShowRewards", false, [&] {
        if (state.range(0))
            forgetLooks();
        GameManager::Instance().GiveRewardItem({ { "coins", 250 }, { "gems", 15 }, { "Desserts_3", 2 } }, "bench");
    });
}
BENCHMARK(rewardsOpen)->ArgName("firstTime")->Arg(0)->Arg(1)->Unit(benchmark::kMillisecond)->Iterations(30);
