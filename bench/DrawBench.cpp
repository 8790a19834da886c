/*
 * Times drawing and layout on the shared stage: a board of pictures at rest, in motion and under a
 * dimmer, the measuring of text, a change of the fonts' language, and a list of 5,000 rows. Most
 * scenes are QML text that Game::fromText turns into items, which the timed loops then change,
 * draw or ask for their size. longList() gives the three list benches the same list.
 */
#include "app/drive/Hand.h"
#include "engine/drawing/Dimmer.h"
#include "engine/drawing/Fonts.h"
#include "engine/drawing/Label.h"
#include "engine/scene/RecyclingList.h"
#include "tests/support/Game.h"
#include <benchmark/benchmark.h>

// Seven columns and nine rows. Index 9, for example, lands in column 2 of row 1, at x 315 and y
// 550, with the second of the four pictures.
static const QByteArray fullBoard = R"(Item { width: 1080; height: 2160
    Rectangle { anchors.fill: parent; color: "#84fab0" }
    Repeater { model: 63; Picture { x: 15 + index % 7 * 150; y: 400 + Math.floor(index / 7) * 150; width: 140; height: 140
        source: ["1f352", "1f353", "1f34b", "1f347"][index % 4] } } })";

static void RestingFrame(benchmark::State& state)
{
    Game game;
    auto* scene = game.fromText(fullBoard);
    DrawFrame();
    int shown = 0;
    QObject::connect(&stage().window, &QQuickWindow::frameSwapped, scene, [&] { ++shown; });
    for (auto _ : state)
        DrawFrame();
    // The average per iteration tells whether frames really reached the window: 1 means that each
    // DrawFrame() showed one.
    state.counters["shown"] = benchmark::Counter(shown, benchmark::Counter::kAvgIterations);
}
BENCHMARK(RestingFrame)->Unit(benchmark::kMillisecond);

static void MovingPictures(benchmark::State& state)
{
    Game game;
    auto* scene = game.fromText(fullBoard);
    DrawFrame();
    // The first child is the background, which stays still. The Repeater remains in the list and
    // is scaled too, but it draws nothing.
    const auto pictures = scene->childItems().mid(1);
    int frame = 0;
    for (auto _ : state) {
        ++frame;
        // The scale swings between .9 and 1.1, and x sets the columns out of step.
        for (auto* picture : pictures)
            picture->setScale(1 + .1 * std::sin(frame * .1 + picture->x()));
        DrawFrame();
    }
}
BENCHMARK(MovingPictures)->Unit(benchmark::kMillisecond);

static void DimmerOpensAWindow(benchmark::State& state)
{
    Game game;
    game.fromText(fullBoard);
    auto* dimmer = qobject_cast<Dimmer*>(game.fromText("Dimmer { width: 1080; height: 2160 }"));
    double size = 0;
    for (auto _ : state) {
        // The window grows by 3 a frame up to 597, then starts again from 0, so a round takes 200
        // frames.
        size = std::fmod(size + 3, 600);
        dimmer->setWindows({ { { 200, 600, size, size }, size / 2, 1 } });
        DrawFrame();
    }
}
BENCHMARK(DimmerOpensAWindow)->Unit(benchmark::kMillisecond);

static void MeasureAText(benchmark::State& state)
{
    Game game;
    auto* label = qobject_cast<Label*>(game.fromText("Label { visible: false; width: 450 }"));
    int i = 0;
    for (auto _ : state) {
        // The number makes every text new, so no earlier measurement fits it, and the width of 450
        // forces line breaks.
        label->setText(QString("message %1 with some words to break over the lines, yes").arg(++i));
        benchmark::DoNotOptimize(label->implicitHeight());
    }
}
BENCHMARK(MeasureAText)->Unit(benchmark::kMicrosecond);

static void SwitchLanguage(benchmark::State& state)
{
    int i = 0;
    // Two languages take turns, so each iteration is a real change. English is set again
    // afterwards because the fonts are shared with later benches.
    for (auto _ : state)
        fonts().setLanguage(++i % 2 ? "ja" : "ko");
    fonts().setLanguage("en");
}
BENCHMARK(SwitchLanguage)->Unit(benchmark::kMillisecond);

static RecyclingList* longList(Game& game)
{
    auto* list = qobject_cast<RecyclingList*>(game.fromText(R"(RecyclingList { width: 1080; height: 2000; view: flick
        Flickable { id: flick; anchors.fill: parent }
        cell: Component { Rectangle { width: 1080; border.width: 3; property alias text: label.text
            Text { id: label; x: 20; y: 20; font.pixelSize: 50 } } } })"));
    list->count = [] { return 5000; };
    // Rows from 200 on are 300 to 499 high: row 200 has 300, row 201 has 337. A row's place
    // therefore can't be had by multiplying. All three functions are set before reload().
    list->sizeAt = [](int row) { return row < 200 ? 100. : 300. + row * 37 % 200; };
    list->bind = [](QQuickItem* cell, int row) { cell->setProperty("text", QString("row %1").arg(row)); };
    list->reload();
    return list;
}

static void ListFirstFill(benchmark::State& state)
{
    Game game;
    for (auto _ : state) {
        auto* list = longList(game);
        state.PauseTiming();
        // Taking the list away isn't timed, but reading its QML text is.
        destroyItem(list);
        loop().tick(0);
        state.ResumeTiming();
    }
}
BENCHMARK(ListFirstFill)->Unit(benchmark::kMillisecond);

static void ListJump(benchmark::State& state)
{
    Game game;
    auto* list = longList(game);
    int i = 0;
    // The jumps go far, to rows 1777, 3554, 331 and so on, and reach all 5,000 rows before one
    // repeats.
    for (auto _ : state)
        list->jump(++i * 1777 % 5000);
}
BENCHMARK(ListJump)->Unit(benchmark::kMicrosecond);

static void ListScrollStep(benchmark::State& state)
{
    Game game;
    auto* list = longList(game);
    double place = 0;
    for (auto _ : state)
        list->view->setProperty("contentY", place = std::fmod(place + 60, list->length() - 2000));
}
BENCHMARK(ListScrollStep)->Unit(benchmark::kMicrosecond);
