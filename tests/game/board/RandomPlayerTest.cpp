#include "tests/support/RandomPlayer.h"
#include "engine/run/Random.h"
#include "game/shell/player/PlayerData.h"
#include "tests/support/Boards.h"

namespace {
struct State {
    qint64 time = clocks().device.now();
    Holdings holdings = Holdings::Now();
    Json board = MergeMapData::Open()->ToJson(), bubbles = MergeMapData::Open()->bubbleDataList.ToJson();
};
}

struct RandomPlayerTest : BoardTest {};

// Whatever somebody does, and whenever the game ends or is killed, nothing is lost or doubled.
TEST_F(RandomPlayerTest, EverythingAddsUp)
{
    RandomPlayer player;
    passSeconds(0); // the clocks stand
    Currencies::Instance().Add(CurrencyID::Gems, 1000, "test");
    for (int sitting = 0; sitting < 54; ++sitting) {
        chance().seed(sitting);
        const TestSeason season;
        PlayerData::Instance().curLevelIndex = chance().below(100); // the top store takes more and more
        const auto type = sitting % 2 ? MergeLevelType(1 + sitting / 2) : MergeLevelType::mainLine;
        MergeLevelManager::Instance().ChangeMergeLevelByLevelType(type);
        Currencies::Instance().Spend(CurrencyID::Energy, Currencies::Instance().Energy(), "test"); // it runs out
        loop().tick(1 / 60.);
        State landed;
        auto have = landed.holdings;
        for (int steps = chance().below(1200); steps > 0; --steps) {
            have += player.Play();
            ASSERT_EQ(Holdings::Now(), have) << sitting << ", " << steps;
            for (const auto& item : board().Items())
                ASSERT_EQ(board().ItemAt(item->GridPos), item) << sitting << ", " << steps;
            if (chance().below(20))
                continue;
            loop().tick(1 / 60.);
            landed = {};
        }
        const bool isKilled = chance().below(2); // then what this frame did is lost, all of it
        if (!isKilled)
            landed = {};
        passSeconds((landed.time - clocks().device.now()) / 1000.); // or energy grows
        restartGame(isKilled ? &SavedGameTest::kill : &SavedGameTest::restart);
        MergeLevelManager::Instance().ChangeMergeLevelByLevelType(type);
        const State now;
        ASSERT_EQ(now.holdings, landed.holdings) << sitting;
        ASSERT_EQ(now.board, landed.board) << sitting;
        ASSERT_EQ(now.bubbles, landed.bubbles) << sitting;
    }
    for (int kind = BoardEvent::Returned; kind <= BoardEvent::NoEnergy; ++kind)
        if (kind != BoardEvent::ToBag && kind != BoardEvent::Eaten) { // these are rare
            EXPECT_TRUE(player.seen.contains(BoardEvent::Kind(kind))) << kind;
        }
}
