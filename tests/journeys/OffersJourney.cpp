// All that is on offer in the real program, found and bought by touch.
#include "tests/journeys/Player.h"
#include <gtest/gtest.h>

// Buys offers by touch over two days of game time and checks that each button changes what the
// player owns. The clock is set while the game is closed, so each day is a restart through
// comeHomeAt. The test first saves a state in which the offers can be reached, then calls take for
// each offer; take clears popups, opens the offer and compares ownedBy before and after each
// button. Values for the second day are saved during the first run, for the next start to find.
static void comeHomeAt(Player& player, const char* clock)
{
    player.wait(.1);
    player.quit();
    player.clock = clock;
    player.start();
    player.command("set payment succeed");
    player.comeHome();
    player.wait(4); // until all popups that open by themselves are there
}

// The prizes panel is optional: without it, the function is done after the first wait.
static void tapAndTake(Player& player, const char* place) // takes the prizes, too
{
    player.touch(place);
    player.wait(3);
    if (player.sees("UIPanel_ShowRewards")) {
        player.touch("UIPanel_ShowRewards/collect");
        player.wait(3);
    }
}

static void closePopups(Player& player)
{
    // Goes through tapAndTake because closing a popup can bring up prizes. Five rounds at most, so
    // a popup that won't close can't hang the test.
    for (int i = 0; i < 5 && player.sees("opup/UI"); ++i)
        tapAndTake(player, "close");
}

static QString ownedBy(Player& player)
{
    // Only meant for comparing. The saved texts are included along with the numbers, so a button
    // that changes just one of them counts as well.
    QString all;
    for (const char* key : { "Currency_Coins", "Currency_Gems", "Currency_Energy", "player_pay_order" })
        all += player.ask("mmGetIntValue", { key, 0 }).toQString() + ' ';
    for (const char* key : { "RewardBox_Reward", "GrowthFundData" })
        all += player.ask("mmGetStringValue", { key, "" }).toQString() + ' ';
    return all;
}

static void take(Player& player, const char* from, const std::vector<const char*>& buttons)
{
    closePopups(player);
    // Offers of the stall need the stall opened first; others, such as TopResource/level, are
    // touched directly.
    if (const QString offer = from; offer.startsWith("UIPanel_HomeStall"))
        tapAndTake(player, "right/stall");
    tapAndTake(player, from);
    player.picture("offer-" + QString(from).section('/', -1));
    for (const char* button : buttons) {
        // Read anew for each button, so that in a pair such as buy and pick the second must bring
        // something of its own.
        const QString before = ownedBy(player);
        tapAndTake(player, button);
        EXPECT_NE(ownedBy(player).toStdString(), before.toStdString()) << button;
    }
}

TEST(Offers, AreAllBoughtByTouch)
{
    Player player;
    player.comeHome();
    player.command("level 20");
    for (const char* lesson :
        { "ShowPage", "SettingChangePos", "BranchChangePos", "YurnLevelReward1", "YurnLevelReward2", "YurnLevelChest1",
            "YurnStarChest1", "OpenDressNpc", "YurnLeagueGuide", "MatchGameOpen" })
        player.ask("mmSetBoolValue", { QString("Tutorial_%1").arg(lesson), true });
    // The town square is known, and the month's pass has no news.
    player.ask("mmSetBoolValue", { "DressUpChangePage", true });
    player.ask("mmSetBoolValue", { "BP_IsPay_Tutor", false });
    player.ask("mmSetIntValue", { "PlayerData_Exp", 60 });

    comeHomeAt(player, "2026-03-01T10:00:00Z"); // a Sunday
    take(player, "UIPanel_HomeStall/bundle", { "UIPanel_CombinatieGift/buyAll" });
    take(player, "UIPanel_HomeStall/dailyGift", { "UIPanel_DailyGift/buy" });
    take(player, "UIPanel_HomeStall/fund", { "UIPanel_CheckPointGrowthFund/buy", "UIPanel_CheckPointGrowthFund/pick" });
    take(player, "TopResource/level", { "UIPanel_LevelGrowthFund/buy", "UIPanel_LevelGrowthFund/pickGold" });
    take(player, "UIPanel_HomeStall/tickets", { "month/buyTicket" });
    EXPECT_EQ(player.state()["faults"].write(), "[]");

    // As if the player had played since: the jar is nearly full, and the newcomers' offers have been shown.
    const char* tomorrow = "3/3/2026 9:00:00 AM +00:00";
    // These are saved before comeHomeAt restarts the game. Against the new clock, the jar was
    // saved one hour ago and both offers have 23 hours left.
    player.ask("mmSetStringValue", { "Pot_energyValue", "250" });
    player.ask("mmSetStringValue", { "Pot_saveTime", "3/2/2026 9:00:00 AM +00:00" });
    player.ask("mmSetStringValue", { "NewComerGift_endTime", tomorrow });
    player.ask("mmSetStringValue",
        { "GiftPackage", QString(R"({"GiftIndexList":[1001],"PushGiftEndTime":"%1"})").arg(tomorrow) });
    comeHomeAt(player, "2026-03-02T10:00:00Z");
    take(player, "UIPanel_HomeStall/oneAndOne", { "UIPanel_OneAddOneGift/buy", "UIPanel_OneAddOneGift/collectFree" });
    take(player, "UIPanel_HomeStall/package", { "UIPanel_NovicePackage2/buy" });
    take(player, "UIPanel_HomeStall/newcomer", { "UIPanel_NewComerGift/buy" });
    take(player, "UIPanel_HomeStall/pot", { "UIPanel_SavingPot/buyPot" });
    player.wait(1);
    player.picture("offers-bought");
    EXPECT_TRUE(player.sees("UIPanel_HomeStall/shelves/fund")) << "a closed offer leads back to the stall";
    // A missing shelf would also be reported if the stall weren't open at all, which is why the
    // fund's shelf is looked for first.
    for (const char* sold : { "oneAndOne", "newcomer", "package", "pot" })
        EXPECT_FALSE(player.sees(std::string("UIPanel_HomeStall/shelves/") + sold)) << sold;
    EXPECT_EQ(player.state()["faults"].write(), "[]");
    player.quit();
}
