#include "app/start/GameTables.h"
#include "engine/run/Random.h"
#include "game/items/CurrencyChest.h"
#include "game/items/LootTable.h"
#include "game/items/MergeItemChain.h"
#include "game/items/MergeItemDefinition.h"
#include "game/items/RandomBagConfig.h"
#include "game/items/RandomItemPondConfig.h"
#include "game/items/RewardText.h"
#include "sdk/core/saving/SaveUtils.h"
#include "tests/support/SavedGame.h"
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
    EXPECT_EQ(blender.CanSpawnCountByOneCharge, 30);
    EXPECT_EQ(blender.TotalChargeCount, 5);
    EXPECT_EQ(blender.ChargeLoopCDSecond, 60);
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
    EXPECT_EQ(parcel.taskBoxPondDict.lowerBound(11).value(), "Loot_Drawer_7");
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
    EXPECT_FALSE(item("Blender_1").IsCanUseSplitUpAndUniversal()); // its chain ends with a producer
}

// Whatever the tables name must exist, or a player meets a hole.
TEST_F(ItemsTest, EveryPoolOfEveryItemGivesSomething)
{
    EXPECT_GE(MergeItemDefinition::All().size(), 600); // items are never removed from the tables
    for (const auto* one : MergeItemDefinition::All())
        for (const QString& pond : { one->PondId, one->ModelSwitchPondID1, one->ModelSwitchPondID2 })
            if (one->CategoryType != MergeItemDefinition::bag && !pond.isEmpty()) {
                const auto drawn = MergeRewardItemPool::GetRandomRewardItemFromPool(pond);
                EXPECT_TRUE(MergeItemDefinition::Find(drawn.name) || drawn.IsCurrency()) << pond.toStdString();
            }
    for (const auto* one : MergeItemDefinition::All())
        if (one->BubbleEqul > 0) {
            const auto* floating = MergeItemDefinition::Find(one->MergeOutputPrefab);
            EXPECT_TRUE(MergeItemDefinition::Find(floating->BubbleDieOutputPrefab))
                << floating->PrefabName.toStdString();
        }
    const auto* bag = RandomBagConfig::Find(item("Desserts_5").ShopRandomBagID);
    ASSERT_TRUE(bag);
    EXPECT_TRUE(RandomItemPondConfig::Find(bag->RandomReward1)->GetRandomRewardItem().name.startsWith("Desserts_"));
    EXPECT_EQ(logged, QStringList());
}

TEST_F(ItemsTest, ItemsTellWhatTheyAreCalled)
{
    EXPECT_EQ(item("Blender_4").GetTranslatedItemName(), "Little Blender");
    EXPECT_TRUE(item("Blender_4").GetTranslatedItemDesc().startsWith("Tap it for fresh treats."));
    // The text doesn't speak of merging, since the teapot is alone in its chain.
    EXPECT_EQ(item("GemsTeapot").GetTranslatedItemDesc(), "It pours beautifully.");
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

// Tables as a server may send them.
struct SentItemsTest : SavedGameTest {
    void load(const QString& tables)
    {
        Quelto::SaveUtils::SetLong("net_config_lastversion", 99);
        Quelto::SaveUtils::SetString("net_config_99", R"({"version": 99, "remoteUrl": "", )" + tables + "}");
        Quelto::ConfigService::Initialize(true);
        loop().startSteps(nullptr, LoadAllConfig);
        run(.5);
    }
};

TEST_F(SentItemsTest, ADamagedTableLeavesTheOthersAlone)
{
    load(R"("MergeObjectConfig": "[1e5]", "RandomBag": [{"ID": 1}, {"ID": "x"}, {"ID": 1}, {"ID": 2}], "LootTable": [
        {"Loot_Table_Name": "Loot_A", "Item_1": "Loot_B", "Chance_1": 1},
        {"Loot_Table_Name": "Loot_A", "Item_1": "wrong", "Chance_1": 1},
        {"Loot_Table_Name": "Loot_B", "Item_1": "Cake", "Chance_1": "5", "Item_2": "", "Chance_2": 9, "Item_3": "Pie"},
        {"Loot_Table_Name": "Loot_Circle", "Item_1": "Loot_Circle", "Chance_1": 1}])");
    EXPECT_EQ(logged.filter("MergeObjectConfig").size(), 1);
    EXPECT_EQ(reports().count("[LootTable] there are two of Loot_A"), 1);
    EXPECT_EQ(reports().count("[RandomBag] there are two of 1"), 1);
    EXPECT_TRUE(RandomBagConfig::Find(2));
    const std::pair<const char*, const char*> draws[]
        = { { "Loot_A", "Cake" }, { "Loot_Circle", "" }, { "Loot_None", "" }, { "", "" }, { "Pie", "Pie" } };
    for (const auto& [pool, name] : draws)
        EXPECT_EQ(MergeRewardItemPool::GetRandomRewardItemFromPool(pool).name, name) << pool;
}

TEST_F(SentItemsTest, TheKindOfItemDecidesHowItsRowIsRead)
{
    load(R"("prod_segment": {"default": {"MergeObjectConfig": [{"target": "LoopCD", "add": 1, "mul": 0.5},
            {"target": "LoopCD", "add": 0, "mul": "half"}]}}, "MergeObjectConfig": [
        {"PrefabName": "Oven", "Categories": "container", "LoopCD": "100", "CreateCount": "3;5"},
        {"PrefabName": "Oven", "Categories": "simple"},
        {"PrefabName": "Cake", "LoopCD": "100", "Can Move": "X", "Key - Chain": "Cakes", "Level": 19,
            "FixdSpawn": "coins,1;Pie,2;"},
        {"PrefabName": "Hen", "Categories": "6", "CreateCount": 4, "Key - Chain": "Cakes", "Level": 18},
        {"PrefabName": "RewardCakeChest", "Categories": "finiteContainer", "Pond": "Loot_None"}])");
    const auto &oven = *MergeItemDefinition::Find("Oven"), &cake = *MergeItemDefinition::Find("Cake"),
               &hen = *MergeItemDefinition::Find("Hen");
    EXPECT_EQ(oven.ChargeLoopCDSecond, 51); // (100 + 1) / 2, rounded up
    EXPECT_EQ(oven.CanSpawnCountByOneCharge, 0);
    EXPECT_EQ(cake.ChargeLoopCDSecond, 100);
    EXPECT_FALSE(cake.CanMove);
    EXPECT_EQ(cake.fixedSpawnList, Rewards({ { "coins", 1 }, { "Pie", 2 } }));
    EXPECT_EQ(logged.filter("data error！coins,1;Pie,2;").size(), 1);
    EXPECT_EQ(hen.CanSpawnCountByOneCharge_Auto, 4);
    EXPECT_EQ(hen.ChainObj->Items(), QList({ &hen })); // a chain has 18 places: level 19 finds none
    // The cake's row names no category.
    EXPECT_EQ(MergeItemDefinition::OfCategory(MergeItemDefinition::simple).size(), 0);
    EXPECT_EQ(MergeItemDefinition::Find("RewardCakeChest")->GetTranslatedItemName(), "Chest of ???");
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
    EXPECT_EQ(pool.GetRandomRewardItem().name, "never"); // a single entry comes even with weight 0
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
