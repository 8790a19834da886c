// The whole board screen at 540 x 1080 with its orders, one of which can be served: a frame with its drawing, at rest,
// with an item under the finger, and while a producer throws one.
#include "app/drive/Hand.h"
#include "game/board/controller/MergeController.h"
#include "game/mainline/orders/TaskGoalsDefinition.h"
#include "game/mainline/screen/BoardEntry.h"
#include "game/shell/wallet/TopResourceManager.h"
#include "tests/game/mainline/Mainline.h"
#include <benchmark/benchmark.h>

namespace {
// TestBody is empty because this test fixture is built as a plain object, with no test run around
// it; the set-up therefore sits in the constructor.
struct Screen : MainlineTest {
    Screen()
    {
        TopResourceManager::Make();
        // The items for the first open order are put near { 1, 1 } before the board is shown, as
        // many of each as it asks for. The result of TryGetNearEmptyGrid is used at once, so the
        // board must still have room.
        for (const auto& item : TaskGoalsDefinition::Find(line().leftTaskIdList().first())->needItemList)
            for (int i = 0; i < item.num; ++i)
                put(*board().TryGetNearEmptyGrid({ 1, 1 }), item.name);
        BoardEntry::ShowMergePanelByLevelType(MergeLevelType::mainLine);
        // The opening and ten drawn frames happen here, outside the timed loops.
        run(3);
        for (int i = 0; i < 10; ++i)
            frame();
    }
    void TestBody() override {}
    void frame()
    {
        loop().tick(1 / 60.);
        DrawFrame();
    }
    static QPointF at(BoardCell cell) { return MergeController::CurrentController()->CanvasCenterOf(cell); }
    using MainlineTest::press;
};
}

static void boardScreenRests(benchmark::State& state)
{
    Screen screen;
    for (auto _ : state)
        screen.frame();
}
BENCHMARK(boardScreenRests)->Unit(benchmark::kMicrosecond)->Iterations(600);

static void boardScreenWithDraggedItem(benchmark::State& state)
{
    Screen screen;
    screen.put({ 4, 4 }, "Candy_2");
    screen.frame();
    screen.press(screen.at({ 4, 4 }));
    double way = 0;
    for (auto _ : state) {
        way += .07;
        // The finger stays within 400 of the cell's centre both ways. The first frame puts it
        // about 28 to the right and 399.5 below, and the factor .7 keeps the path from being a
        // circle.
        MoveTo(screen.at({ 4, 4 }) + QPointF(400 * std::sin(way), 400 * std::cos(way * .7)));
        screen.frame();
    }
}
BENCHMARK(boardScreenWithDraggedItem)->Unit(benchmark::kMicrosecond)->Iterations(600);

static void boardScreenWithThrownItem(benchmark::State& state) // over and over, each flies a second
{
    Screen screen;
    const auto producer = screen.put({ 4, 4 }, "Blender_4");
    int frames = 0;
    for (auto _ : state) {
        if (frames++ % 60 == 0) {
            // Frames 0, 60, 120 and so on throw, ten times in 600 iterations. { 3, 3 } is emptied
            // first, or the throws would use up the free cells.
            screen.board().ChangeItemData({ 3, 3 }, nullptr);
            MergeController::CurrentController()->Show(BoardRules::Tap(producer));
        }
        screen.frame();
    }
}
BENCHMARK(boardScreenWithThrownItem)->Unit(benchmark::kMicrosecond)->Iterations(600);
