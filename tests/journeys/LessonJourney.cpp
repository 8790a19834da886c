// The first lesson, by a player whose phone ends the program at every step of it.
#include "tests/journeys/Player.h"
#include <gtest/gtest.h>

static Json asked(Player& player) // once the lesson points at something
{
    for (int tries = 0; tries < 40; ++tries) {
        const Json lesson = player.command("lesson");
        if (lesson.find("touch") || (tries > 10 && !lesson["runs"].toBool()))
            return lesson;
        if (player.sees("IntroFilm"))
            player.touch("IntroFilm");
        else if (player.sees("UI_MainMenu/start") && !player.sees("UIPanel_Loading") && !player.sees("curtain"))
            player.touch("UI_MainMenu/start");
        player.wait(.5);
    }
    return {};
}

static std::string place(const Json& point)
{
    return std::to_string(point[0].toInt()) + ' ' + std::to_string(point[1].toInt()) + ' ';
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
        player.wait(1);
        player.command(
            QString::fromStdString(again.find("goal") ? "drag " + place(again["touch"]) + place(again["goal"])
                                                      : "touch " + place(again["touch"])));
        player.wait(.5);
    }
    EXPECT_EQ(said.size(), 8) << qPrintable(said.join(' '));
    EXPECT_EQ(player.ask("mmGetBoolValue", { "Tutorial_YurnGuide", false }).toText(), "true");
    EXPECT_TRUE(player.state()["faults"].array().empty());
}
