// The tile game's board with 150 tiles at 540 x 1080: the longest frame of its motions in milliseconds, of which none
// may take more than 8, and what a frame costs while nobody does anything.
#include "bench/WorstFrame.h"
#include "engine/drawing/Picture.h"
#include "tests/support/PicnicScreen.h"
#include <benchmark/benchmark.h>

static const QByteArray largePile = R"({ "kinds": 12, "layers": [
    { "rows": ["xxxxxxx", "xxxxxxx", "xxxxxxx", "xxxxxxx", "xxxxxxx", "xxxxxxx", "xxxxxxx"] },
    { "at": [0.5, 0.5], "rows": ["xxxxxx", "xxxxxx", "xxxxxx", "xxxxxx", "xxxxxx", "xxxxxx"] },
    { "rows": [" xxxxx", " xxxxx", " xxxxx", " xxxxx", " xxxxx", " xxxxx"] },
    { "at": [1.5, 0.5], "rows": ["xxxx", "xxxx", "xxxx", "xxxx", "xxxx"] },
    { "at": [2, 1], "rows": ["xxx", "xxx", "xxx", "xxx", "xxx"] } ]})";

namespace {
struct LargePicnic : PicnicScreen {
    LargePicnic()
    {
        begin(largePile);
        worstFrame(3);
    }
};
}

static void tilesRain(benchmark::State& state) // the tiles' pictures are painted while they fall
{
    LargePicnic screen;
    for (auto _ : state) {
        forgetLooks();
        screen.begin(largePile);
        state.counters["worst"] = std::max<double>(state.counters["worst"], worstFrame(2.5));
    }
}
BENCHMARK(tilesRain)->Unit(benchmark::kMillisecond)->Iterations(5);

static void tilesAreShuffled(benchmark::State& state)
{
    LargePicnic screen;
    for (auto _ : state) {
        screen.game->DoShuffleLogic();
        state.counters["worst"] = std::max<double>(state.counters["worst"], worstFrame(1.8));
    }
}
BENCHMARK(tilesAreShuffled)->Unit(benchmark::kMillisecond)->Iterations(50);

static void tilesAreTaken(benchmark::State& state) // six tiles a second; a lost game begins anew
{
    LargePicnic screen;
    for (auto _ : state) {
        if (screen.game->IsGameOver()) {
            screen.begin(largePile);
            worstFrame(3);
        }
        screen.game->Collect(screen.free()[0]);
        state.counters["worst"] = std::max<double>(state.counters["worst"], worstFrame(1 / 6.));
    }
}
BENCHMARK(tilesAreTaken)->Unit(benchmark::kMillisecond)->Iterations(60);

static void tilesRest(benchmark::State& state)
{
    LargePicnic screen;
    for (auto _ : state)
        state.counters["worst"] = std::max<double>(state.counters["worst"], worstFrame(1 / 60.));
}
BENCHMARK(tilesRest)->Unit(benchmark::kMillisecond)->Iterations(600);
