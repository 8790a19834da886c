// Level ends and chests pay once and whole, whenever the phone ends the program.
#include "tests/journeys/Player.h"
#include <gtest/gtest.h>

static void prepare(Player& player) // level 4 is served, and both chests wait
{
    player.ask("mmSetStringValue",
        { "GoalsTask", R"({"curLevelIndex":4,"finalTaskId":"4_final","YellowStarNum":12,"leftTaskIdList":[]})" });
    player.ask("mmSetStringValue", { "RewardBox_Reward", "" });
    for (const char* key : { "StarRewardLastGotID", "ChapterRewardLastGotId", "Currency_Gems" })
        player.ask("mmSetIntValue", { key, 0 });
    player.ask("mmSetIntValue", { "Currency_Energy", 500 }); // so much that none grows back
    player.wait(.1);
    player.kill();
    player.start();
    player.comeHome();
}

static QString owned(Player& player)
{
    QString all;
    for (const char* key : { "StarRewardLastGotID", "ChapterRewardLastGotId", "Currency_Gems", "Currency_Energy" })
        all += player.ask("mmGetIntValue", { key, 0 }).toQString() + ' ';
    for (const char* key : { "GoalsTask", "RewardBox_Reward", "OwedRewards" })
        all += player.ask("mmGetStringValue", { key, "" }).toQString() + ' ';
    return all;
}

TEST(LevelEnd, AndChestsSurviveAKillAtAnyMoment)
{
    struct Way {
        std::vector<const char*> touches; // the last touch takes the prize
        std::vector<double> moments;      // seconds from the last touch until the program is killed
    };
    static const Way ways[] {
        { { "UI_MainMenu/tabs/tab1", "starChest", "UIPanel_StarRewards/open" }, { 0, .6, 1.6, 4 } },
        { { "UI_MainMenu/tabs/tab1", "levelChest", "UIPanel_LevelRewards/open" }, { 0, 1.6 } },
        { { "UI_MainMenu/start", "next", "UIPanel_Task/end" }, { 0, .5, 2 } },
    };
    Player player;
    player.comeHome();
    for (const auto& way : ways) {
        QSet<QString> ends;
        for (const double moment : way.moments) {
            prepare(player);
            const QString before = owned(player);
            for (const char* place : way.touches) {
                player.touch(place);
                player.wait(place == way.touches.back() ? moment : 3);
            }
            player.kill();
            player.start();
            player.comeHome();
            ends << owned(player);
            EXPECT_FALSE(ends.contains(before));
        }
        EXPECT_EQ(ends.size(), 1) << qPrintable(ends.values().join('\n'));
    }
}

// From the home page, "Play" would bring the awning down over a menu that is about to close, and it would never go up
// again. From the board, the storage would open without a board to take its items.
TEST(LevelEnd, LeavesNothingToTouchBehindTheComingPicture)
{
    Player player;
    player.comeHome();
    prepare(player);
    player.touch("UI_MainMenu/banner/card");
    player.wait(2);
    player.touch("UIPanel_Task/end");
    for (int frames = 0; frames < 1000 && !player.sees("UIPanel_Jigsaw"); ++frames)
        player.wait(0);
    EXPECT_EQ(player.refused("touch UI_MainMenu/start"), "'start' lies under another item");
}
