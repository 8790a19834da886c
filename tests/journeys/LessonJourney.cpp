// The lessons, by a player whose phone ends the program in the middle of each.
#include "tests/journeys/Player.h"
#include <gtest/gtest.h>

static Json asked(Player& player) // waits until a lesson points at something
{
    for (int tries = 0; tries < 40; ++tries) {
        const Json lesson = player.command("lesson");
        if (lesson.find("touch") || lesson.find("look") || (tries > 10 && !lesson["runs"].toBool()))
            return lesson;
        if (player.sees("IntroFilm"))
            player.touch("IntroFilm");
        else if (tries > 2 && player.sees("UI_MainMenu/start") && !player.sees("UIPanel_Loading")
            && !player.sees("curtain"))
            player.touch("UI_MainMenu/start");
        player.wait(.5);
    }
    return {};
}

static void obey(Player& player, const Json& lesson)
{
    const auto place = [&](const char* point) {
        return QString(" %1 %2").arg(lesson[point][0].toInt()).arg(lesson[point][1].toInt());
    };
    player.wait(1);
    player.command(lesson.find("goal") ? "drag" + place("touch") + place("goal")
            : lesson.find("touch")     ? "touch" + place("touch")
                                       : "touch 20 2000"); // a tap anywhere goes on
    player.wait(.5);
}

TEST(FirstLesson, GoesOnWhereThePhoneEndedIt)
{
    Player player;
    QStringList said;
    for (Json step = asked(player); step["runs"].toBool() && said.size() < 12; step = asked(player)) {
        player.kill();
        player.start();
        const Json again = asked(player);
        EXPECT_EQ(again["say"], step["say"]);
        said << step["say"].toQString();
        obey(player, again);
    }
    EXPECT_EQ(said.size(), 5) << qPrintable(said.join(' '));
    EXPECT_EQ(player.ask("mmGetBoolValue", { "Tutorial_YurnGuide", false }).toText(), "true");
    EXPECT_TRUE(player.state()["faults"].array().empty());
}

struct Moment { // when the game begins a lesson by itself
    const char *says, *flag;
    QStringList way; // commands that lead there from the home page
};

static const QString play = "touch UI_MainMenu/start", book = "touch UI_MainMenu/tabs/tab1";

static Json come(Player& player, const Moment& moment)
{
    player.kill();
    player.start();
    player.comeHome(false);
    for (const auto& command : moment.way) {
        player.command(command);
        player.wait(command == play ? 2.5 : .7);
    }
    return asked(player);
}

static void learn(Player& player, const std::vector<Moment>& moments)
{
    for (const auto& moment : moments) {
        EXPECT_EQ(come(player, moment)["say"].toText(), moment.says);
        Json step = come(player, moment);
        EXPECT_EQ(step["say"].toText(), moment.says) << "after a new start";
        do
            obey(player, step);
        while ((step = player.command("lesson")).find("touch") && step["say"].toText().empty());
        EXPECT_EQ(player.ask("mmGetBoolValue", { moment.flag, false }).toText(), "true") << moment.says;
    }
}

TEST(EveryLesson, BeginsAtItsMomentAndSurvivesTheEndOfTheProgram)
{
    const auto number = [](Player& player, const char* key) {
        return player.ask("mmGetIntValue", { key, 0 }).toQString().toInt();
    };
    Player player;
    player.comeHome();
    player.ask("mmSetIntValue", { "Currency_Energy", 0 });
    learn(player,
        {
            { "Lesson/Energy", "Tutorial_GetEnergy", { play, "touch 540 1211", "touch 540 1211" } },
            { "Lesson/Bag", "Tutorial_YurnGetReward", { play, "drop Coins_1,1" } },
            { "Lesson/Storage", "Tutorial_YurnBackPack",
                { play, "drop Blender_1,1", "wait 2", "touch UIPanel_Merge/bag" } },
            { "Lesson/Orders", "Tutorial_YurnTask",
                { play, "put Desserts_2 3 3", "put Candy_2 4 3", "show UIPanel_Task" } },
            { "Lesson/OpenBox", "SaveKey_Tutorial_OpenBox", { play, "put BrownChest_2 4 3", "touch 540 1061" } },
            { "Lesson/Hurry", "SaveKey_Tutorial_ClearCD", { play, "touch 540 1061" } },
            { "Lesson/LevelDone", "Tutorial_YurnEndLevel2", { play, "serve" } },
            { "Lesson/LevelEnd", "Tutorial_YurnEndLevel", { play, "touch UIPanel_Merge/next" } },
        });
    EXPECT_EQ(number(player, "Currency_Energy"), 100) << "a gift, and only once";
    EXPECT_EQ(number(player, "Currency_Gems"), 100) << "help that costs nothing";

    player.ask("mmSetStringValue", { "GoalsTask", R"({"curLevelIndex":12,"YellowStarNum":12})" });
    player.ask("mmSetIntValue", { "SaveKey_curLV", 12 });
    player.ask("mmSetBoolValue", { "DressUpChangePage", true }); // the player has seen the town square
    learn(player, { { "Lesson/Wardrobe", "Tutorial_OpenDressNpc", {} } });
    const Moment teams { "Lesson/Team", "Tutorial_YurnLeagueGuide", {} };
    obey(player, come(player, teams)); // the lesson leads to the teams' page, where the player taps on
    const Json join = player.command("lesson");
    EXPECT_TRUE(join["runs"].toBool());
    obey(player, join);
    EXPECT_EQ(player.ask("mmGetBoolValue", { teams.flag, false }).toText(), "true");
    for (const char* flag : { "Tutorial_YurnLevelChest1", "Tutorial_YurnStarChest1" })
        player.ask("mmSetBoolValue", { flag, false });
    learn(player,
        {
            { "Lesson/LevelChest", "Tutorial_YurnLevelChest1", {} },
        });
    EXPECT_EQ(player.ask("mmGetBoolValue", { "Tutorial_YurnStarChest1", false }).toText(), "true") << "due with it";
    player.ask("mmSetBoolValue", { "Tutorial_YurnStarChest1", false });
    learn(player,
        {
            { "Lesson/StarChest", "Tutorial_YurnStarChest1", {} },
            { "Lesson/ChestOpen", "Tutorial_YurnLevelChest1", { book, "touch UI_MainMenu/levelChest" } },
            { "Lesson/ChestOpen", "Tutorial_YurnStarChest1", { book, "touch UI_MainMenu/starChest" } },
            { "Lesson/DoubleEnergy", "Tutorial_DoubleEnergyOpen", { play } },
            { "Lesson/TopStore", "Tutorial_MergeOpenTopStore", { play } },
            { "Lesson/Universal", "Tutorial_UseUniversal", { play, "put UniversalPrefb_3 4 3", "touch 540 1061" } },
            { "Lesson/MagicWand", "Tutorial_UseMagicWand",
                { play, "put Desserts_2 3 3", "put MagicWand 4 3", "touch 540 1061" } },
            { "Lesson/EnergyBox", "Tutorial_UseEnergyBox", { play, "put EnergyChest 4 3", "touch 540 1061" } },
            { "Lesson/MoreGoods", "Tutorial_RotateMergeAddItem",
                { play, "touch UIPanel_Merge/belt", "wait 4", "touch UIPanel_RotateMerge/begin", "wait 122" } },
        });
    player.ask("mmSetStringValue",
        { "QueltoPortableActive_MatchGameData",
            R"({"JigsawActive_CollectDate":"{\"Puzzle_Harbour\":\"2026/1/2\"}"})" });
    learn(player, { { "Lesson/Exhibition", "Tutorial_GetMatchCollect", {} } });
    EXPECT_TRUE(player.state()["faults"].array().empty());
}

TEST(FirstJigsaw, LeadsToThreeTilesAlsoAfterDetours)
{
    Player player;
    player.comeHome();
    for (const char* lesson : { "ShowPage", "SettingChangePos", "OpenDressNpc", "YurnLeagueGuide" })
        player.ask("mmSetBoolValue", { QString("Tutorial_%1").arg(lesson), true });
    player.ask("mmSetStringValue", { "GoalsTask", R"({"curLevelIndex":9,"YellowStarNum":12})" });
    const auto begin = [&] {
        player.kill();
        player.start();
        player.comeHome(false);
    };
    const auto hear = [&](const char* says) {
        Json lesson;
        for (int tries = 0; tries < 20 && !(lesson.find("touch") && lesson["say"].toText() == says); ++tries) {
            player.wait(.5);
            lesson = player.command("lesson");
        }
        EXPECT_EQ(lesson["say"].toText(), says);
        return lesson;
    };

    begin();
    player.wait(6); // the player sees the town square for the first time
    begin();
    obey(player, hear("Lesson/Jigsaw"));
    hear("Lesson/JigsawPiece");
    begin(); // the phone has ended the program during the lesson
    obey(player, hear("Lesson/Jigsaw"));
    obey(player, hear("Lesson/JigsawPiece"));
    hear("Lesson/JigsawPlay");
    player.command("touch 1040 200"); // a tap beside the place that the lesson shows
    obey(player, hear("Lesson/JigsawPlay"));
    hear("Lesson/Tile");
    EXPECT_EQ(player.ask("mmGetIntValue", { "Currency_Coins", 0 }).toQString(), "100") << "the first one costs nothing";
    for (int tile = 0; tile < 3; ++tile)
        obey(player, hear("Lesson/Tile"));
    player.wait(1);
    EXPECT_FALSE(player.command("lesson")["runs"].toBool());
    EXPECT_EQ(player.ask("mmGetBoolValue", { "Tutorial_FirstMatchTile", false }).toText(), "true");
    EXPECT_TRUE(player.state()["faults"].array().empty());
}
