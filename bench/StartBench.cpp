// The whole start as a returning player has it, every frame drawn: from nothing to the home page that can be touched.
// "worst" is its longest frame in milliseconds.
#include "app/drive/Hand.h"
#include "app/start/Features.h"
#include "app/start/GameLoader.h"
#include "base/SaveUtils.h"
#include "tests/support/SavedGame.h"
#include "ui/panels/UISystem.h"
#include <benchmark/benchmark.h>
#include <ctime>

static void gameStarts(benchmark::State& state)
{
    struct Phone : SavedGameTest {
        void TestBody() override {}
        using SavedGameTest::restart;
    } phone;
    SaveUtils::SetString("LevelData_MergeMapConfig", "[]"); // without a saved board the film would come first
    double worst = 0;
    for (auto _ : state) {
        state.PauseTiming();
        phone.restart();
        state.ResumeTiming();
        stage().window.show();
        PlugInFeatures();
        auto& loader = GameLoader::Instance();
        loop().startSteps(&loader, [&loader] { return loader.StartLoading(); });
        while (!loader.IsLoadingFinish || !UISystem::Instance().IsOnlyShowMainMenuUI()) {
            const auto before = std::clock();
            loop().tick(1 / 60.);
            DrawFrame();
            worst = std::max(worst, 1000. * (std::clock() - before) / CLOCKS_PER_SEC);
        }
    }
    state.counters["worst"] = worst;
}
BENCHMARK(gameStarts)->Unit(benchmark::kMillisecond)->MeasureProcessCPUTime()->Iterations(5);
