// A frame of twelve cards that all change places.
#include "app/drive/Hand.h"
#include "engine/run/Loop.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Stage.h"
#include "ui/widgets/scroll/SmoothTweenItem.h"
#include "ui/widgets/scroll/SmoothTweenScrollRectExtend.h"
#include <benchmark/benchmark.h>

static void movingCards(benchmark::State& state)
{
    // The window is shown and its events are handled first, as Qt doesn't render a hidden one.
    stage().window.show();
    QCoreApplication::processEvents();
    QQmlComponent component(&stage().templates);
    component.setData("import QtQuick\nimport Vantorel\n"
                      "SmoothTweenScrollRectExtend { viewWidth: 1080; height: 260; spacing: 16\n"
                      "Repeater { model: 12; UiCard { SmoothTweenItem {} } } }",
        QUrl("qrc:/templates/bench.qml"));
    auto* row = qobject_cast<SmoothTweenScrollRectExtend*>(instantiate(component, stage().canvas));
    QList<SmoothTweenItem*> cards;
    // The Repeater is a child item too, so children without a SmoothTweenItem are passed over.
    for (auto* item : row->childItems())
        if (auto* card = item->findChild<SmoothTweenItem*>())
            cards << card;
    row->ResetElements(cards, false);
    int frame = 0;
    for (auto _ : state) {
        // A new order comes every 30 frames, beginning with frame 0. Twelve is even, so reversing
        // leaves no card in place: 0 goes to 11, 5 to 6.
        if (frame++ % 30 == 0) {
            std::reverse(cards.begin(), cards.end());
            row->ResetElements(cards);
        }
        loop().tick(1 / 60.);
        // The run with 0 leaves out the drawing, so the difference between both runs is its cost.
        if (state.range(0))
            DrawFrame();
    }
    // The stage outlives this function, and the next run puts another row on the same canvas.
    destroyItem(row);
    loop().tick(1 / 60.);
}
BENCHMARK(movingCards)->ArgName("drawn")->Arg(0)->Arg(1)->Unit(benchmark::kMicrosecond);
