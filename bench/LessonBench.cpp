// A frame with its drawing at 540 x 1080 while a lesson runs on the main board: its windows close in on what to touch,
// and then only the hand moves.
#include "app/drive/Hand.h"
#include "game/mainline/screen/BoardEntry.h"
#include "game/shell/wallet/TopResourceManager.h"
#include "tests/support/Mainline.h"
#include "ui/tutorial/UI_TutorManager.h"
#include <benchmark/benchmark.h>

namespace {
struct Taught : MainlineTest {
    Taught()
    {
        TopResourceManager::Make();
        BoardEntry::ShowMergePanelByLevelType(MergeLevelType::mainLine);
        run(2);
        UI_TutorManager::Instance().TeachOnce("YurnGuide");
        run(1);
        draw();
    }
    void TestBody() override {}
    void draw()
    {
        loop().tick(1 / 60.);
        DrawFrame();
    }
};
}

static void lessonWindowsClose(benchmark::State& state)
{
    Taught screen;
    int frame = 0;
    for (auto _ : state) {
        if (frame++ % 20 == 0)
            // A tap on the dark: the lesson points to its place once more.
            PressAt({ 20, 1000 }), ReleaseAt({ 20, 1000 });
        screen.draw();
    }
}
BENCHMARK(lessonWindowsClose)->Unit(benchmark::kMicrosecond)->Iterations(200);

static void lessonHandMoves(benchmark::State& state)
{
    Taught screen;
    for (auto _ : state)
        screen.draw();
}
BENCHMARK(lessonHandMoves)->Unit(benchmark::kMicrosecond)->Iterations(200);
