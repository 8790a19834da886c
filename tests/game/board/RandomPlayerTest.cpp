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

// Whatever a player does, and whenever the game ends or is killed, nothing is lost or doubled.
TEST_F(RandomPlayerTest, EverythingAddsUp)
{
    RandomPlayer player;
    passSeconds(0); // from now on the clocks stand
    Currencies::Instance().Add(CurrencyID::Gems, 1000, "test");
    for (int sitting = 0; sitting < 54; ++sitting) {
        chance().seed(sitting);
        const TestSeason season;
        // The higher the level, the more the top store takes.
        PlayerData::Instance().curLevelIndex = chance().below(100);
        const auto type = sitting % 2 ? MergeLevelType(1 + sitting / 2) : MergeLevelType::mainLine;
        MergeLevelManager::Instance().ChangeMergeLevelByLevelType(type);
        // Taps without energy have to happen, too.
        Currencies::Instance().Spend(CurrencyID::Energy, Currencies::Instance().Energy(), "test");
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
        const bool isKilled = chance().below(2); // true: all that this frame did is lost
        if (!isKilled)
            landed = {};
        // Back to the time that was saved, or energy would grow.
        passSeconds((landed.time - clocks().device.now()) / 1000.);
        restartGame(isKilled ? &SavedGameTest::kill : &SavedGameTest::restart);
        MergeLevelManager::Instance().ChangeMergeLevelByLevelType(type);
        const State now;
        ASSERT_EQ(now.holdings, landed.holdings) << sitting;
        ASSERT_EQ(now.board, landed.board) << sitting;
        ASSERT_EQ(now.bubbles, landed.bubbles) << sitting;
    }
    for (int kind = BoardEvent::Returned; kind <= BoardEvent::NoEnergy; ++kind)
        if (kind != BoardEvent::ToBag && kind != BoardEvent::Eaten) { // too rare to be sure of them
            EXPECT_TRUE(player.seen.contains(BoardEvent::Kind(kind))) << kind;
        }
}
