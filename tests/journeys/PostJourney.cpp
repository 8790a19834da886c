// What lies in an opened letter is the player's, whenever the phone ends the program.
#include "tests/journeys/Player.h"
#include <gtest/gtest.h>

static constexpr auto letter = R"({ "users": [{ "id": %1, "record_time": 1, "expired_time": 99999999999999,
    "title": "Thank you!", "content": "The lamps are lit.", "gift": [{ "name": "gems", "num": 50 }] }] })";

TEST(Post, PaysOnceWithTwoTapsAndAKillBetween)
{
    Player player;
    player.comeHome();
    int gems = 100; // what every player begins with
    for (const double killedAfter : { .0, .05, .1, .2, 3. }) {
        player.ask("updateFirestore", { "user_mails", "op", QString(letter).arg(gems) });
        for (const char* way : { "TopResource/settings", "UIPanel_Setting/mail" }) {
            player.touch(way);
            player.wait(2);
        }
        for (int tap = 0; tap < 2; ++tap) { // the second tap may find the letter covered
            player.send("touch claim");
            player.answer();
        }
        player.wait(killedAfter);
        player.kill();
        for (int start = 0; start < 2; ++start) { // a late prize waits in a popup for the next start
            player.start();
            player.comeHome();
            player.wait(2);
            player.quit();
        }
        player.start();
        player.comeHome();
        EXPECT_EQ(player.ask("mmGetIntValue", { "Currency_Gems", 0 }).toQString().toInt(), gems += 50) << killedAfter;
        EXPECT_EQ(player.ask("mmGetStringValue", { "OwedRewards", "" }).toText(), "[]");
    }
}
