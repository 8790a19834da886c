// A saved game that is tied to an account is found again on another phone.
#include "tests/journeys/Player.h"
#include <gtest/gtest.h>

struct AccountJourney : testing::Test {
    QTemporaryDir cloud;
    const QStringList options { "--cloud", cloud.path() };

    static void openAccount(Player& player)
    {
        for (const char* way : { "TopResource/settings", "UIPanel_Setting/account" }) {
            player.touch(way);
            player.wait(1.5);
        }
    }
    static void tieEmail(Player& player, const QString& address)
    {
        if (!player.sees("UIPanel_AccountLogin"))
            openAccount(player);
        player.touch("UIPanel_AccountLogin/email");
        player.wait(1);
        player.touch("UIPanel_EmailLogin/address");
        for (const QString key : address + "\rsecret")
            player.command("key " + (key == "\r" ? "Return" : key));
        player.touch("UIPanel_EmailLogin/enter");
        player.wait(3);
    }
    static int gems(Player& player) { return player.ask("mmGetIntValue", { "Currency_Gems", 0 }).toQString().toInt(); }
    static int level(Player& player)
    {
        return int(Json::parse(player.ask("mmGetStringValue", { "GoalsTask", "" }).toText())["curLevelIndex"].toInt());
    }
};

TEST_F(AccountJourney, AGuestTiesABalloonAndGoesOnOnANewPhone)
{
    Player old({}, options), phone({}, options);
    old.comeHome();
    old.command("level 3");
    tieEmail(old, "mia@home.example");
    old.quit();

    phone.comeHome();
    ASSERT_EQ(level(phone), 1);
    tieEmail(phone, "mia@home.example");
    phone.picture("switch-games");
    phone.touch("UIPanel_LoginTip/close");
    phone.wait(1);
    EXPECT_EQ(level(phone), 1) << "no";
    phone.touch("UIPanel_EmailLogin/enter");
    phone.wait(2);
    phone.touch("UIPanel_LoginTip/okay");
    phone.wait(5);
    phone.comeHome();
    EXPECT_EQ(level(phone), 3) << "yes";
    EXPECT_EQ(phone.state()["faults"].array().size(), 0);
    phone.quit();
}

TEST_F(AccountJourney, TwoTownsTakeTurnsOnOnePhone)
{
    const auto tieGames = [](Player& player) {
        player.command("set signIn succeed");
        if (!player.sees("UIPanel_AccountLogin"))
            openAccount(player);
        player.touch("UIPanel_AccountLogin/games");
        player.wait(3);
    };
    const auto switchTo = [](Player& player, int expected) {
        player.touch("UIPanel_LoginTip/okay");
        player.wait(8);
        player.comeHome();
        EXPECT_EQ(level(player), expected);
    };
    Player other({}, options), phone({}, options);
    other.comeHome();
    other.command("level 5");
    tieGames(other);
    other.quit();

    phone.comeHome();
    tieEmail(phone, "mia@home.example");
    phone.command("level 3"); // gets into the cloud only when Mia leaves this account
    phone.command("set payment succeed");
    phone.command("buy Gems1");
    tieGames(phone);
    switchTo(phone, 5);
    EXPECT_EQ(gems(phone), 100) << "what Mia paid for is in her game alone";
    phone.command("level 6");
    tieEmail(phone, "mia@home.example");
    switchTo(phone, 3);
    EXPECT_EQ(gems(phone), 160);
    tieGames(phone);
    switchTo(phone, 6);
    EXPECT_EQ(phone.state()["faults"].array().size(), 0);
    phone.quit();
}
