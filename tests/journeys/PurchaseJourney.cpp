// Money that was paid is never lost, whenever the phone ends the program.
#include "tests/journeys/Player.h"
#include <gtest/gtest.h>

TEST(Purchase, SurvivesAKillAtAnyMoment)
{
    Player player;
    int paid = 0; // as far as the program has confirmed it
    for (int round = 1; round <= 4; ++round) {
        player.command("set payment succeed");
        const int most = paid + 30;
        for (int i = paid; i < most; ++i) {
            player.send(R"(ask pay [5, "gems", "{}"])");
            player.send("wait 0.05");
        }
        for (const int enough = paid + 3 * round; paid < enough; ++paid)
            ASSERT_TRUE(player.answer().isObject() && player.answer().isObject());
        player.kill();
        player.start();
        const auto found = Json::parse(player.ask("unfinishedPurchases", {}).toText());
        EXPECT_GE(int(found.array().size()), paid);
        EXPECT_LE(int(found.array().size()), most);
        paid = int(found.array().size());
    }
}

TEST(Purchase, IsChosenByTouch)
{
    Player player;
    player.ask("pay", { 5, "gems", R"({"cost":4.99})" });
    player.wait(1);
    player.touch("UIPanel_PhoneDialog/yes");
    player.wait(1);
    EXPECT_EQ(player.ask("unfinishedPurchases", {}).toText(), "[5]");
    EXPECT_EQ(player.state()["faults"].array().size(), 0);
    player.quit();
}
