// A screen full of widgets: made, drawn for the first time and destroyed. The first round paints each look once; what
// is measured is what every further screen costs.
#include "app/drive/Hand.h"
#include "engine/run/Loop.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Stage.h"
#include <QQmlComponent>
#include <benchmark/benchmark.h>

static void screenOf(benchmark::State& state, const QByteArray& item, int count)
{
    stage().window.show();
    QCoreApplication::processEvents(); // the window is drawn only after this
    QQmlComponent component(&stage().templates);
    component.setData("import QtQuick\nimport Vantorel\nGrid { columns: 7; Repeater { model: "
            + QByteArray::number(count) + "; " + item + " } }",
        QUrl("qrc:/templates/bench.qml"));
    const auto round = [&] {
        auto* screen = instantiate(component, stage().canvas);
        DrawFrame();
        destroyItem(screen);
        loop().tick(1 / 60.);
    };
    for (int i = 0; i < 3; ++i)
        round();
    for (auto _ : state)
        round();
    state.counters["each"]
        = benchmark::Counter(count, benchmark::Counter::kIsIterationInvariantRate | benchmark::Counter::kInvert);
}

#define SCREEN(name, count, item)                                               \
    static void name(benchmark::State& state) { screenOf(state, item, count); } \
    BENCHMARK(name)->Unit(benchmark::kMillisecond);

SCREEN(emptyItems, 60, "Item { width: 150; height: 100 }")
SCREEN(buttons, 60, "UiButton { width: 150; height: 100; text: 'Go'; icon: '1fa99'; ramp: UiPalette.teal }")
SCREEN(board, 56,
    "UiCell { odd: index % 2; icon: ['1f9c1', '1f33b', '1f36a', '1f528'][index % 4]; locked: index % 5 == 0 }")
SCREEN(texts, 60, "UiText { width: 150; height: 100; text: 'Level ' + index }")
SCREEN(labels, 60, "Label { width: 150; height: 100; text: 'Level ' + index }")
SCREEN(titles, 60, "UiTitle { width: 150; height: 100; text: 'Level ' + index }")

// Looks that were never seen before: each is painted anew.
SCREEN(newButtons, 60, "UiButton { width: 150; height: 100; text: Math.floor(Math.random() * 10000) }")
SCREEN(newTitles, 60, "UiTitle { text: Math.floor(Math.random() * 10000) }")
SCREEN(newFrame, 1, "UiFrame { width: 940 + Math.random() * 40; height: 1400 }")
