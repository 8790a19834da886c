// The widget sheet, the fullest screen there is: opened, turned over, and with a popup coming and going. "worst" is the
// longest single frame of a motion in milliseconds; beyond 16 it stutters.
#include "app/drive/Hand.h"
#include "bench/WorstFrame.h"
#include "engine/data/Catalogue.h"
#include "engine/run/Loop.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Stage.h"
#include "engine/wiring/Single.h"
#include "ui/widgets/controls/UiTabs.h"
#include "ui/widgets/popup/UiPopup.h"
#include <benchmark/benchmark.h>
#include <ctime>

static QQuickItem* openSheet()
{
    stage().window.show();
    // The window is drawn only after its events have been handled, so this must come before the
    // first DrawFrame.
    QCoreApplication::processEvents();
    return catalogue().make("UIPanel_WidgetSheet", stage().canvas);
}

static void close(QQuickItem* sheet)
{
    destroyItem(sheet);
    loop().tick(1 / 60.);
}

static void sheetOpens(benchmark::State& state)
{
    for (auto _ : state) {
        auto* sheet = openSheet();
        DrawFrame();
        close(sheet);
    }
}
BENCHMARK(sheetOpens)->Unit(benchmark::kMillisecond);

static void sheetOpensFirst(benchmark::State& state) // nothing is compiled or painted yet
{
    QQuickItem* sheet = nullptr;
    for (auto _ : state) {
        // Throwing away the old state is not timed. The sheet of the round before is not closed by
        // hand, since the stage it lay on is renewed with the other singles.
        state.PauseTiming();
        loop().clear();
        renewSingles();
        state.ResumeTiming();
        sheet = openSheet();
        DrawFrame();
    }
    close(sheet); // the benches that follow would draw the sheet, too
}
BENCHMARK(sheetOpensFirst)->Unit(benchmark::kMillisecond)->Iterations(20);

// Plays one motion per round: start sets it off, then worstFrame draws it for the given seconds,
// .8 being 48 frames. Only those frames count for "worst", while the time of the benchmark also
// holds whatever start does to prepare.
template <class Start> static void motionOnSheet(benchmark::State& state, double seconds, Start start)
{
    auto* sheet = openSheet();
    // Lets the sheet's own opening pass for 60 frames, so that it isn't taken for the motion.
    worstFrame(1);
    double worst = 0;
    for (auto _ : state) {
        start(sheet);
        worst = std::max(worst, worstFrame(seconds));
    }
    state.counters["worst"] = worst;
    close(sheet);
}

static void popupOpens(benchmark::State& state)
{
    motionOnSheet(state, .8, [](QQuickItem* sheet) {
        // The popup must be closed before it can be seen to open. The .4 seconds for that are
        // drawn here and their worst frame is dropped.
        auto* popup = findItem<UiPopup>(sheet, "prizes");
        popup->Close();
        worstFrame(.4);
        popup->Open();
    });
}
BENCHMARK(popupOpens)->Unit(benchmark::kMillisecond)->Iterations(20);

static void popupCloses(benchmark::State& state)
{
    motionOnSheet(state, .3, [](QQuickItem* sheet) {
        // The other way round: opened and given .8 seconds to settle, so that only the closing is
        // judged.
        auto* popup = findItem<UiPopup>(sheet, "prizes");
        popup->Open();
        worstFrame(.8);
        popup->Close();
    });
}
BENCHMARK(popupCloses)->Unit(benchmark::kMillisecond)->Iterations(20);

static void pageTurns(benchmark::State& state)
{
    // The lambda keeps its page from round to round, hence mutable. It goes 1, 2, 3, 0, so 40
    // rounds turn through the four pages ten times.
    motionOnSheet(state, .4, [page = 0](QQuickItem* sheet) mutable {
        auto* tabs = findItem<UiTabs>(sheet, "tabs");
        page = (page + 1) % 4;
        tabs->onChange(page);
    });
}
BENCHMARK(pageTurns)->Unit(benchmark::kMillisecond)->Iterations(40);
