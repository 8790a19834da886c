#include "game/seasons/pass/BattlePassAsset.h"
#include "tests/support/Game.h"

struct MonthLookTest : GameTest {};

TEST_F(MonthLookTest, EveryMonthHasAllPicturesThatItNames)
{
    for (int month = 1; month <= 12; ++month) {
        const auto* own = BattlePassAsset::Find(month);
        ASSERT_TRUE(own);
        EXPECT_EQ(own->Month, month);
        const auto& look = own->look;
        for (const QString& picture : QStringList { look.place, look.woods, look.falls, "BP_End_" + own->ActiveName }
                + look.pets + look.fair + look.things)
            EXPECT_FALSE(catalogue().picture(picture).picture.isEmpty()) << month << ": " << picture.toStdString();
        EXPECT_TRUE(look.fair.size() == 4 && look.things.size() == 4 && look.pets.size() == 2) << month;
    }
    EXPECT_EQ(logged, QStringList()); // no look names a part that looks don't have
}
