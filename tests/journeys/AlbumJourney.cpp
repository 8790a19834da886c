// From the first pack of cards into the album, by touch, on a phone that ends the program on the way.
#include "tests/journeys/Player.h"
#include <gtest/gtest.h>

struct AlbumJourney : testing::Test {
    void learn(const char* lesson) // waits for this lesson, and does what it asks for
    {
        Json step;
        for (int tries = 0; tries < 40 && !step.find("touch"); ++tries) {
            player.wait(.5);
            step = player.command("lesson");
        }
        EXPECT_EQ(step["say"].toText(), lesson);
        player.wait(1);
        player.command(QString("touch %1 %2").arg(step["touch"][0].toInt()).arg(step["touch"][1].toInt()));
        player.wait(1.5);
    }
    Json album() { return Json::parse(player.ask("mmGetStringValue", { "SaveKey_CollectCard", "" }).toText()); }
    int gemsNow() { return player.ask("mmGetIntValue", { "Currency_Gems", 0 }).toQString().toInt(); }
    qsizetype found() { return Json::parse(album()["totalCards"].toText()).object().size(); }

    Player player;
};

TEST_F(AlbumJourney, TheFirstPackLeadsIntoItAndFullPagesPayOnce)
{
    player.comeHome();
    for (const char* known : { "Tutorial_YurnGetReward", "Tutorial_MergeOpenTopStore", "Tutorial_DoubleEnergyOpen",
             "Tutorial_OpenDressNpc", "Tutorial_ShowPage", "DressUpChangePage" })
        player.ask("mmSetBoolValue", { known, true });
    player.ask("mmSetBoolValue", { "SaveKey_OncePop_DailyTask", false });
    player.ask("mmSetStringValue", { "GoalsTask", R"({"curLevelIndex":15})" });
    player.ask("mmSetIntValue", { "SaveKey_curLV", 15 });
    player.kill();
    player.start();
    player.comeHome(false);
    player.touch("UI_MainMenu/start");
    player.wait(3);
    player.command("drop Season_Pack3,1");
    learn("Lesson/CardPack");
    player.touch("UIPanel_OpenCardPakage/open");
    player.wait(2);
    const auto cards = found();
    EXPECT_EQ(cards, 3);

    player.kill(); // before the player has seen all cards of the pack
    player.start();
    player.comeHome(false);
    EXPECT_EQ(found(), cards);
    learn("Lesson/Album");
    EXPECT_TRUE(player.sees("UIPanel_CardGroup"));
    player.picture("album-first-cards");

    Json all = Json::Object(); // cards for two pages, which are full at once
    for (const char* page : { "Town", "Wild" })
        for (int card = 1; card <= 9; ++card)
            all.set(QString("Season1_%1_%2").arg(page).arg(card).toStdString(), 1);
    Json record = album();
    record.set("totalCards", all.write());
    player.ask("mmSetStringValue", { "SaveKey_CollectCard", record.write() });
    const int gems = gemsNow();
    const auto beginAnew = [this] {
        player.kill();
        player.start();
        player.comeHome(false);
        player.wait(5);
    };
    beginAnew();
    for (const int won : { 30, 62 }) {
        player.touch("UIPanel_CompleteCardGroup/claim");
        player.wait(.2);
        EXPECT_EQ(gemsNow(), gems + won);
        player.wait(5);
    }
    beginAnew();
    EXPECT_FALSE(player.sees("UIPanel_CompleteCardGroup"));
    EXPECT_EQ(player.state()["faults"].array().size(), 0);
    player.quit();
}
