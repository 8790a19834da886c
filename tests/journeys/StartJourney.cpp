// The program as a whole: it starts, answers, and survives what phones do to programs.
#include "tests/journeys/Player.h"
#include <QCoreApplication>
#include <QFile>
#include <QImage>
#include <gtest/gtest.h>

// The home screen can be touched, not only seen: Play leads somewhere, and a button leads back from there.
static void expectHome(Player& player, const QString& wayBack = "UIPanel_Merge/home")
{
    player.touch("UI_MainMenu/start");
    player.wait(4);
    player.touch(wayBack);
    player.wait(4);
}

static QStringList faults(Player& player)
{
    QStringList lines;
    const Json state = player.state();
    for (const auto& line : state["faults"].array())
        lines << line.toQString();
    return lines;
}

TEST(Start, LeadsThroughTheFilmToTheFirstBoard)
{
    Player player;
    player.wait(.7);
    player.picture("loading");
    player.wait(1.5);
    // The numbers only name the pictures. Counted in commanded waits, these are taken after 3.2,
    // 7.2, 11.2 and 15.2 seconds, and the board is checked at 17.2.
    for (const double seconds : { 1., 4., 8., 14. }) {
        player.wait(1);
        player.picture(QString("film %1").arg(seconds));
        player.wait(seconds < 14 ? 3 : 1);
    }
    player.wait(1);
    player.picture("start");
    EXPECT_TRUE(player.sees("UIPanel_Merge") && !player.sees("UIPanel_Loading") && !player.sees("UI_MainMenu"));
    EXPECT_EQ(faults(player), QStringList());
    player.quit();
}

TEST(Start, ComesHomeWhateverTheClockSays)
{
    Player player;
    player.wait(3);
    player.kill(); // killed in the film, which is then shown again
    player.start();
    player.wait(3);
    EXPECT_TRUE(player.sees("IntroFilm"));
    player.comeHome();
    expectHome(player);
    // Each clock is set before the start, as the new process begins with it. From 23:59:58 the
    // year turns two seconds later, within the wait of three.
    for (const char* clock : { "2020-01-01T00:00:00Z", "2031-12-31T23:59:58Z", "2026-03-01T10:00:00Z" }) {
        player.kill();
        player.clock = clock;
        player.start();
        player.wait(3);
        expectHome(player);
        player.command("clock 2026-03-02T00:30:00Z 1990-03-02T00:30:00Z");
        player.wait(10);
        expectHome(player);
        EXPECT_EQ(faults(player), QStringList()) << clock;
    }
}

TEST(Start, ComesHomeWithNonsenseInTheTables)
{
    Player player;
    player.comeHome();
    // The version, the end of the key and the stored last version are all 99. The damage differs:
    // a well-formed array with a bare number, text that breaks off, and a number where the others
    // have text.
    const Json document = Json::Object { { "version", 99 }, { "remoteUrl", "" }, { "mergeobjectconfig", "[1e5]" },
        { "loottable", "[:" }, { "currency_chest", 7 }, { "levelandreward", "[[[[" } };
    player.ask("mmSetStringValue", { "net_config_99", document.write() });
    player.ask("mmSetLongValue", { "net_config_lastversion", 99 });
    player.quit();
    // Removed while the program is down, so the counts below cover the second start alone.
    QFile::remove(player.file("reports.log"));
    player.start();
    player.wait(3);
    expectHome(player, "continue"); // no board can open, but "continue" leads back
    QFile reports(player.file("reports.log"));
    ASSERT_TRUE(reports.open(QFile::ReadOnly));
    const QByteArray lines = reports.readAll();
    for (const char* table : { "MergeObjectConfig", "LootTable", "LevelAndReward" })
        EXPECT_EQ(lines.count(table), 1) << table << " in " << lines.toStdString();
    EXPECT_EQ(faults(player).size(), 1) << "only one of them can't be read at all";
}

TEST(Start, TimePassesOnlyOnCommand)
{
    Player player;
    const auto frame = [&] { return player.state()["frame"].toInt(); };
    const auto before = frame();
    EXPECT_EQ(frame(), before);
    player.wait(2);
    // Two commanded seconds make 120 frames, so one second is 60.
    EXPECT_EQ(frame(), before + 120);
}

TEST(Start, FaultyCommandsAreRefusedAndChangeNothing)
{
    Player player;
    const Json before = player.state();
    // Covers unknown words, missing or surplus arguments, names that nothing bears, points off the
    // screen, and times that are negative or no numbers.
    for (const char* line :
        { "", "jump", "touch", "touch nobody", "touch 5", "touch 5 -1", "touch 5 9999", "touch 1 2 3", "wait",
            "wait soon", "wait -1", "wait nan", "wait 1 2", "drag 100 100 nobody", "key", "key Nokey",
            "clock 2026-03-01T10:00:00Z", "clock 2026-03-01T10:00:00Z tomorrow", "ask", "ask mmGetStringValue {}",
            "picture", "picture /nowhere/at/all.png", "state of things", "show UIPanel_Nowhere" })
        EXPECT_NE(player.refused(line), "") << line;
    // The whole state is compared as text, frame number included, so even one frame of progress
    // would show.
    EXPECT_EQ(player.state().write(), before.write());
    player.quit();
}

TEST(Start, EndOfInputIsACleanEnd)
{
    Player player;
    player.hangUp();
}

TEST(Start, EndsByASignalAsByItsWindow)
{
    Player player;
    // Seven seconds keep the total at one digit. The check below compares text, where "10" would
    // come before "6", so a longer wait would need a comparison of numbers.
    player.wait(7);
    player.terminate();
    player.start();
    // Written last of all, so everything was saved.
    EXPECT_GE(player.ask("mmGetLongValue", { "total_online_second", 0 }).toText(), "6");
}

TEST(Start, BeginsAnewWithWhatIsSaved)
{
    Player player;
    player.comeHome();
    player.ask("mmSetIntValue", { "Currency_Coins", 777 });
    player.ask("mmSetIntValue", { "PlayerData_Exp", 20 });
    player.ask("mmSetLongValue", { "total_online_second", 5000 }); // the game that ends mustn't add its own seconds
    player.command("anew");
    EXPECT_FALSE(player.sees("UI_MainMenu"));
    EXPECT_EQ(player.ask("mmGetLongValue", { "total_online_second", 0 }).toText(), "5000");
    player.comeHome();
    const std::string state = player.state().write();
    // The quotes make 777 a whole text in the state, so 7770 wouldn't match.
    EXPECT_NE(state.find("\"777\""), state.npos);
    EXPECT_EQ(faults(player), QStringList());
    player.quit();
}

TEST(Start, ComesWithEachDayAlsoToWhoNeverClosesTheGame)
{
    Player player;
    player.comeHome();
    player.touch("UI_MainMenu/start");
    player.wait(3);
    const auto isOnBoardAfterRest = [&](const char* until) {
        player.command("away");
        player.command(QString("clock %1 %1").arg(until));
        player.wait(1);
        player.command("back");
        player.wait(2); // until the game begins anew
        player.wait(5);
        return player.sees("UIPanel_Merge");
    };
    EXPECT_TRUE(isOnBoardAfterRest("2026-03-01T23:50:00Z"));
    EXPECT_TRUE(isOnBoardAfterRest("2026-03-02T00:05:00Z")) << "the player was away for minutes only";
    // A new date alone isn't enough: the rest from 23:50 to 00:05 keeps the board, while the one
    // from 00:05 to 07:30, over seven hours, leads home.
    EXPECT_FALSE(isOnBoardAfterRest("2026-03-02T07:30:00Z"));
    EXPECT_TRUE(player.sees("UI_MainMenu"));
    EXPECT_EQ(player.state()["faults"].write(), "[]");
    player.quit();
}

TEST(Start, ASecondCopyOnTheSameDataIsRefused)
{
    Player player;
    player.ask("mmSetStringValue", { "name", "Mia" });
    QProcess second;
    // Both processes get the same data folder, which is what the second one must notice.
    second.start(QCoreApplication::applicationDirPath() + "/vantorel", { "--drive", "--data", player.file("") });
    EXPECT_TRUE(second.waitForFinished(Player::patience));
    EXPECT_EQ(second.exitCode(), 1);
    EXPECT_EQ(second.readAllStandardError(), "The game is open already.\n");
    // The first program still answers and has its data, so the refused one took nothing from it.
    EXPECT_EQ(player.ask("mmGetStringValue", { "name", "" }).toText(), "Mia");
}

TEST(Start, WhatWasSavedSurvivesAKill)
{
    Player player;
    int written = 0; // the last value that the program has confirmed
    for (int round = 1; round <= 5; ++round) {
        // Sends 200 rising numbers without waiting for answers, so the kill can fall among writes
        // still under way. As they rise, the one number found afterwards tells how far saving got.
        const int last = written + 200;
        for (int i = written + 1; i <= last; ++i)
            player.send(QString("ask mmSetStringValue [\"count\", \"%1\"]").arg(i));
        // Reads 20 more answers each round, at most 100 of the 200. If round 2 begins at 57, it
        // sends 58 to 257 and confirms up to 97, so anything from 97 to 257 may be found.
        for (const int enough = written + 20 * round; written < enough; ++written)
            ASSERT_TRUE(player.answer().isObject());
        player.kill();
        player.start();
        const int found = player.ask("mmGetStringValue", { "count", "" }).toQString().toInt();
        EXPECT_GE(found, written);
        EXPECT_LE(found, last);
        EXPECT_EQ(player.state()["faults"].array().size(), 0);
        // More may have been saved than was confirmed, so the next round counts on from what was
        // found.
        written = found;
    }
}

TEST(Start, ADamagedStoreCostsOneLogLine)
{
    Player player;
    player.ask("mmSetStringValue", { "name", "Mia" });
    player.quit();
    QFile store(player.file("store.sqlite"));
    ASSERT_TRUE(store.open(QFile::ReadWrite));
    // ReadWrite doesn't truncate, so this overwrites the start of the file, where SQLite keeps its
    // header, and leaves any bytes after it.
    store.write(QByteArray(5000, 'x'));
    store.close();
    player.start();
    EXPECT_EQ(player.state()["faults"].array().size(), 1);
    player.ask("mmSetStringValue", { "name", "Ben" });
    // The store must be usable again after the damage: the new name outlives a kill, and the next
    // start reports no fault.
    player.kill();
    player.start();
    EXPECT_EQ(player.ask("mmGetStringValue", { "name", "" }).toText(), "Ben");
    EXPECT_EQ(player.state()["faults"].array().size(), 0);
}
