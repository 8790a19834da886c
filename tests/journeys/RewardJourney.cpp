// What the player was told is theirs, whenever the phone ends the program.
#include "tests/journeys/Player.h"
#include <gtest/gtest.h>

static bool sees(Player& player, std::string_view name)
{
    const Json state = player.state();
    for (const auto& item : state["items"].array())
        if (item["path"].toText().find(name) != std::string::npos)
            return true;
    return false;
}

static void comeHome(Player& player)
{
    for (int tries = 0; tries < 100 && !(sees(player, "UI_MainMenu") && !sees(player, "UIPanel_Loading")); ++tries) {
        if (sees(player, "IntroFilm"))
            player.touch("IntroFilm"); // seen enough
        player.wait(.5);
    }
}

TEST(Reward, SurvivesAKillAtAnyMoment)
{
    Player player;
    comeHome(player);
    int sum = 100; // what every player begins with
    for (int moment = 0; moment < 8; ++moment) {
        player.command("give coins,1007;gems,3");
        player.command("give coins,100"); // covers the first
        player.command("drop coins,10");
        sum += 1117;
        if (moment < 3)
            player.wait(.7 * moment);
        else {
            player.wait(3);
            player.touch("collect");
            player.wait(.6 * (moment - 3));
        }
        if (moment == 5)
            player.picture("rewards-real");
        player.kill();
        player.start();
        comeHome(player);
        EXPECT_EQ(player.ask("mmGetIntValue", { "Currency_Coins", 0 }).toQString().toInt(), sum) << moment;
        EXPECT_EQ(player.ask("mmGetStringValue", { "OwedRewards", "" }).toText(), "[]");
    }
}
