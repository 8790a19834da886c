// The saved game goes with the player: from one phone to the next, by way of the cloud.
#include "tests/journeys/Player.h"
#include <gtest/gtest.h>

static void write(Player& player, const char* text)
{
    // The keys go to whatever has the focus, so signIn() touches a field before it writes.
    for (const char* letter = text; *letter; ++letter)
        player.command(QString("key ") + *letter);
}

static void signIn(Player& player)
{
    player.command("show UIPanel_AccountLogin");
    player.wait(1);
    player.touch("UIPanel_AccountLogin/email");
    player.wait(1);
    player.touch("UIPanel_EmailLogin/address");
    write(player, "mia@home.example");
    player.touch("UIPanel_EmailLogin/password");
    write(player, "secret1");
    player.touch("UIPanel_EmailLogin/enter");
    player.wait(2);
}

static Json value(Player& player, const char* key) { return player.ask("mmGetStringValue", { key, "" }); }

TEST(SavedGame, FollowsItsPlayerToANewPhone)
{
    // Both phones get this folder as their cloud, which is how a game passes between them. It is
    // declared before the players and so is deleted after both programs have ended.
    const QTemporaryDir cloud;
    const QStringList options { "--cloud", cloud.path() };
    Player old({}, options);
    old.comeHome();
    old.command("level 12");
    old.command("drop coins,345");
    old.wait(3);
    const Json board = value(old, "LevelData_MergeMapConfig"), line = value(old, "GoalsTask");
    signIn(old);
    const auto save = [](Player& player) {
        player.touch("UIPanel_AccountLogin/save");
        player.wait(2);
    };
    save(old);

    Player fresh({}, options);
    fresh.comeHome();
    // Read before signing in, so that the check below can tell that turning down the offered game
    // changed nothing.
    const Json own = value(fresh, "GoalsTask");
    signIn(fresh);
    fresh.touch("UIPanel_LoginTip/close"); // no, keep the game on this phone
    fresh.wait(2);
    EXPECT_EQ(value(fresh, "GoalsTask"), own);
    fresh.touch("UIPanel_EmailLogin/enter");
    fresh.wait(2);
    fresh.touch("UIPanel_LoginTip/okay");
    fresh.wait(60); // until the game on this phone ends
    fresh.picture("another game comes");
    fresh.wait(5);
    fresh.picture("another game");
    EXPECT_TRUE(fresh.sees("UI_MainMenu") && !fresh.sees("UIPanel_Loading"));
    EXPECT_EQ(value(fresh, "GoalsTask"), line);
    EXPECT_EQ(value(fresh, "LevelData_MergeMapConfig"), board);

    // Only the old phone saves its level 15 at first. The new phone's save then meets a different
    // game in the cloud and has to ask which one to keep; taking the offered one must bring the
    // old phone's progress.
    old.command("level 15"); // both phones play on from here
    save(old);
    fresh.command("show UIPanel_AccountLogin");
    fresh.wait(1);
    save(fresh);
    fresh.picture("which game");
    fresh.touch("UI_NewFiling/take");
    fresh.wait(60);
    fresh.wait(5);
    EXPECT_EQ(value(fresh, "GoalsTask"), value(old, "GoalsTask"));
    fresh.quit();
    old.quit();
}
