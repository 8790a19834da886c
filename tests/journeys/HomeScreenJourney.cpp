// A player without a plan strolls about the home screen: turns pages, opens and closes what there is, and goes back,
// while popups come at any moment.
#include "tests/journeys/Neighbour.h"
#include <gtest/gtest.h>

TEST(HomeScreen, AlwaysHasAWayOn)
{
    Neighbour neighbour(7);
    auto& player = neighbour.player;
    player.comeHome();
    player.command("level 16");
    player.command("anew"); // the album only opens when the game starts
    player.comeHome();
    for (int i = 1; i <= 3000 && !testing::Test::HasFailure(); ++i) {
        neighbour.Stroll();
        if (i % 300 == 0)
            neighbour.FindHome();
    }
    player.picture("stroll-end");
    EXPECT_EQ(player.state()["faults"].write(), "[]");
    player.quit();
}
