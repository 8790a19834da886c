// What the frame loop costs when a screen is full of life. Each figure is one frame.
#include "engine/run/Loop.h"
#include "engine/run/Tween.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Stage.h"
#include "engine/scene/Touch.h"
#include <benchmark/benchmark.h>

// The caller fills the loop, and this measures its ticks. Clearing at the end keeps the load out
// of the next bench.
static void frames(benchmark::State& state)
{
    loop().tick(1 / 60.); // everything has begun
    loop().tick(1 / 60.);
    for (auto _ : state)
        loop().tick(1 / 60.);
    loop().clear();
}

static void emptyFrame(benchmark::State& state) { frames(state); }
BENCHMARK(emptyFrame)->Unit(benchmark::kMicrosecond);

static void sequences(benchmark::State& state)
{
    // Each sequence wakes once a frame and never ends by itself; the clear() in frames() gets rid
    // of them.
    for (int i = 0; i < state.range(0); ++i)
        loop().startSteps(nullptr, []() -> Steps {
            for (;;)
                co_await WaitFrame {};
        });
    frames(state);
}
BENCHMARK(sequences)->Arg(1000)->Unit(benchmark::kMicrosecond);

static void tweens(benchmark::State& state)
{
    // The vector has its full size before the tweens take references to its elements, and it
    // outlives them, since frames() clears the loop before returning. At 1/60 a tick, a length of
    // 1e9 takes 60 billion ticks, so no tween ends while measured.
    std::vector<double> values(state.range(0));
    for (auto& value : values)
        tw::play(tw::value(
            1e9, [&value](double share) { value = share; }, QEasingCurve::OutBack));
    frames(state);
}
BENCHMARK(tweens)->Arg(1000)->Unit(benchmark::kMicrosecond);

static QQmlComponent* panelTemplate()
{
    // The component belongs to the template engine, so callers don't delete it.
    auto* panel = new QQmlComponent(&stage().templates, &stage().templates);
    panel->setData(
        "import QtQuick\nimport Vantorel\nTouchItem { TouchItem {} Item {} }", QUrl("qrc:/templates/bench.qml"));
    return panel;
}

static void tickingPanels(benchmark::State& state)
{
    auto* room = new QQuickItem(stage().canvas);
    auto* panel = panelTemplate();
    for (int i = 0; i < state.range(0); ++i)
        instantiate(*panel, room);
    frames(state);
    destroyItem(room);
    // frames() cleared the loop while the panels still lived; this clears what their destruction
    // may have added.
    loop().clear();
}
BENCHMARK(tickingPanels)->Arg(200)->Unit(benchmark::kMicrosecond);

static void panelMadeAndDestroyed(benchmark::State& state)
{
    auto* panel = panelTemplate();
    for (auto _ : state) {
        destroyItem(instantiate(*panel, stage().canvas));
        // Clearing is part of the measured time and keeps leftovers of one panel from piling up.
        loop().clear();
    }
}
BENCHMARK(panelMadeAndDestroyed)->Unit(benchmark::kMicrosecond);
