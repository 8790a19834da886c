// The home screen at 540 x 1080, drawn in software: a frame while nobody touches it stays below 1.5 ms, the longest one
// while pages turn ("worst") below 8; "first" is the longest while nobody has seen the pages yet.
#include "bench/WorstFrame.h"
#include "game/menu/HVPageView.h"
#include "game/menu/pages/HomeFeature.h"
#include "game/shell/wallet/TopResourceManager.h"
#include "tests/support/Boards.h"
#include "ui/panels/UIPanelData_MainMenu.h"
#include "ui/panels/UISystem.h"
#include <benchmark/benchmark.h>

namespace {
struct Home : BoardTest {
    explicit Home(int features)
    {
        HomeFeature::All().clear();
        for (int i = 0; i < features; ++i)
            HomeFeature::All() << HomeFeature { .name = "gift",
                .place = i % 2 ? HomeFeature::Right : HomeFeature::Left,
                .picture = "1f381",
                .label = "Obj/Home/Play",
                .isOpen = [] { return true; },
                .end = [end = TimeManager::ServerUtcNow().addSecs(3000)] { return end; },
                .news = [] { return "!"; } };
        TopResourceManager::Make();
        UISystem::Instance().ShowUI(UIPanelData_MainMenu());
        run(3);
        draw();
    }
    void TestBody() override {}
    void draw()
    {
        loop().tick(1 / 60.);
        DrawFrame();
    }
};
}

static void homePageAtRest(benchmark::State& state)
{
    Home page(int(state.range(0)));
    for (auto _ : state)
        page.draw();
}
BENCHMARK(homePageAtRest)->Arg(0)->Arg(12)->ArgName("features")->Unit(benchmark::kMillisecond)->Iterations(600);

static void homePagesTurn(benchmark::State& state)
{
    const Home home(12);
    worstFrame(3); // hidden pages get ready
    const auto turnAll = [] {
        double worst = 0;
        for (const int page :
            { HVPageView::Book, HVPageView::Shop, HVPageView::Events, HVPageView::Team, HVPageView::Home }) {
            HVPageView::SkipToPage(page);
            worst = std::max(worst, worstFrame(.4));
        }
        return worst;
    };
    state.counters["first"] = turnAll();
    double worst = 0;
    for (auto _ : state)
        worst = std::max(worst, turnAll());
    state.counters["worst"] = worst;
}
BENCHMARK(homePagesTurn)->Unit(benchmark::kMillisecond)->Iterations(10);
