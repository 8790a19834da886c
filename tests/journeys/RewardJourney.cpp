// What the player was told is theirs, whenever the phone ends the program.
#include "tests/journeys/Player.h"
#include <QDateTime>
#include <QElapsedTimer>
#include <QRandomGenerator>
#include <gtest/gtest.h>
#include <span>

TEST(Reward, SurvivesAKillAtAnyMoment)
{
    Player player;
    player.comeHome();
    int sum = 100; // what every player begins with
    for (int moment = 0; moment < 8; ++moment) {
        player.command("give coins,1007;gems,3");
        player.command("give coins,100"); // this popup covers the first
        player.command("drop coins,10");
        sum += 1117;
        if (moment < 3)
            player.wait(.7 * moment);
        else {
            player.wait(3);
            player.touch("collect");
            player.wait(.6 * (moment - 3));
        }
        if (moment == 5)
            player.picture("rewards-real");
        player.kill();
        player.start();
        player.comeHome();
        EXPECT_EQ(player.ask("mmGetIntValue", { "Currency_Coins", 0 }).toQString().toInt(), sum) << moment;
        EXPECT_EQ(player.ask("mmGetStringValue", { "OwedRewards", "" }).toText(), "[]");
    }
}

// What a player owns: coins, gems, energy, experience over many levels, goods in the bag, and all that lies on the
// board.
using Owned = std::array<int, 6>;

static Owned ownedNow(Player& player)
{
    const auto number = [&](const char* key) { return player.ask("mmGetIntValue", { key, 0 }).toQString().toInt(); };
    const auto count = [&](const char* key, const char* word) {
        return int(player.ask("mmGetStringValue", { key, "" }).toQString().count(word));
    };
    return { number("Currency_Coins"), number("Currency_Gems"), number("Currency_Energy"), number("PlayerData_Exp"),
        count("RewardBox_Reward", "Desserts_3"), count("LevelData_MergeMapConfig", "name") };
}

struct Step {
    const char* command;
    Owned gives;
};

// Plays these steps over and over until the program is killed in the middle of one. Gives what the player may own then.
static std::vector<Owned> playUntilKilled(Player& player, std::span<const Step> play)
{
    constexpr int most = 60;
    std::vector<Owned> after { ownedNow(player) };
    for (int i = 0; i < most; ++i) {
        const auto& [command, gives] = play[i % play.size()];
        player.send(command);
        after.push_back(after.back());
        std::transform(gives.begin(), gives.end(), after.back().begin(), after.back().begin(), std::plus());
    }
    const int confirmed = QRandomGenerator::global()->bounded(most / 2);
    for (int i = 0; i < confirmed; ++i)
        EXPECT_TRUE(player.answer().isObject());
    const int later = QRandomGenerator::global()->bounded(5'000); // microseconds
    QElapsedTimer since;
    for (since.start(); since.nsecsElapsed() < later * 1000;) {}
    player.kill();
    after.erase(after.begin(), after.begin() + confirmed);
    return after;
}

static const int kills = qEnvironmentVariableIsSet("KILLS") ? qEnvironmentVariableIntValue("KILLS") : 6;

static void expectOneOf(const std::vector<Owned>& possible, Player& player)
{
    const Owned owned = ownedNow(player);
    ASSERT_NE(std::find(possible.begin(), possible.end(), owned), possible.end()) << testing::PrintToString(owned);
}

TEST(Reward, IsThereWholeOrNotAtAll)
{
    static const Step play[] {
        { "drop coins,7;exp,5", { 7, 0, 0, 5 } },
        { "give gems,3;Desserts_3,1;coins,11", { 11, 3, 0, 0, 1 } },
        { "wait 0.3", {} },
        { "drop energy,2;Desserts_3,1", { 0, 0, 2, 0, 1 } },
        { "give exp,20;energy,1", { 0, 0, 1, 20 } },
        { "wait 1.5", {} },
    };
    Player player;
    player.comeHome();
    for (int round = 0; round < kills; ++round) {
        const auto possible = playUntilKilled(player, play);
        player.start();
        player.comeHome();
        ASSERT_NO_FATAL_FAILURE(expectOneOf(possible, player));
    }
}

static void openBoard(Player& player) // opens the board, with one free cell, at 4 3
{
    // These lessons would take the touches.
    for (const char* lesson : { "Tutorial_YurnGetReward", "Tutorial_YurnBackPack" })
        player.ask("mmSetBoolValue", { lesson, true });
    player.touch("UI_MainMenu/start");
    player.wait(3);
    for (const char* cell : { "3 3", "5 3", "4 5" })
        player.command(QString("put Desserts_6 ") + cell);
    player.command("put nothing 4 3");
}

TEST(Reward, EnergyBuysWhatLiesOnTheBoardAndGrowsBack)
{
    constexpr auto tap = "touch 540 1211"; // on the blender in the middle
    static const Step play[] {
        { "put Blender_4 4 4", {} }, // a new blender, with all its charges
        { "wait 0", {} },
        { tap, {} }, // selects the blender
        { tap, { 0, 0, -1, 0, 0, 1 } },
        { "wait 0.2", {} },
        { "put nothing 4 3", { 0, 0, 0, 0, 0, -1 } }, // frees the only free cell again
        { "drop coins,1", { 1 } },
    };
    Player player;
    player.comeHome();
    player.ask("mmSetIntValue", { "Currency_Energy", 20 });
    const auto firstStart = QDateTime::fromString(player.clock, Qt::ISODate);
    player.kill();
    player.start();
    player.comeHome();
    for (int round = 0; round < kills; ++round) {
        openBoard(player);
        auto possible = playUntilKilled(player, play);
        for (auto& owned : possible)
            owned[2] = std::min(owned[2] + 5, 100); // energy grows by 5 in ten minutes, up to 100
        player.clock = firstStart.addSecs(660 + 600 * round).toString(Qt::ISODate);
        player.start();
        player.comeHome();
        ASSERT_NO_FATAL_FAILURE(expectOneOf(possible, player));
    }
    EXPECT_LT(ownedNow(player)[2], 20 + 5 * kills) << "the taps cost nothing";
}

TEST(Reward, SalesAndTheBagAreWholeOrNotAtAll)
{
    static const Step play[] {
        { "put Lamp_2 4 3", { 0, 0, 0, 0, 0, 1 } }, // the only free cell
        { "wait 0.5", {} },
        { "touch 540 1061", {} },
        { "wait 0.5", {} },
        { "touch UIPanel_Merge/sell", { 1, 0, 0, 0, 0, -1 } },
        { "wait 0.5", {} },
        { "touch UIPanel_Merge/revoke", { -1, 0, 0, 0, 0, 1 } },
        { "wait 1.6", {} }, // a new price takes no tap at first
        { "touch UIPanel_Merge/sell", { 1, 0, 0, 0, 0, -1 } },
        { "drop Desserts_3,1", { 0, 0, 0, 0, 1 } },
        { "wait 3", {} },
        { "touch UIPanel_Merge/bag", { 0, 0, 0, 0, -1, 1 } },
        { "put nothing 4 3", { 0, 0, 0, 0, 0, -1 } },
    };
    Player player;
    player.comeHome();
    // A first find would be celebrated over the board.
    player.ask("mmSetStringValue", { "BookMap_Desserts_3", R"({"state":"discovered"})" });
    player.kill();
    player.start();
    player.comeHome();
    for (int round = 0; round < kills; ++round) {
        openBoard(player);
        const auto possible = playUntilKilled(player, play);
        player.start();
        player.comeHome();
        ASSERT_NO_FATAL_FAILURE(expectOneOf(possible, player));
    }
}
