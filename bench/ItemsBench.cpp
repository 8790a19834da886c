// The item table: 600 rows of some 30 cells, read in one frame while the game loads.
#include "game/items/MergeItemDefinition.h"
#include "tests/support/Tables.h"
#include <benchmark/benchmark.h>

static void readItems(benchmark::State& state)
{
    const Game game;
    Quelto::ConfigService::Initialize(true);
    for (auto _ : state)
        MergeItemDefinition::LoadDefinition();
}
BENCHMARK(readItems)->Unit(benchmark::kMillisecond);
