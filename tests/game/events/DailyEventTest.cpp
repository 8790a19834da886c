#include "game/events/daily/DailyActiveSystem.h"
#include "game/events/daily/DailyDefinition.h"
#include "tests/game/mainline/Mainline.h"

using L = MergeLevelType;

struct DailyEventTest : MainlineTest {
    DailyEventTest() { reach(5); }
    static DailyActiveSystem& day() { return DailyActiveSystem::Instance(); }
    void reach(int level) // of the main line
    {
        line().SetSaveDataFromFirestore(Json::Object { { "level", level } });
        restartGame();
    }
};

TEST_F(DailyEventTest, ANewBoardComesWithEachDay)
{
    EXPECT_EQ(day().Daily_Type(), L::daily1);
    EXPECT_TRUE(day().GetNoComplete());
    EXPECT_EQ(day().ItemRewardList().size(), 5);
    passSeconds(86400);
    restartGame();
    EXPECT_EQ(day().Daily_Type(), L::daily2);
}
