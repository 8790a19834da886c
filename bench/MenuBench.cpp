// The home screen with its top bar at 540 x 1080: a frame with its drawing at rest, and while its pages turn. "worst" is the
// longest single frame in milliseconds, "first" the longest while nobody has seen the pages yet.
#include "bench/WorstFrame.h"
#include "game/menu/HVPageView.h"
#include "game/shell/wallet/TopResourceManager.h"
#include "tests/game/mainline/Mainline.h"
#include "ui/panels/UIPanelData_MainMenu.h"
#include "ui/panels/UISystem.h"
#include <benchmark/benchmark.h>

namespace {
struct HomeScreen : MainlineTest {
    void TestBody() override {}
    HomeScreen()
    {
        TopResourceManager::Make();
        UISystem::Instance().ShowUI(UIPanelData_MainMenu());
        worstFrame(3);
    }
};
}

static void homeScreenRests(benchmark::State& state)
{
    const HomeScreen home;
    for (auto _ : state)
        worstFrame(0);
}
BENCHMARK(homeScreenRests)->Unit(benchmark::kMillisecond);

static void homePagesTurn(benchmark::State& state)
{
    const HomeScreen home;
    const int pages[] { HVPageView::Book, HVPageView::Shop, HVPageView::Events, HVPageView::Team, HVPageView::Home };
    const auto turnAll = [&] {
        double worst = 0;
        for (const int page : pages) {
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
