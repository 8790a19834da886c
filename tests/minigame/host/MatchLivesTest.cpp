// The lives of the tile game as the player sees them.
#include "engine/Clock.h"
#include "minigame/host/MatchLives.h"
#include "minigame/package/state/GameManager.h"
#include "tests/support/Game.h"

using enum Match::GamePropType;

struct MatchLivesTest : GameTest {
    Match::GameManager& player = Match::GameManager::Instance();
};

TEST_F(MatchLivesTest, TheCounterTellsHowManyAndUntilWhen)
{
    auto* lives = qobject_cast<MatchLives*>(fromText("MatchLives {}"));
    const auto shown = [&](int secondsLater) {
        setClocks(clocks().server.now() + 1000 * secondsLater);
        run(1); // it looks once a second
        return (lives->endless() ? "endless" : QString::number(lives->value())) + ' ' + lives->timer();
    };
    EXPECT_EQ(shown(0), "5 ");
    player.ChangePower(-2);
    EXPECT_EQ(lives->timer(), "30:00") << "at once";
    EXPECT_EQ(shown(99), "3 28:20");
    EXPECT_EQ(shown(1699), "4 30:00");
    player.ChangeGamePropCount(ePowerUnlimitTimeProp, 5401);
    EXPECT_EQ(shown(0), "endless 1h 30m");
    EXPECT_EQ(shown(5399), "5 ") << "grew meanwhile";
}
