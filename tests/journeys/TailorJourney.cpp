// Two weeks at the tailor's in the real program: collected, bought, worn and left lying by touch.
#include "tests/journeys/Player.h"
#include <gtest/gtest.h>

static void comeHomeOn(Player& player, int day) // opens the tailor's popup, or the one with what was left there
{
    player.clock = QString("2026-03-%1T10:00:00Z").arg(day, 2, 10, QChar('0'));
    player.start();
    player.command("set payment succeed");
    player.comeHome();
    player.wait(4);
    for (int i = 0; i < 5 && !player.sees("UIPanel_SignIn") && !player.sees("UIPanel_ShowRewards"); ++i) {
        player.touch(player.sees("Popup/UI") ? "close" : "right/signIn"); // another popup may have opened by itself
        player.wait(3);
    }
}

static void tap(Player& player, const char* place)
{
    player.touch(place);
    player.wait(2.5);
}

static QString saved(Player& player, const char* key)
{
    return player.ask("mmGetStringValue", { key, "" }).toQString();
}

static int gems(Player& player) { return player.ask("mmGetIntValue", { "Currency_Gems", 0 }).toQString().toInt(); }

static void begin(Player& player)
{
    player.comeHome();
    player.command("level 6"); // the tailor opens at level 6
    for (const char* lesson : { "ShowPage", "SettingChangePos", "YurnLevelReward1", "YurnGetReward", "OpenDressNpc" })
        player.ask("mmSetBoolValue", { QString("Tutorial_%1").arg(lesson), true });
    // The town square is known, and the month's pass has no news.
    player.ask("mmSetBoolValue", { "DressUpChangePage", true });
    player.ask("mmSetBoolValue", { "BP_IsPay_Tutor", false });
    player.wait(.1);
    player.quit();
}

TEST(TailorJourney, DressesRosalieInTwoWeeks)
{
    Player player;
    begin(player);
    for (int day = 1; day <= 3; ++day) {
        comeHomeOn(player, day);
        if (day == 2) // on the other days the player only looks in
            tap(player, "day2/collect");
        player.kill(); // with the popup open
    }
    comeHomeOn(player, 4);
    player.picture("tailor-day4");
    tap(player, "UIPanel_SignIn/preview");
    player.picture("tailor-preview");
    tap(player, "UIPanel_DressNpcPreview/close");
    tap(player, "day2/get");
    player.picture("tailor-vip");
    tap(player, "day1/collect");
    tap(player, "UIPanel_ShowRewards/collect");
    tap(player, "UIPanel_SignIn/close");
    tap(player, "right/wardrobe");
    tap(player, "UIPanel_DressNpcPage/next");
    tap(player, "UIPanel_DressNpcPage/wear");
    player.picture("tailor-wardrobe");
    player.kill();
    comeHomeOn(player, 4);
    EXPECT_EQ(saved(player, "DressNpcData"), R"({"useSkin":"{\"Rozez\":1}","mySkinDict":"{\"Rozez\":[0,1]}"})");
    player.quit();

    for (int day = 5; day <= 7; ++day) {
        comeHomeOn(player, day);
        player.quit();
    }
    comeHomeOn(player, 8);
    EXPECT_TRUE(player.sees("UIPanel_ShowRewards"));
    const int before = gems(player);
    player.kill(); // what was left there is the player's as soon as the popup opens
    comeHomeOn(player, 8);
    EXPECT_FALSE(player.sees("UIPanel_ShowRewards"));
    EXPECT_EQ(gems(player), before + 175);
    player.picture("tailor-next-week");
    EXPECT_EQ(player.state()["faults"].write(), "[]");
    player.quit();
}

TEST(TailorJourney, KnowsWhoseGameWasNeverClosed)
{
    Player player;
    begin(player);
    comeHomeOn(player, 1);
    const auto isNewDay = [&](const QString& time) {
        player.command("away");
        player.wait(.1);
        player.command("clock " + time + ' ' + time);
        player.command("back");
        player.wait(2); // until the game begins anew
        player.wait(8);
        return player.sees("UI_Panel_Daily"); // tells how the day before ended
    };
    EXPECT_FALSE(isNewDay("2026-03-01T23:59:00Z"));
    EXPECT_FALSE(isNewDay("2026-03-02T00:01:00Z")) << "only a film";
    EXPECT_TRUE(isNewDay("2026-03-04T10:00:00Z"));
    tap(player, "UI_Panel_Daily/close");
    player.wait(2); // the tailor's popup comes after the event's
    EXPECT_TRUE(player.sees("UIPanel_SignIn/day2/collect"));
    EXPECT_EQ(player.state()["faults"].write(), "[]");
    player.quit();
}
