// The shop in the real program, by touch.
#include "tests/journeys/Player.h"
#include <gtest/gtest.h>

// Gives "x y" as text, ready for a touch by coordinates, or an empty string when no match lies
// between awning and bar, which the search below takes as a reason to scroll on.
static QString middleOf(Player& player, const QString& place) // the middle of the first such place in sight
{
    constexpr int awning = 260, bar = 1850;
    const Json state = player.state();
    for (const auto& item : state["items"].array()) {
        const Json rect = item["rect"];
        // A rect holds left, top, width and height: [100, 400, 200, 80] has its middle at 200,
        // 440.
        const double x = rect[0].toDouble() + rect[2].toDouble() / 2, y = rect[1].toDouble() + rect[3].toDouble() / 2;
        if (item["path"].toQString().endsWith(place) && y > awning && y < bar)
            return QString("%1 %2").arg(x).arg(y);
    }
    return {};
}

static void scrollOn(Player& player)
{
    // The finger goes up 600, less than half of the 1590 between awning and bar, so a button
    // doesn't slip through unseen between two looks.
    player.command("press 540 1600");
    for (int y = 1600; y >= 1000; y -= 100) {
        player.command(QString("move 540 %1").arg(y));
        player.wait(.02);
    }
    player.wait(.2); // the finger rests, or the list would glide on
    player.command("release 540 1000");
    player.wait(.5);
}

static QString purseOf(Player& player)
{
    QString all;
    for (const char* key : { "Currency_Coins", "Currency_Gems", "Currency_Energy" })
        all += player.ask("mmGetIntValue", { key, 0 }).toQString() + ' ';
    // These two texts join the three counts, so a purchase that leaves the counts alone can still
    // change the result.
    for (const char* key : { "RewardBox_Reward", "BuyADTime" })
        all += player.ask("mmGetStringValue", { key, "" }).toQString() + ' ';
    return all;
}

TEST(Shop, SellsOneThingOfEveryShelfByTouch)
{
    Player player;
    player.comeHome();
    player.touch("UI_MainMenu/tabs/tab0"); // the shop's page: no lesson begins here
    player.command("set payment succeed");
    player.command("level 12");
    player.command("drop coins,5000;gems,5000");
    player.wait(3);
    player.command("drag 540 700 540 1800"); // scrolls to the top, where the day's gift is
    player.wait(2);
    player.picture("shop-real");

    // Keep these in the order of the page, since the search only scrolls down. The shelf's name is
    // part of each path because several shelves share the same item name.
    for (const QString button : { "UI_Shop_AD/buyPass", "UI_Shop_Offer/UI_Shop_OfferItem/buy",
             "UI_Shop_Daily/UI_Shop_NormalItem/buy", "UI_Shop_MainLineTask/UI_Shop_NormalItem/buy",
             "UI_Shop_Personal/UI_Shop_NormalItem/buy", "UI_Shop_Packages/UI_Shop_NormalItem/buy",
             "gems/UI_Shop_NormalItem/buy", "coins/UI_Shop_NormalItem/buy" }) {
        for (int tries = 0; tries < 20 && middleOf(player, button).isEmpty(); ++tries)
            scrollOn(player);
        const QString before = purseOf(player);
        player.touch(middleOf(player, button));
        player.wait(3);
        if (player.sees("UIPanel_ShowRewards")) {
            player.touch("UIPanel_ShowRewards/collect");
            player.wait(3);
        }
        // Any difference will do, a price paid or a gain received, so one check fits all shelves.
        EXPECT_NE(purseOf(player).toStdString(), before.toStdString()) << button.toStdString();
    }
    EXPECT_EQ(player.state()["faults"].array().size(), 0);
    player.quit();
}
