// The board on the screen at 540 x 1080, alone and in the whole main line with its orders, one of which can be served:
// a frame with its drawing at rest, with an item under the finger, and while a producer throws one. And built anew. And
// how a visit to each kind of board begins.
#include "app/drive/Hand.h"
#include "bench/WorstFrame.h"
#include "engine/drawing/Picture.h"
#include "game/mainline/orders/TaskGoalsDefinition.h"
#include "game/mainline/screen/BoardEntry.h"
#include "game/shell/wallet/TopResourceManager.h"
#include "tests/support/BoardScreen.h"
#include "tests/support/Mainline.h"
#include <benchmark/benchmark.h>

static void frame()
{
    loop().tick(1 / 60.);
    DrawFrame();
}

namespace {
template <class Test> struct Playing : Test {
    void TestBody() override {}
    using Test::put, Test::run, Test::press;
    static QPointF at(BoardCell cell) { return MergeController::CurrentController()->CanvasCenterOf(cell); }

    void rest()
    {
        this->run(2);
        for (int i = 0; i < 10; ++i)
            frame();
    }
};

struct FullBoard : Playing<BoardScreen> {
    FullBoard()
    {
        for (const auto cell : board().Cells)
            put(cell,
                QStringList { "Candy_2", "Desserts_3", "Blender_4", "Lamp_2", "Tulip_3" }[(cell.x + cell.y * 3) % 5]);
        rest();
    }
};

struct MainLine : Playing<MainlineTest> {
    MainLine()
    {
        TopResourceManager::Make();
        for (const auto& item : TaskGoalsDefinition::Find(line().leftTaskIdList().first())->needItemList)
            for (int i = 0; i < item.num; ++i)
                put(*board().TryGetNearEmptyGrid({ 1, 1 }), item.name);
        BoardEntry::ShowMergePanelByLevelType(MergeLevelType::mainLine);
        rest();
    }
};
}

template <class Screen> static void rests(benchmark::State& state)
{
    Screen screen;
    for (auto _ : state)
        frame();
}
BENCHMARK(rests<FullBoard>)->Unit(benchmark::kMicrosecond)->Iterations(600);
BENCHMARK(rests<MainLine>)->Unit(benchmark::kMicrosecond)->Iterations(600);

static void restsWithSelection(benchmark::State& state)
{
    FullBoard screen;
    screen.tap({ 3, 3 });
    for (auto _ : state)
        frame();
}
BENCHMARK(restsWithSelection)->Unit(benchmark::kMicrosecond)->Iterations(600);

template <class Screen> static void itemIsDragged(benchmark::State& state)
{
    Screen screen;
    screen.put({ 4, 4 }, "Candy_2");
    screen.rest();
    screen.press(screen.at({ 4, 4 }));
    double way = 0;
    for (auto _ : state) {
        way += .07;
        MoveTo(screen.at({ 4, 4 }) + QPointF(400 * std::sin(way), 400 * std::cos(way * .7)));
        frame();
    }
}
BENCHMARK(itemIsDragged<FullBoard>)->Unit(benchmark::kMicrosecond)->Iterations(600);
BENCHMARK(itemIsDragged<MainLine>)->Unit(benchmark::kMicrosecond)->Iterations(600);

template <class Screen> static void itemIsThrown(benchmark::State& state) // again and again, each throw takes a second
{
    Screen screen;
    const auto producer = screen.put({ 4, 4 }, "Blender_4");
    int frames = 0;
    for (auto _ : state) {
        if (frames++ % 60 == 0) {
            screen.board().ChangeItemData({ 3, 3 }, nullptr);
            MergeController::CurrentController()->Show(BoardRules::Tap(producer));
        }
        frame();
    }
}
BENCHMARK(itemIsThrown<FullBoard>)->Unit(benchmark::kMicrosecond)->Iterations(600);
BENCHMARK(itemIsThrown<MainLine>)->Unit(benchmark::kMicrosecond)->Iterations(600);

static void boardIsBuilt(benchmark::State& state) // the board is built and drawn for the first time
{
    FullBoard screen;
    for (auto _ : state) {
        screen.controller->CleanMap();
        screen.controller->InitMapInfo(screen.panel);
        frame();
    }
}
BENCHMARK(boardIsBuilt)->Unit(benchmark::kMicrosecond);

static void boardIsBuiltFirst(benchmark::State& state) // nothing is painted yet
{
    for (auto _ : state) {
        state.PauseTiming();
        {
            FullBoard screen;
            screen.controller->CleanMap();
            forgetLooks();
            state.ResumeTiming();
            screen.controller->InitMapInfo(screen.panel);
            frame();
            state.PauseTiming();
        }
        state.ResumeTiming();
    }
}
BENCHMARK(boardIsBuiltFirst)->Unit(benchmark::kMicrosecond)->Iterations(5);

// The first two seconds on a board where nothing is painted yet. Boards of the fair should cost no more than the main
// one, and have no worse frame.
static void boardOpens(benchmark::State& state)
{
    const auto type = MergeLevelType(state.range(0));
    double worst = 0;
    for (auto _ : state) {
        state.PauseTiming();
        {
            Playing<MainlineTest> game;
            Game::setClocks("2027-10-25T10:00:00Z"); // in the middle of Pumpkin Night
            game.line().SetSaveDataFromFirestore(Json::Object { { "level", 40 } });
            game.restartGame();
            TopResourceManager::Make();
            game.rest();
            forgetLooks();
            state.ResumeTiming();
            BoardEntry::ShowMergePanelByLevelType(type);
            worst = std::max(worst, worstFrame(2));
            state.PauseTiming();
        }
        state.ResumeTiming();
    }
    state.SetLabel(GetName(type).toStdString());
    state.counters["worst"] = worst;
}
BENCHMARK(boardOpens)
    ->Arg(int(MergeLevelType::mainLine))
    ->Arg(int(MergeLevelType::daily1))
    ->Arg(int(MergeLevelType::dungeon1))
    ->Arg(int(MergeLevelType::branch_SpurLine4))
    ->Arg(int(MergeLevelType::halloween))
    ->Unit(benchmark::kMillisecond)
    ->Iterations(5);
