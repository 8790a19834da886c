#include "bench/Frame.h"
#include "engine/Loop.h"
#include "engine/Scene.h"
#include <benchmark/benchmark.h>

static QQuickItem* make(const QByteArray& qml)
{
    stage().window.show();
    QCoreApplication::processEvents();
    auto* component = new QQmlComponent(&stage().templates, &stage().templates);
    component->setData("import QtQuick\nimport Vantorel\n" + qml, QUrl("qrc:/templates/bench.qml"));
    return instantiate(*component, stage().canvas);
}

static const QByteArray board = R"(Item { width: 1080; height: 2160
    Rectangle { anchors.fill: parent; color: "#84fab0" }
    Repeater { model: 63; Picture { x: 15 + index % 7 * 150; y: 400 + Math.floor(index / 7) * 150; width: 140; height: 140
        source: ["1f352", "1f353", "1f34b", "1f347"][index % 4] } } })";

static void RestingFrame(benchmark::State& state)
{
    auto* scene = make(board);
    drawFrame();
    int shown = 0;
    QObject::connect(&stage().window, &QQuickWindow::frameSwapped, scene, [&] { ++shown; });
    for (auto _ : state)
        drawFrame();
    state.counters["shown"] = benchmark::Counter(shown, benchmark::Counter::kAvgIterations);
    destroyItem(scene);
    loop().tick(0);
}
BENCHMARK(RestingFrame)->Unit(benchmark::kMillisecond);

static void MovingPictures(benchmark::State& state)
{
    auto* scene = make(board);
    drawFrame();
    const auto pictures = scene->childItems().mid(1);
    int frame = 0;
    for (auto _ : state) {
        ++frame;
        for (auto* picture : pictures)
            picture->setScale(1 + .1 * std::sin(frame * .1 + picture->x()));
        drawFrame();
    }
    destroyItem(scene);
    loop().tick(0);
}
BENCHMARK(MovingPictures)->Unit(benchmark::kMillisecond);
