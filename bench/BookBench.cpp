// The collection book at 540 x 1080: its worst frame while the whole library is flicked through, and while the home
// screen turns to it and away again.
#include "app/drive/Hand.h"
#include "app/start/Features.h"
#include "app/start/GameData.h"
#include "app/start/GameTables.h"
#include "bench/WorstFrame.h"
#include "engine/Loop.h"
#include "engine/Scene.h"
#include "engine/Stage.h"
#include "game/items/MergeItemDefinition.h"
#include "game/menu/HVPageView.h"
#include "game/menu/book/BookSaveSystem.h"
#include "native/LocalNative.h"
#include "sdk/bridge/BraxoSdk_Android.h"
#include "sdk/core/config/ConfigService.h"
#include "ui/panels/UIPanelData_MainMenu.h"
#include "ui/panels/UISystem.h"
#include <QTemporaryDir>
#include <benchmark/benchmark.h>
#include <ctime>

static double worstFlick(double from, double to)
{
    double worst = 0;
    PressAt({ 540, from });
    for (int step = 1; step <= 6; ++step) {
        MoveTo({ 540, from + (to - from) * step / 6 });
        worst = std::max(worst, worstFrame(1 / 60.));
    }
    ReleaseAt({ 540, to });
    return std::max(worst, worstFrame(2));
}

static void bookIsLeafedThrough(benchmark::State& state)
{
    const QTemporaryDir folder;
    LocalNative phone(folder.path());
    SetNativeSide(&phone);
    single<Quelto::BraxoSdk_Android>().CreateBridge();
    Quelto::ConfigService::Initialize(true);
    loop().startSteps(nullptr, LoadAllConfig);
    loop().run(.5);
    PlugInFeatures();
    loop().startSteps(nullptr, LoadGameData);
    loop().run(.5);
    for (const auto* item : MergeItemDefinition::All()) // every cover in its colour, with a bar and a gift
        if (item->Level % 3 == 1)
            BookSaveSystem::Instance().TryNewDiscoveryItem(item->PrefabName);
    stage().window.resize(540, 1080);
    stage().window.show();
    QCoreApplication::processEvents();
    UISystem::Instance().ShowUI(UIPanelData_MainMenu());
    worstFrame(4);

    double turn = 0, flick = 0, rest = 0;
    for (auto _ : state) {
        HVPageView::SkipToPage(HVPageView::Book);
        turn = std::max(turn, worstFrame(.3));
        worstFrame(2);
        for (int i = 0; i < 3; ++i)
            flick = std::max(flick, worstFlick(1800, 700));
        for (int i = 0; i < 3; ++i)
            flick = std::max(flick, worstFlick(700, 1800));
        rest = std::max(rest, worstFrame(1));
        HVPageView::SkipToPage(HVPageView::Home);
        turn = std::max(turn, worstFrame(.3));
        worstFrame(1);
    }
    state.counters["turn"] = turn;
    state.counters["flick"] = flick;
    state.counters["rest"] = rest;
    loop().clear();
    renewSingles();
    SetNativeSide(nullptr);
}
BENCHMARK(bookIsLeafedThrough)->Unit(benchmark::kMillisecond)->Iterations(3);
