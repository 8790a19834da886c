// What the player was told is theirs, whenever the phone ends the program.
#include "tests/journeys/Player.h"
#include <QElapsedTimer>
#include <QRandomGenerator>
#include <gtest/gtest.h>

TEST(Reward, SurvivesAKillAtAnyMoment)
{
    Player player;
    player.comeHome();
    int sum = 100; // what every player begins with
    for (int moment = 0; moment < 8; ++moment) {
        player.command("give coins,1007;gems,3");
        player.command("give coins,100"); // covers the first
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

// Coins, gems, energy (beyond what grows back), experience over many levels, and goods.
using Owned = std::array<int, 5>;

static Owned ownedBy(Player& player)
{
    const auto number = [&](const char* key) {
        return player.ask("mmGetIntValue", { key, 0 }).toQString().toInt();
    };
    const auto goods = player.ask("mmGetStringValue", { "RewardBox_Reward", "" }).toQString().count("Desserts_3");
    return { number("Currency_Coins"), number("Currency_Gems"), number("Currency_Energy"), number("PlayerData_Exp"),
        int(goods) };
}

TEST(Reward, IsThereWholeOrNotAtAll)
{
    static const std::pair<const char*, Owned> play[] {
        { "drop coins,7;exp,5", { 7, 0, 0, 5, 0 } },
        { "give gems,3;Desserts_3,1;coins,11", { 11, 3, 0, 0, 1 } },
        { "wait 0.3", {} },
        { "drop energy,2;Desserts_3,1", { 0, 0, 2, 0, 1 } },
        { "give exp,20;energy,1", { 0, 0, 1, 20, 0 } },
        { "wait 1.5", {} },
    };
    constexpr int most = 60;
    const int kills = qEnvironmentVariableIsSet("KILLS") ? qEnvironmentVariableIntValue("KILLS") : 6;
    Player player;
    player.comeHome();
    Owned owned = ownedBy(player);
    for (int round = 0; round < kills; ++round) {
        std::vector<Owned> after { owned }; // each command
        for (int i = 0; i < most; ++i) {
            const auto& [command, gives] = play[i % std::size(play)];
            player.send(command);
            after.push_back(after.back());
            for (size_t kind = 0; kind < gives.size(); ++kind)
                after.back()[kind] += gives[kind];
        }
        const int confirmed = QRandomGenerator::global()->bounded(most / 2);
        for (int i = 0; i < confirmed; ++i)
            ASSERT_TRUE(player.answer().isObject());
        const int later = QRandomGenerator::global()->bounded(5'000); // microseconds: it is in the middle of something
        QElapsedTimer since;
        for (since.start(); since.nsecsElapsed() < later * 1000;) {}
        player.kill();
        player.start();
        player.comeHome();
        owned = ownedBy(player);
        ASSERT_NE(std::find(after.begin() + confirmed, after.end(), owned), after.end())
            << "after " << confirmed << " commands: " << testing::PrintToString(owned);
    }
}
