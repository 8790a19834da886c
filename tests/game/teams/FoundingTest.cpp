#include "game/teams/TeamDoor.h"
#include "game/teams/join/LeagueUnJoin_create.h"
#include <gtest/gtest.h>

TEST(Founding, TakesNamesThatFitOnTheSign)
{
    const QString tooShortOrLong = "Obj/Team/CreatlengthTip", hasSigns = "Obj/Team/CreatLimitTip";
    const std::pair<QString, QString> cases[] { { "", tooShortOrLong }, { "ab", tooShortOrLong }, { "abc", "" },
        { "Early7Birds", "" }, { "FifteenLetters1", "" }, { "SixteenLetters12", tooShortOrLong },
        { "Early Birds", hasSigns }, { "early_birds", hasSigns }, { "Vögel", hasSigns }, { "birds\n", hasSigns } };
    for (const auto& [name, why] : cases)
        EXPECT_EQ(QString(LeagueUnJoin_create::WhyNot(name)), why) << name.toStdString();
}

TEST(Founding, CountsLevelsInTens)
{
    const int own = 25;
    int level = 0;
    for (const int next : { 10, 20, 25, 25 })
        EXPECT_EQ(level = TeamDoor::HigherLevel(level, own), next);
    for (const int next : { 20, 10, 0, 0 })
        EXPECT_EQ(level = TeamDoor::LowerLevel(level), next);
    EXPECT_EQ(TeamDoor::LowerLevel(27), 20);
    EXPECT_EQ(TeamDoor::HigherLevel(0, 8), 8);
}
