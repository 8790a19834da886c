// The shop at 540 x 1080: what it costs to come, new or kept, and its worst frame while it is scrolled from end to end.
#include "app/drive/Hand.h"
#include "app/start/Features.h"
#include "app/start/GameData.h"
#include "app/start/GameTables.h"
#include "bench/WorstFrame.h"
#include "engine/Loop.h"
#include "engine/Scene.h"
#include "engine/Stage.h"
#include "game/menu/HVPageView.h"
#include "game/shell/rewards/FlyTargets.h"
#include "game/shell/wallet/InternalShopData.h"
#include "native/LocalNative.h"
#include "sdk/bridge/BraxoSdk_Android.h"
#include "sdk/core/config/ConfigService.h"
#include "ui/panels/UIPanelData_MainMenu.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/controls/UiButton.h"
#include <QTemporaryDir>
#include <benchmark/benchmark.h>
#include <ctime>

namespace {
struct ShopGame {
    ShopGame()
    {
        SetNativeSide(&phone);
        single<Quelto::BraxoSdk_Android>().CreateBridge();
        Quelto::ConfigService::Initialize(true);
        loop().startSteps(nullptr, LoadAllConfig);
        loop().run(.5);
        PlugInFeatures();
        loop().startSteps(nullptr, LoadGameData);
        loop().run(.5);
        stage().window.resize(540, 1080);
        stage().window.show();
        QCoreApplication::processEvents();
        UISystem::Instance().ShowUI(UIPanelData_MainMenu());
    }
    ~ShopGame()
    {
        loop().clear();
        renewSingles();
        SetNativeSide(nullptr);
    }
    const QTemporaryDir folder;
    LocalNative phone { folder.path() };
};
}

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

static void shopIsScrolled(benchmark::State& state)
{
    const ShopGame game;
    worstFrame(4);
    double turn = 0, flick = 0, rest = 0;
    for (auto _ : state) {
        HVPageView::SkipToPage(HVPageView::Shop);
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
}
BENCHMARK(shopIsScrolled)->Unit(benchmark::kMillisecond)->Iterations(3);

// All of it in front of the home page: the time that the program needs until it begins to move, and its longest frame.
static void shopOpens(benchmark::State& state)
{
    const ShopGame game;
    worstFrame(4);
    double opening = 0, closing = 0;
    const auto seconds = [](auto since) { return double(std::clock() - since) / CLOCKS_PER_SEC; };
    for (auto _ : state) {
        double made = 0;
        for (int frame = 0; frame < 4; ++frame) {
            const auto before = std::clock();
            if (frame == 0)
                UISystem::Instance().ShowUI(InternalShopData(CurrencyID::Gems));
            loop().tick(1 / 60.);
            made += seconds(before);
            DrawFrame();
            opening = std::max(opening, 1000 * seconds(before));
        }
        state.SetIterationTime(made);
        opening = std::max(opening, worstFrame(1));
        auto* shop = UISystem::Instance().TryGetUIOnlyOpen("UI_InternalShop");
        shop->NeedCycle = state.range(0);
        const QPointF cross = FlyTargets::MiddleOf(findItem<UiButton>(shop, "close"));
        PressAt(cross);
        closing = std::max(closing, worstFrame(.1));
        ReleaseAt(cross);
        closing = std::max(closing, worstFrame(1));
    }
    state.counters["opening"] = opening;
    state.counters["closing"] = closing;
}
BENCHMARK(shopOpens)->ArgName("kept")->Arg(0)->Arg(1)->UseManualTime()->Unit(benchmark::kMillisecond)->Iterations(10);
