// One panel of each kind in the real program, opened and closed by touch; the pictures are for people to look at.
#include "tests/journeys/Player.h"
#include <gtest/gtest.h>

// Opens a question, a tip over a tip and a prizes panel, and after each step compares the panels
// that the game's state lists. panelsOf collects them from the item paths, each name once, and
// gives an empty text when only the home page is left. Each part of the test has to end that way,
// as the next one builds on it.
static QString panelsOf(Player& player) // the panels over the home page, the lowest first
{
    QStringList names;
    const Json state = player.state();
    for (const auto& item : state["items"].array())
        for (const auto& part : item["path"].toQString().split('/'))
            if (part.startsWith("UIPanel_") && !names.contains(part))
                names << part;
    return names.join(' ');
}

static void touch(Player& player, const QString& place)
{
    player.touch(place);
    player.wait(1);
}

TEST(Panels, OpenAndCloseByTouch)
{
    Player player;
    player.comeHome();
    EXPECT_EQ(panelsOf(player).toStdString(), "");

    player.command("key Escape");
    player.wait(1);
    EXPECT_EQ(panelsOf(player).toStdString(), "UIPanel_ExitGame");
    player.picture("panel-question");
    touch(player, "UIPanel_ExitGame/stay");

    player.command("tip Blender_6");
    player.wait(1);
    player.picture("panel-tip");
    touch(player, "UIPanel_ShowCountTip/ShowItemInfo");
    player.picture("panel-tip-over-tip");
    touch(player, "UIPanel_ShowCountTip/close");
    // Two tips share one name and read as one here; the second close below shows that one was
    // still open.
    EXPECT_EQ(panelsOf(player).toStdString(), "UIPanel_ShowCountTip") << "the first one is back";
    touch(player, "UIPanel_ShowCountTip/close");
    EXPECT_EQ(panelsOf(player).toStdString(), "");

    player.command("give coins,250;gems,15;Desserts_3,2");
    player.wait(3);
    player.picture("panel-rewards");
    touch(player, "UIPanel_ShowRewards/collect");
    player.picture("panel-rewards-fly");
    player.wait(3);
    EXPECT_EQ(panelsOf(player).toStdString(), "");
    // The 250 given on top of the 100 coins held before.
    EXPECT_EQ(player.ask("mmGetIntValue", { "Currency_Coins", 0 }).toQString().toInt(), 350);
    EXPECT_EQ(player.state()["faults"].array().size(), 0);
    player.quit();
}
