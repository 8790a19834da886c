// What the player was told is theirs, whenever the phone ends the program.
#include "tests/journeys/Player.h"
#include <gtest/gtest.h>

TEST(Reward, SurvivesAKillAtAnyMoment)
{
    Player player;
    player.wait(3);
    player.touch("IntroFilm");
    player.wait(1);
    int sum = 100; // what every player begins with
    for (int moment = 0; moment < 12; ++moment) {
        player.command("give coins,1007;gems,3");
        player.command("give coins,100"); // covers the first
        player.command("drop coins,10");
        sum += 1117;
        player.wait(.37 * moment);
        if (moment > 5) {
            player.touch("collect");
            player.wait(.37 * (moment - 6));
        }
        if (moment == 8)
            player.picture("rewards-real");
        player.kill();
        player.start();
        player.wait(3);
        EXPECT_EQ(player.ask("mmGetIntValue", { "Currency_Coins", 0 }).toInt(), sum) << moment;
        EXPECT_EQ(player.ask("mmGetStringValue", { "OwedRewards", "" }).toText(), "[]");
    }
}
