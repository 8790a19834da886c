#include "game/shell/rewards/RewardLadder.h"
#include <gtest/gtest.h>

// Seven days of which the player has reached three, like a sign-in.
struct Ladder : testing::Test, RewardLadder {
    Ladder()
    {
        for (int i = 1; i <= 7; ++i)
            steps << Step { i, { Rewards { { "coins", i } }, i == 2 ? Rewards() : Rewards { { "gems", i } } } };
        isOpen = [this](int key, Side side) { return key <= day && (side == Free || isBought); };
    }
    int day = 3;
    bool isBought = false;
};

TEST_F(Ladder, EachStepIsTakenOnce)
{
    EXPECT_EQ(AllReady(Free), QList({ 1, 2, 3 }));
    EXPECT_EQ(Take(3, Free), Rewards({ { "coins", 3 } }));
    EXPECT_EQ(Take(1, Free), Rewards({ { "coins", 1 } }));
    EXPECT_EQ(Take(3, Free), Rewards());
    EXPECT_EQ(Take(4, Free), Rewards()) << "not reached";
    EXPECT_EQ(Take(8, Free), Rewards()) << "there is none";
    EXPECT_EQ(taken[Free], QList({ 3, 1 })) << "as it is saved";
    EXPECT_EQ(AllReady(Free), QList({ 2 }));
    EXPECT_EQ(QList({ Of(3, Free), Of(2, Free), Of(4, Free), Of(8, Free) }), QList({ Taken, Ready, Locked, Nothing }));
}

TEST_F(Ladder, WhoPaysLaterGetsWhatWasReached)
{
    Take(1, Free);
    EXPECT_EQ(AllReady(Paid), QList<int>());
    EXPECT_EQ(Take(1, Paid), Rewards());
    EXPECT_EQ(QList({ Of(1, Paid), Of(2, Paid), Of(4, Paid) }), QList({ Unpaid, Nothing, Locked }));
    isBought = true;
    EXPECT_EQ(AllReady(Paid), QList({ 1, 3 })) << "the second day has nothing on this side";
    EXPECT_EQ(Take(1, Paid), Rewards({ { "gems", 1 } }));
}
