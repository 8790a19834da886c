// Two weeks at the tailor's in the real program: collected, bought, worn and left lying by touch.
#include "tests/journeys/Player.h"
#include <gtest/gtest.h>

static void comeHomeOn(Player& player, int day) // to the tailor's, who may hand him what he has left there
{
    player.clock = QString("2026-03-%1T10:00:00Z").arg(day, 2, 10, QChar('0'));
    player.start();
    player.command("set payment succeed");
    player.comeHome();
    player.wait(4);
    for (int i = 0; i < 5 && !player.sees("UIPanel_SignIn") && !player.sees("UIPanel_ShowRewards"); ++i) {
        player.touch(player.sees("Popup/UI") ? "close" : "right/signIn"); // one thing comes by itself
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
    player.command("level 6"); // from there on he has opened
    for (const char* lesson : { "ShowPage", "SettingChangePos", "YurnLevelReward1", "YurnGetReward", "OpenDressNpc" })
        player.ask("mmSetBoolValue", { QString("Tutorial_%1").arg(lesson), true });
    player.ask("mmSetBoolValue", { "DressUpChangePage", true }); // nor has the month's pass any news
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
        if (day == 2) // the other days he only looks in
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
    player.kill(); // what he has left is his with the popup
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
        player.wait(2); // until it begins anew
        player.wait(8);
        return player.sees("UI_Panel_Daily"); // of the day before
    };
    EXPECT_FALSE(isNewDay("2026-03-01T23:59:00Z"));
    EXPECT_FALSE(isNewDay("2026-03-02T00:01:00Z")) << "only a film";
    EXPECT_TRUE(isNewDay("2026-03-04T10:00:00Z"));
    tap(player, "UI_Panel_Daily/close");
    player.wait(2); // the tailor comes after it
    EXPECT_TRUE(player.sees("UIPanel_SignIn/day2/collect"));
    EXPECT_EQ(player.state()["faults"].write(), "[]");
    player.quit();
}
