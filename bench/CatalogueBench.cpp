/*
 * Times the building of a Catalogue, destroyed again in each iteration, and the lookup of one
 * picture in the shared one.
 */
#include "engine/data/Catalogue.h"
#include <benchmark/benchmark.h>

static void openCatalogue(benchmark::State& state) // at every start of the game
{
    for (auto _ : state)
        Catalogue fresh;
}
BENCHMARK(openCatalogue)->Unit(benchmark::kMillisecond);

static void findSprite(benchmark::State& state)
{
    for (auto _ : state)
        benchmark::DoNotOptimize(catalogue().picture("Items[Blender_4]"));
}
BENCHMARK(findSprite);
