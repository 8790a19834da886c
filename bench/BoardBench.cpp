// The boards' rules, without a screen: a merge with all it sets off, a tap, a second of a full board, saving and
// loading.
#include "base/SaveUtils.h"
#include "tests/support/Boards.h"
#include "tests/support/RandomPlayer.h"
#include <benchmark/benchmark.h>

namespace {
struct Played : BoardTest {
    void TestBody() override {}
    static void fill() // fills the board with producers whose clocks run
    {
        for (const auto cell : board().Cells)
            put(cell, "Blender_4")->SpawnOneItem();
    }
};
}

static void mergeTwo(benchmark::State& state)
{
    Played game;
    game.fill();
    for (auto _ : state) {
        state.PauseTiming();
        const auto item = game.put({ 3, 3 }, "Desserts_3");
        game.put({ 5, 5 }, "Desserts_3");
        state.ResumeTiming();
        BoardRules::Drop(item, { 5, 5 });
    }
}
BENCHMARK(mergeTwo)->Unit(benchmark::kMicrosecond);

static void secondOfABoard(benchmark::State& state)
{
    Played game;
    game.fill();
    for (auto _ : state)
        BoardRules::Tick();
}
BENCHMARK(secondOfABoard)->Unit(benchmark::kMicrosecond);

static void saveBoard(benchmark::State& state)
{
    Played game;
    game.fill();
    for (auto _ : state)
        game.board().Save();
}
BENCHMARK(saveBoard)->Unit(benchmark::kMicrosecond);

static void loadBoard(benchmark::State& state)
{
    Played game;
    game.fill();
    game.board().Save();
    for (auto _ : state)
        game.board().Load();
}
BENCHMARK(loadBoard)->Unit(benchmark::kMicrosecond);

static void randomPlayer(benchmark::State& state) // a frame after each thing that the player does
{
    Played game;
    RandomPlayer player;
    for (auto _ : state) {
        player.Play();
        loop().tick(1 / 60.);
    }
}
BENCHMARK(randomPlayer)->Unit(benchmark::kMicrosecond);
