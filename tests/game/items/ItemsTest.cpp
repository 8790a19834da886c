#include "app/start/GameTables.h"
#include "engine/Random.h"
#include "game/items/CurrencyChest.h"
#include "game/items/LootTable.h"
#include "game/items/MergeItemChain.h"
#include "game/items/MergeItemDefinition.h"
#include "game/items/RandomBagConfig.h"
#include "game/items/RandomItemPondConfig.h"
#include "game/items/RewardText.h"
#include "tests/support/Tables.h"

struct ItemsTest : TablesTest {
    ItemsTest()
    {
        loop().startSteps(nullptr, LoadAllConfig);
        run(.5);
    }
    static const MergeItemDefinition& item(const QString& key) { return *MergeItemDefinition::Find(key); }
};

TEST_F(ItemsTest, AProducerIsReadWithAllItDraws)
{
    const auto& blender = item("Blender_4");
    EXPECT_EQ(blender.CategoryType, MergeItemDefinition::container);
    EXPECT_TRUE(blender.NeedEnergy && blender.CanMerge && blender.NeedShowChargeIcon);
    EXPECT_EQ(blender.CanSpawnCountByOneCharge, 20);
    EXPECT_EQ(blender.TotalChargeCount, 5);
    EXPECT_EQ(blender.ChargeLoopCDSecond, 600);
    const auto* pool = LootTable::Find(blender.PondId);
    ASSERT_TRUE(pool);
    EXPECT_EQ(pool->rewardItemsList()[1].rewardItem.name, "Desserts_2");
    EXPECT_EQ(pool->rewardItemsList()[1].weight, 55);
}

TEST_F(ItemsTest, KindsWithTwoWaysOfWorkingHaveTwoNumbers)
{
    const auto &genie = item("LampGenie_1"), &clock = item("MoonClock_1"), &parcel = item("OrderParcel_1");
    EXPECT_EQ(genie.CanSpawnCountByOneCharge, 8);
    EXPECT_EQ(genie.CanSpawnCountByOneCharge_Auto, 2);
    EXPECT_EQ(genie.ChargeLoopCDSecond_Auto, 3600);
    EXPECT_EQ(clock.ModelSwitchSpawnCount2, 12);
    EXPECT_EQ(clock.ModelSwitchPondID2, "Loot_MoonClock_1_b");
    EXPECT_EQ(clock.ModelSwitchCDTime, 3600);
    EXPECT_EQ(parcel.taskBoxPondDict[999], "Loot_Cupboard_7");
}

TEST_F(ItemsTest, AChainLeadsFromEachItemToTheNext)
{
    const auto* step = &item("Desserts_1");
    EXPECT_FALSE(MergeItemChain::GetBeforeChainItem(step));
    for (int level = 1; step; step = MergeItemChain::GetAfterChainItem(step), ++level) {
        EXPECT_EQ(step->ChainPosition, level);
        EXPECT_EQ(step->ChainObj->At(level), step);
        if (const auto* next = MergeItemChain::GetAfterChainItem(step))
            EXPECT_EQ(step->MergeOutputPrefab, next->PrefabName);
        else
            EXPECT_TRUE(step->IsMaxLevel());
    }
    EXPECT_TRUE(item("Desserts_1").IsCanUseSplitUpAndUniversal());
    EXPECT_FALSE(item("Blender_1").IsCanUseSplitUpAndUniversal()); // it ends as a producer
}

// Whatever the tables name must exist, or a player meets a hole.
TEST_F(ItemsTest, EveryPoolOfEveryItemGivesSomething)
{
    EXPECT_EQ(MergeItemDefinition::All().size(), 600);
    for (const auto* one : MergeItemDefinition::All())
        for (const QString& pond : { one->PondId, one->ModelSwitchPondID1, one->ModelSwitchPondID2 })
            if (one->CategoryType != MergeItemDefinition::bag && !pond.isEmpty()) {
                const auto drawn = MergeRewardItemPool::GetRandomRewardItemFromPool(pond);
                EXPECT_TRUE(MergeItemDefinition::Find(drawn.name) || drawn.IsCurrency()) << pond.toStdString();
            }
    const auto* bag = RandomBagConfig::Find(item("Desserts_5").ShopRandomBagID);
    ASSERT_TRUE(bag);
    EXPECT_EQ(RandomItemPondConfig::Find(bag->RandomReward1)->GetRandomRewardItem().name, "Desserts_5");
    EXPECT_EQ(logged, QStringList());
}

TEST_F(ItemsTest, ItemsTellWhatTheyAreCalled)
{
    EXPECT_EQ(item("Blender_4").GetTranslatedItemName(), "Little Blender");
    EXPECT_TRUE(item("Blender_4").GetTranslatedItemDesc().startsWith("Tap it for fresh treats."));
    EXPECT_EQ(item("Candy_Boxed").GetTranslatedItemName(), "Boxed " + item("Candy_1").GetTranslatedChainName());
    for (const auto* one : MergeItemDefinition::All())
        for (const QString& text :
            { one->GetTranslatedItemName(), one->GetTranslatedItemDesc(), one->GetTranslatedChainName() })
            EXPECT_FALSE(text.isEmpty() || text.contains("Obj/") || text.contains("???") || text.contains("{"))
                << one->PrefabName.toStdString() << ": " << text.toStdString();
}

TEST_F(ItemsTest, ABagTellsHowMuchItMayHold)
{
    EXPECT_EQ(RewardText::GetBagDefinitionsWithRange("energy,Purse_Energy;gems,NoSuchPurse;Coins_2,2;Coins_3,x;odd"),
        QList<RewardText::Range>({ { "energy", 10, 40 }, { "Coins_2", 2, 2 }, { "Coins_3", 1, 1 } }));
}

TEST(RewardTextTest, ReadsOneReward)
{
    const std::pair<const char*, std::optional<MergeRewardItem>> cases[] = {
        { "coins,100", { { "coins", 100 } } },
        { " coins, -5 ", { { " coins", -5 } } },
        { "coins", {} },
        { ",5", {} },
        { "coins,", {} },
        { "coins,1,2", {} },
        { "coins,1.5", {} },
        { "coins,2147483648", {} },
    };
    for (const auto& [text, reward] : cases)
        EXPECT_EQ(RewardText::TryParseMergeRewardItem(text), reward) << text;
}

TEST(PoolTest, WeightsDecide)
{
    chance().seed(1);
    MergeRewardItemPool pool("test");
    EXPECT_FALSE(pool.GetRandomRewardItem().IsValidReward());
    pool.TryAddMergeRewardItem({ { "never", 1 }, 0 });
    EXPECT_EQ(pool.GetRandomRewardItem().name, "never"); // the only one comes all the same
    pool.TryAddMergeRewardItem({ { "rare", 1 }, 1 });
    pool.TryAddMergeRewardItem({ { "usual", 1 }, 3 });
    QHash<QString, int> drawn;
    for (int i = 0; i < 4000; ++i)
        ++drawn[pool.GetRandomRewardItem().name];
    EXPECT_EQ(drawn["never"], 0);
    EXPECT_NEAR(drawn["rare"], 1000, 150);
    const auto notUsual = [](const MergeRewardItem& reward) { return reward.name != "usual"; };
    EXPECT_EQ(pool.GetRandomRewardItem(notUsual).name, "rare");
}

TEST(RewardTest, NamesDecideWhatItIs)
{
    EXPECT_TRUE(MergeRewardItem({ "GEMS", 1 }).IsRewardGems());
    EXPECT_EQ(MergeRewardItem({ "Coins", 1 }).ShowRewardPrefabName(), "Icon_Reward_Coins");
    EXPECT_FALSE(MergeRewardItem({ "coins", 1 }).IsRewardPrefab());
    EXPECT_TRUE(MergeRewardItem({ "needle", 1 }).IsRewardPrefab());
    EXPECT_TRUE(MergeRewardItem().IsRewardPrefab());
    EXPECT_FALSE(MergeRewardItem({ "season", 1 }).IsCollectCardItem());
    EXPECT_FALSE(MergeRewardItem({ "coins", 0 }).IsValidReward());
}
