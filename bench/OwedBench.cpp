// A thousand rewards that were still on their way when the game ended: the frame of the next start that gives them.
#include "bench/HomeScreen.h"
#include "game/shell/rewards/OwedRewards.h"

static void thousandOwedRewards(benchmark::State& state)
{
    const HomeScreen game;
    worstFrame(1);
    auto& owed = OwedRewards::Instance();
    for (auto _ : state) {
        state.PauseTiming();
        for (int i = 0; i < 1000; ++i)
            owed.Keep({ i % 2 ? "coins" : "Desserts_1", 1 }, "mail", MergeLevelType::mainLine);
        worstFrame(.1);
        state.ResumeTiming();
        owed.GiveAll();
        state.PauseTiming();
        worstFrame(.1);
        state.ResumeTiming();
    }
}
BENCHMARK(thousandOwedRewards)->Unit(benchmark::kMillisecond)->Iterations(3);
