// The item table: 600 rows of some 30 cells, read in one frame while the game loads. And the collection book, whose
// dots ask it once a second.
#include "game/items/MergeItemDefinition.h"
#include "game/menu/book/BookSaveSystem.h"
#include "game/menu/book/MergeItemBookType.h"
#include "tests/support/Tables.h"
#include <benchmark/benchmark.h>

static void readItems(benchmark::State& state)
{
    const Game game;
    Quelto::ConfigService::Initialize(true);
    for (auto _ : state)
        MergeItemDefinition::LoadDefinition();
}
BENCHMARK(readItems)->Unit(benchmark::kMillisecond);

static void askBookForGifts(benchmark::State& state) // all gifts have been opened, so the book looks at every item
{
    const Game game;
    Quelto::ConfigService::Initialize(true);
    MergeItemDefinition::LoadDefinition();
    Json found = Json::Object();
    for (const auto* item : MergeItemDefinition::All())
        found.set(item->PrefabName.toStdString(), int(MergeItemDiscoveryState::Discovered));
    BookSaveSystem::Instance().SetSaveDataFromFirestore(found);
    for (auto _ : state)
        benchmark::DoNotOptimize(MergeItemBookType::HasGift());
}
BENCHMARK(askBookForGifts)->Unit(benchmark::kMicrosecond);
