// The rush hour at Andrew's belt at 540 x 1080: the worst frame while all plates ride, a merge begins every quarter of
// a second, and something is tapped off the belt every second.
#include "bench/WorstFrame.h"
#include "tests/support/BeltScreen.h"
#include <benchmark/benchmark.h>

struct RushHour : BeltScreen {
    RushHour()
    {
        stage().window.show(); // each start of the game makes a new window, which is hidden at first
        QCoreApplication::processEvents();
        worstFrame(14); // the menu has been read, and the belt is full
    }
    void TestBody() override {}
    using BeltScreen::click;
    void fill()
    {
        for (const auto cell : board().Cells)
            if (board().IsEmpty(cell))
                put(cell, QStringList { "Candy_1", "Desserts_1", "Tulip_1" }[(cell.x + cell.y) % 3]);
        board().AddOrRemoveItemData();
    }
    void merge() // merges the next two items that fit
    {
        for (const auto& one : board().Items())
            for (const auto& other : board().Items())
                if (one != other && one->CanMergeWith(*other) && one->Definition.Level < 3)
                    return panel->mergeController->Show(BoardRules::Drop(one, other->GridPos));
    }
};

static void rushHour(benchmark::State& state)
{
    RushHour screen;
    screen.fill();
    worstFrame(1);
    double worst = 0;
    int steps = 0;
    for (auto _ : state) {
        if (++steps % 4 == 0)
            screen.click(screen.plates()[0]);
        else
            screen.merge();
        if (steps % 30 == 0)
            screen.fill();
        worst = std::max(worst, worstFrame(.25));
    }
    state.counters["worst"] = worst;
}
BENCHMARK(rushHour)->Unit(benchmark::kMillisecond)->Iterations(60);

static void beltRides(benchmark::State& state) // the belt rides, and nobody does anything
{
    RushHour screen;
    for (auto _ : state)
        state.counters["worst"] = std::max<double>(state.counters["worst"], worstFrame(1 / 60.));
}
BENCHMARK(beltRides)->Unit(benchmark::kMillisecond)->Iterations(600);
