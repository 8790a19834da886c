// The board on the screen at 540 x 1080, a frame with its drawing: at rest, with an item under the finger, while a
// producer throws one, and built anew.
#include "app/drive/Hand.h"
#include "engine/Picture.h"
#include "tests/support/BoardScreen.h"
#include <benchmark/benchmark.h>

namespace {
struct Screen : BoardScreen {
    Screen()
    {
        for (const auto cell : board().Cells)
            put(cell,
                QStringList { "Candy_2", "Desserts_3", "Blender_4", "Lamp_2", "Tulip_3" }[(cell.x + cell.y * 3) % 5]);
        run(2);
        for (int i = 0; i < 10; ++i)
            frame();
    }
    void TestBody() override {}
    void frame()
    {
        loop().tick(1 / 60.);
        DrawFrame();
    }
    using BoardScreen::press, BoardScreen::at, BoardScreen::tap, BoardScreen::controller, BoardScreen::panel;
};
}

static void boardRests(benchmark::State& state)
{
    Screen screen;
    for (auto _ : state)
        screen.frame();
}
BENCHMARK(boardRests)->Unit(benchmark::kMicrosecond)->Iterations(600);

static void boardRestsWithSelection(benchmark::State& state)
{
    Screen screen;
    screen.tap({ 3, 3 });
    for (auto _ : state)
        screen.frame();
}
BENCHMARK(boardRestsWithSelection)->Unit(benchmark::kMicrosecond)->Iterations(600);

static void itemIsDragged(benchmark::State& state)
{
    Screen screen;
    screen.press(screen.at({ 2, 2 }));
    double way = 0;
    for (auto _ : state) {
        way += .07;
        MoveTo(screen.at({ 4, 4 }) + QPointF(400 * std::sin(way), 400 * std::cos(way * .7)));
        screen.frame();
    }
}
BENCHMARK(itemIsDragged)->Unit(benchmark::kMicrosecond)->Iterations(600);

static void itemIsThrown(benchmark::State& state) // over and over, each flies a second
{
    Screen screen;
    const auto producer = screen.put({ 4, 4 }, "Blender_4");
    int frames = 0;
    MergeItemPtr thrown;
    for (auto _ : state) {
        if (frames++ % 60 == 0) {
            state.PauseTiming();
            screen.board().ChangeItemData({ 1, 8 }, nullptr);
            loop().tick(1 / 60.);
            Currencies::Instance().Add(CurrencyID::Energy, 10, "bench");
            producer->charge.totalChargedCount = 9;
            state.ResumeTiming();
            screen.controller->Show(BoardRules::Tap(producer));
        }
        screen.frame();
    }
}
BENCHMARK(itemIsThrown)->Unit(benchmark::kMicrosecond)->Iterations(600);

static void boardIsBuilt(benchmark::State& state) // and drawn for the first time
{
    Screen screen;
    for (auto _ : state) {
        screen.controller->CleanMap();
        screen.controller->InitMapInfo(screen.panel);
        screen.frame();
    }
}
BENCHMARK(boardIsBuilt)->Unit(benchmark::kMicrosecond);

static void boardIsBuiltFirst(benchmark::State& state) // nothing is painted yet
{
    for (auto _ : state) {
        state.PauseTiming();
        {
            Screen screen;
            screen.controller->CleanMap();
            forgetLooks();
            state.ResumeTiming();
            screen.controller->InitMapInfo(screen.panel);
            screen.frame();
            state.PauseTiming();
        }
        state.ResumeTiming();
    }
}
BENCHMARK(boardIsBuiltFirst)->Unit(benchmark::kMicrosecond)->Iterations(5);
