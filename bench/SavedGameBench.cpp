// The saved game of somebody on level 40 on its way to the cloud, and back onto a phone: all boards and storages full.
#include "app/savegame/PlayerFirestoreData.h"
#include "game/board/model/RewardBoxManager.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "tests/support/Boards.h"
#include <benchmark/benchmark.h>

namespace {
// The constructor fills the game, so a bench only has to create one. The empty TestBody makes the
// fixture a complete class that can live as a local variable outside a test run.
struct LongPlayed : BoardTest {
    void TestBody() override {}
    LongPlayed()
    {
        // Goes through the types by number. One without a board gives null and is passed over.
        for (int type = 1; type <= 16; ++type)
            if (auto* board = MergeLevelManager::Instance().Find(MergeLevelType(type))) {
                for (const auto cell : board->Cells)
                    board->ChangeItemData(cell, MergeItemData::Create("Blender_4"));
                // Each entry is an item of its own, 40 for every board that was found.
                for (int i = 0; i < 40; ++i)
                    board->storePackList.insert(MergeItemData::Create("Desserts_3"));
            }
        RewardBoxManager::Instance().AddRewardItem(MergeLevelType::mainLine, { "Candy_1", 100 });
        TaskGoalsManager::Instance().SetSaveDataFromFirestore(Json::Object { { "level", 40 } });
    }
    using SavedGameTest::phone;
};
}

static void savedGameToText(benchmark::State& state)
{
    LongPlayed game;
    for (auto _ : state)
        benchmark::DoNotOptimize(PlayerFirestoreData::LocalToFirestoreJson());
    // Built once more after the loop, so taking the size costs no measured time.
    state.counters["bytes"] = double(PlayerFirestoreData::LocalToFirestoreJson().size());
}
BENCHMARK(savedGameToText)->Unit(benchmark::kMillisecond);

static void savedGameTakenOver(benchmark::State& state) // from the cloud's text to the file
{
    LongPlayed game;
    // Written once beforehand: each round takes over the same text, and only the way back is
    // timed, parsing included.
    const QByteArray text = PlayerFirestoreData::LocalToFirestoreJson().toUtf8();
    for (auto _ : state) {
        game.phone().ReplaceSaves([](auto&) { return false; },
            [&] {
                // Forgetting has to come before reading, or it would take away what has just been
                // read.
                PlayerFirestoreData::ForgetLocalData();
                PlayerFirestoreData::FirestoreDataToLocalData(Json::parse(text));
            });
        // Inside the loop, so that the landing counts as part of the takeover.
        game.phone().store.land();
    }
}
BENCHMARK(savedGameTakenOver)->Unit(benchmark::kMillisecond);
