// The whole board screen at 540 x 1080 with its orders, one of which can be served: a frame with its drawing, at rest.
#include "app/drive/Hand.h"
#include "game/mainline/orders/TaskGoalsDefinition.h"
#include "game/mainline/screen/BoardEntry.h"
#include "game/shell/wallet/TopResourceManager.h"
#include "tests/game/mainline/Mainline.h"
#include <benchmark/benchmark.h>

namespace {
struct Screen : MainlineTest {
    Screen()
    {
        TopResourceManager::Make();
        for (const auto& item : TaskGoalsDefinition::Find(line().leftTaskIdList().first())->needItemList)
            for (int i = 0; i < item.num; ++i)
                put(*board().TryGetNearEmptyGrid({ 1, 1 }), item.name);
        BoardEntry::ShowMergePanelByLevelType(MergeLevelType::mainLine);
        run(3);
    }
    void TestBody() override {}
};
}

static void boardScreenRests(benchmark::State& state)
{
    Screen screen;
    for (int i = 0; i < 10; ++i)
        DrawFrame();
    for (auto _ : state) {
        loop().tick(1 / 60.);
        DrawFrame();
    }
}
BENCHMARK(boardScreenRests)->Unit(benchmark::kMicrosecond)->Iterations(600);
