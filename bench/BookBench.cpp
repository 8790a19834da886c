// The collection book at 540 x 1080: its worst frame while the whole library is flicked through, and while the home
// screen turns to it and away again.
#include "bench/HomeScreen.h"
#include "game/items/MergeItemDefinition.h"
#include "game/menu/book/BookSaveSystem.h"

static void bookIsLeafedThrough(benchmark::State& state)
{
    const HomeScreen game;
    for (const auto* item : MergeItemDefinition::All()) // every cover in its colour, with a bar and a gift
        if (item->Level % 3 == 1)
            BookSaveSystem::Instance().TryNewDiscoveryItem(item->PrefabName);
    leafThrough(state, game, HVPageView::Book);
}
BENCHMARK(bookIsLeafedThrough)->Unit(benchmark::kMillisecond)->Iterations(3);
