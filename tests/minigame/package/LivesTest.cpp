#include "engine/run/Clock.h"
#include "tests/minigame/package/TileGame.h"

using enum Match::GamePropType;

struct Lives : TileGameTest {
    void pass(int seconds, bool isClosed)
    {
        const QDateTime later = now().addSecs(seconds);
        if (isClosed)
            restartAt(later.toString(Qt::ISODate));
        else
            setClocks(later.toMSecsSinceEpoch());
    }
};

TEST_F(Lives, ComeBackWithTimeAlsoWhileTheGameIsClosed)
{
    const struct {
        int passed, lives, untilNext;
    } steps[] {
        { 0, 1, 1800 },
        { 1799, 1, 1 },
        { 1, 2, 1800 },
        { 2 * 1800 + 900, 4, 900 }, // half of the next life is kept
        { -86400, 4, 900 },         // a clock set back gives nothing, and takes nothing
        { 900, 5, 0 },
        { 86400, 5, 0 },
    };
    for (const bool isClosed : { false, true }) {
        player().ChangePower(-10);
        player().ChangePower(1);
        for (const auto& [passed, lives, untilNext] : steps) {
            pass(passed, isClosed);
            EXPECT_EQ(player().Power(), lives) << passed;
            EXPECT_EQ(player().PowerRecoverySecond(), untilNext) << passed;
        }
    }
}

TEST_F(Lives, GrowUpToTheMostThatThereMayBe)
{
    player().ChangePower(2);
    EXPECT_EQ(player().Power(), 5);
    player().ChangePower(2, true); // true: a refill may go over the limit
    player().ChangePower(1);
    EXPECT_EQ(player().Power(), 7);

    player().ChangePower(-2);
    pass(86400, false);
    extraLives = 2; // the paint box was bought: only now more lives begin to grow
    EXPECT_FALSE(player().IsPowerMax());
    EXPECT_EQ(player().PowerRecoverySecond(), 1800);
    pass(3600, true);
    EXPECT_EQ(player().Power(), 7);
    extraLives = 0; // what has grown stays
    EXPECT_EQ(player().Power(), 7);
}

TEST_F(Lives, GrowOnWhereTheGameIsClosedAtOnce)
{
    extraLives = 2; // the paint box was bought
    EXPECT_EQ(player().Power(), 5);
    run(.1);
    kill();
    begin(now().addSecs(3600).toString(Qt::ISODate));
    EXPECT_EQ(player().Power(), 7);
}

TEST_F(Lives, EndlessOnesLastAsLongAsTheyWereSoldFor)
{
    int changes = 0;
    player().changed.listen(nullptr, [&] { ++changes; });
    player().ChangeGamePropCount(ePowerUnlimitTimeProp, 3600);
    player().ChangeGamePropCount(ePowerUnlimitTimeProp, 1800);
    clocks().device.set(now().addDays(9).toMSecsSinceEpoch()); // the phone's clock is turned while the game runs
    EXPECT_EQ(player().PowerUnlimitSecond(), 5400);
    pass(3000, false);
    EXPECT_EQ(player().PowerUnlimitSecond(), 2400);
    pass(-3000, true); // the clock is set back while the game is closed
    EXPECT_EQ(player().PowerUnlimitSecond(), 2400);
    pass(1000, false);
    EXPECT_TRUE(win(0)); // saves the time, though nobody asked for the lives
    pass(-1000, true);
    EXPECT_EQ(player().PowerUnlimitSecond(), 1400);
    pass(1399, true);
    EXPECT_TRUE(player().IsPowerUnlimit());
    changes = 0;
    player().changed.listen(nullptr, [&] { ++changes; });
    pass(86400, false);
    EXPECT_FALSE(player().IsPowerUnlimit());
    EXPECT_EQ(changes, 1);
}

TEST_F(Lives, HelpersNeverBecomeLessThanNone)
{
    for (const auto type : { eGoldProp, eMatchRecycleProp, eMatchRollBackProp, eMatchShuffleProp }) {
        player().ChangeGamePropCount(type, 3);
        player().ChangeGamePropCount(type, -1);
        EXPECT_TRUE(player().CheckGameProp(type, 2));
        EXPECT_FALSE(player().CheckGameProp(type, 3));
        kill(); // nothing has landed yet, so all is as before
        begin("2026-12-02T12:00:00Z");
        EXPECT_EQ(player().GetGamePropCount(type), 0);
        player().ChangeGamePropCount(type, 3);
        run(.1);
        kill();
        begin("2026-12-02T12:00:00Z");
        player().ChangeGamePropCount(type, -9);
        EXPECT_EQ(player().GetGamePropCount(type), 0);
        player().ChangeGamePropCount(type, std::numeric_limits<int>::max());
        player().ChangeGamePropCount(type, 5);
        EXPECT_EQ(player().GetGamePropCount(type), std::numeric_limits<int>::max());
    }
}
