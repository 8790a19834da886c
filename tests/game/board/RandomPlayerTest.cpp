#include "tests/support/RandomPlayer.h"
#include "engine/Random.h"
#include "tests/support/Boards.h"

struct RandomPlayerTest : BoardTest {};

// Whatever somebody does, nothing is lost or doubled, and what is saved is what lies there.
TEST_F(RandomPlayerTest, ItemsAddUpAndAreSavedAsTheyLie)
{
    RandomPlayer player;
    const TestSeason season;
    chance().seed(7);
    int count = player.CountItems();
    for (int step = 1; step <= 30000; ++step) {
        if (step % 3000 == 0) { // on to another board
            MergeLevelManager::Instance().ChangeMergeLevelByLevelType(MergeLevelType(step / 3000 * 2));
            count = player.CountItems();
        }
        count += player.Play();
        ASSERT_EQ(player.CountItems(), count) << step;
        for (const auto& item : board().Items())
            ASSERT_EQ(board().ItemAt(item->GridPos), item) << step;
        if (step % 100)
            continue;
        loop().tick(1 / 60.);
        MergeMapData saved(*MapDefinition::Find(board().levelType));
        saved.Load();
        ASSERT_EQ(saved.ToJson(), board().ToJson()) << step;
        ASSERT_EQ(saved.bubbleDataList.ToJson(), board().bubbleDataList.ToJson()) << step;
    }
    for (int kind = BoardEvent::Returned; kind <= BoardEvent::NoEnergy; ++kind)
        EXPECT_TRUE(player.seen.contains(BoardEvent::Kind(kind)) || kind == BoardEvent::ToBag) << kind; // that is rare
}
