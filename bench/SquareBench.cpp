// The town square at 540 x 1080 with all of its pieces, while nobody touches it: a frame with its drawing. It moves in
// every third or fourth one only, so the longest frames take more.
#include "app/drive/Hand.h"
#include "game/seasons/pass/DressUpManager.h"
#include "game/seasons/pass/UI_DressUp.h"
#include "tests/support/Game.h"
#include <benchmark/benchmark.h>

static void townSquareMoves(benchmark::State& state)
{
    Game game;
    stage().window.resize(540, 1080);
    QCoreApplication::processEvents();
    DressUpManager::Instance().ResetDressUp(DressUpManager::Pieces);
    game.open("UI_DressUp");
    game.run(2);
    DrawFrame();
    for (auto _ : state) {
        loop().tick(1 / 60.);
        DrawFrame();
    }
}
BENCHMARK(townSquareMoves)->Unit(benchmark::kMicrosecond)->Iterations(600);
