#include "game/mainline/orders/MainlineDynamicRewardManager.h"
#include "tests/support/Mainline.h"

struct DynamicRewardTest : MainlineTest {
    DynamicRewardTest() // only one order is open: 1_3, which wants Candy_3
    {
        emptyBoard();
        line().SetSaveDataFromFirestore(
            Json::Object { { "level", 1 }, { "finalTask", "1_final" }, { "idList", R"(["1_3"])" } });
    }
    static MainlineDynamicRewardManager& rewards() { return MainlineDynamicRewardManager::Instance(); }
};

TEST_F(DynamicRewardTest, ASlotKeepsWhatTheOrdersLackedThen)
{
    EXPECT_EQ(rewards().TryGetDynamicRewardName("signin", -1, 2), (MergeRewardItem { "Candy_3", 2 }));
    EXPECT_EQ(rewards().TryGetDynamicRewardName("low", 0, 1).name, "Candy_1");
    EXPECT_EQ(rewards().TryGetDynamicRewardName("high", 99, 1).name, "Candy_9");
    for (int x : { 1, 2 })
        put({ x, 1 }, "Candy_3"); // now the order lacks nothing
    const MergeRewardItem energy { "energy", 10 };
    EXPECT_EQ(rewards().TryGetDynamicRewardName("late", 2, 50), energy);
    emptyBoard();
    restartGame();
    EXPECT_EQ(rewards().TryGetDynamicRewardName("late", 2, 50), energy);
    EXPECT_EQ(rewards().TryGetDynamicRewardName("signin", 4, 5), (MergeRewardItem { "Candy_3", 5 }));
    EXPECT_EQ(rewards().TryGetDynamicRewardName("", 4, 5), energy);
}

TEST_F(DynamicRewardTest, OwnersClearTheirSlots)
{
    rewards().TryRemoveByStartWithName(""); // clears what the month's pass and the season have chosen
    for (const char* id : { "dailytask_day_a", "dailytask_day_b", "dailytask_week_a", "signin" })
        rewards().TryGetDynamicRewardName(id, 1, 1);
    rewards().TryRemoveByStartWithName("dailytask_day");
    rewards().TryRemoveDynamicRewardName("signin");
    const auto copy = rewards().GetSaveDataToFirestore();
    EXPECT_EQ(copy["namedict"], Json(R"({"dailytask_week_a":"Candy_1"})"));
    rewards().TryRemoveByStartWithName("");
    rewards().SetSaveDataFromFirestore(Json::Object { { "namedict", "{" } });
    rewards().SetSaveDataFromFirestore(copy);
    EXPECT_EQ(rewards().GetSaveDataToFirestore(), copy);
}
