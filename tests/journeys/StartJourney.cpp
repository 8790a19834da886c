// The program as a whole: it starts, answers, and survives what phones do to programs.
#include "tests/journeys/Player.h"
#include <QCoreApplication>
#include <QFile>
#include <QImage>
#include <gtest/gtest.h>

static const Json* seen(const Json& state, std::string_view path)
{
    for (const auto& item : state["items"].array())
        if (item["path"].toText() == path)
            return &item;
    return nullptr;
}

TEST(Start, ShowsTheFirstScreen)
{
    Player player;
    player.wait(1);
    const Json state = player.state();
    EXPECT_TRUE(seen(state, "UIPanel_WidgetSheet")) << state.write(2);
    EXPECT_EQ(state["faults"].array().size(), 0) << state["faults"].write(2);
    player.picture("start");
    player.quit();
}

TEST(Start, TimePassesOnlyOnCommand)
{
    Player player;
    const auto frame = [&] { return player.state()["frame"].toInt(); };
    const auto before = frame();
    EXPECT_EQ(frame(), before);
    player.wait(2);
    EXPECT_EQ(frame(), before + 120);
}

TEST(Start, FaultyCommandsAreRefusedAndChangeNothing)
{
    Player player;
    const Json before = player.state();
    for (const char* line : { "", "jump", "touch", "touch nobody", "touch 5", "touch 5 -1", "touch 5 9999",
             "touch 1 2 3", "wait", "wait soon", "wait -1", "wait nan", "wait 1 2", "drag 100 100 nobody", "key",
             "key Nokey", "clock 2026-03-01T10:00:00Z", "clock 2026-03-01T10:00:00Z tomorrow", "ask",
             "ask mmGetStringValue {}", "picture", "picture /nowhere/at/all.png", "state of things" })
        EXPECT_NE(player.refused(line), "") << line;
    EXPECT_EQ(player.state().write(), before.write());
    player.quit();
}

TEST(Start, EndOfInputIsACleanEnd)
{
    Player player;
    player.hangUp();
}

TEST(Start, ASecondCopyOnTheSameDataIsRefused)
{
    Player player;
    player.ask("mmSetStringValue", { "name", "Mia" });
    QProcess second;
    second.start(QCoreApplication::applicationDirPath() + "/vantorel", { "--drive", "--data", player.file("") });
    EXPECT_TRUE(second.waitForFinished(Player::patience));
    EXPECT_EQ(second.exitCode(), 1);
    EXPECT_EQ(second.readAllStandardError(), "The game is open already.\n");
    EXPECT_EQ(player.ask("mmGetStringValue", { "name", "" }).toText(), "Mia");
}

TEST(Start, WhatWasSavedSurvivesAKill)
{
    Player player;
    int written = 0; // as far as the program has confirmed it
    for (int round = 1; round <= 5; ++round) {
        const int last = written + 200;
        for (int i = written + 1; i <= last; ++i)
            player.send(QString("ask mmSetStringValue [\"count\", \"%1\"]").arg(i));
        for (const int enough = written + 20 * round; written < enough; ++written)
            ASSERT_TRUE(player.answer().isObject());
        player.kill();
        player.start();
        const int found = player.ask("mmGetStringValue", { "count", "" }).toQString().toInt();
        EXPECT_GE(found, written);
        EXPECT_LE(found, last);
        EXPECT_EQ(player.state()["faults"].array().size(), 0);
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
    store.write(QByteArray(5000, 'x'));
    store.close();
    player.start();
    EXPECT_EQ(player.state()["faults"].array().size(), 1);
    player.ask("mmSetStringValue", { "name", "Ben" });
    player.kill();
    player.start();
    EXPECT_EQ(player.ask("mmGetStringValue", { "name", "" }).toText(), "Ben");
    EXPECT_EQ(player.state()["faults"].array().size(), 0);
}
