// A frame of the home page at 540 x 1080, drawn in software, while nobody touches it. It stays below 1.5 ms.
#include "app/drive/Hand.h"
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
                .side = i % 2 ? HomeFeature::Right : HomeFeature::Left,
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
