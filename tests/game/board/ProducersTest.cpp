#include "base/TimeManager.h"
#include "game/board/model/ProducerDraw.h"
#include "tests/support/Boards.h"

struct ProducersTest : BoardTest {
    ProducersTest()
    {
        emptyBoard();
        passSeconds(0); // from now on the clocks stand
        oven.PrefabName = "Oven";
        oven.CategoryType = MergeItemDefinition::container;
        oven.CanSpawnCountByOneCharge = 2;
        oven.TotalChargeCount = 2;
        oven.ChargeLoopCDSecond = 3600;
        oven.FinishChargeCost = 10;
    }
    ~ProducersTest() override { emptyBoard(); }

    MergeItemPtr empty() // an oven that has given all it had
    {
        const auto item = std::make_shared<MergeItemData>(oven);
        board().ChangeItemData({ 4, 4 }, item);
        while (item->CanSpawnItem())
            item->SpawnOneItem();
        return item;
    }
    static qint64 secondsLeft(const MergeItemPtr& item)
    {
        const auto coolDown = item->GetCoolDown();
        return coolDown ? TimeManager::UtcNow().secsTo(coolDown->end) : 0;
    }

    MergeItemDefinition oven;
};

TEST_F(ProducersTest, ItRefillsWhileNobodyPlays)
{
    const auto item = empty();
    EXPECT_TRUE(item->IsInCD());
    EXPECT_EQ(secondsLeft(item), 3600);
    passSeconds(3599);
    item->Tick();
    EXPECT_FALSE(item->CanSpawnItem());
    passSeconds(1);
    item->Tick();
    EXPECT_EQ(item->LeftSpawnCount(), 2);
    passSeconds(1e6);
    item->Tick();
    EXPECT_EQ(item->LeftSpawnCount(), 4); // no more than the oven can hold
}

TEST_F(ProducersTest, ClearingTheRestCostsItsShare)
{
    const std::pair<double, int> cases[] = { { 0, 10 }, { 1800, 5 }, { 3599, 1 }, { 3599.5, 0 }, { -86400, 10 } };
    for (const auto& [passed, cost] : cases) {
        const auto item = empty();
        passSeconds(passed);
        EXPECT_EQ(item->GetClearCDCost(), cost) << passed;
        if (passed < 0) { // the device's clock was set back
            item->Tick();
            EXPECT_EQ(secondsLeft(item), 3600);
        }
        item->ClearCD();
        EXPECT_TRUE(item->CanSpawnItem());
    }
}

TEST_F(ProducersTest, InAGoldenHourNothingIsUsedUp)
{
    MergeItemDefinition definition = *MergeItemDefinition::Find("GoldenHour_1");
    definition.DieCreatePrefab = "Coins_1";
    for (const bool isStored : { false, true }) {
        emptyBoard();
        const auto item = empty();
        const auto hour = std::make_shared<MergeItemData>(definition);
        board().ChangeItemData({ 1, 1 }, hour);
        EXPECT_FALSE(item->CanSpawnItem()); // the golden hour hasn't begun
        hour->StartUpBuff();
        if (isStored)
            BoardRules::ToStore(hour);
        EXPECT_FALSE(item->IsInCD());
        item->SpawnOneItem();
        EXPECT_TRUE(item->CanSpawnItem());
        passSeconds(hour->Definition.BuffSeconds);
        EXPECT_FALSE(item->CanSpawnItem());
        BoardRules::Tick();
        EXPECT_FALSE(board().Items().contains(hour) || board().storePackList.contains(hour));
        EXPECT_TRUE((isStored ? board().storePackList : board().Items()).find("Coins_1"));
    }
}

TEST_F(ProducersTest, WhatGivesSomethingWhenTappedShowsIt)
{
    for (const auto* one : MergeItemDefinition::All()) {
        MergeItemData item(*one); // as if fed, woken and opened
        item.canSwallow = false;
        item.charge = { 0, 1 };
        item.boxOpenDelayStart = true;
        const std::string name = one->PrefabName.toStdString();
        EXPECT_EQ(item.CanSpawnItem(), one->NeedShowChargeIcon || one->NeedShowParticle) << name;
        EXPECT_EQ(one->NeedEnergy, one->NeedShowChargeIcon) << name; // the game's texts call this icon a bolt
        EXPECT_FALSE(one->NeedShowChargeIcon && one->NeedShowParticle) << name;
    }
}

TEST_F(ProducersTest, WhatCameWhileNobodyPlayedIsThereBesideABooster)
{
    const auto item = empty();
    const auto booster = put({ 5, 5 }, "Booster_1");
    booster->StartUpBooster();
    item->Tick();
    passSeconds(2 * 3600);
    item->Tick();
    EXPECT_EQ(item->charge.totalChargedCount, 2);
}

// Golden hours, boosters and bubbles go by the server's clock: who turns the phone's gains and loses nothing.
TEST_F(ProducersTest, WhatIsForATimeLastsThatLongWhateverThePhonesClockSays)
{
    const auto bubble = [] { // from a merge
        for (int i = 0; board().bubbleDataList.isEmpty() && i < 1000; ++i) {
            put({ 2, 6 }, "Candy_5");
            BoardRules::Drop(put({ 1, 6 }, "Candy_5"), { 2, 6 });
        }
        return board().bubbleDataList.items().value(0);
    };
    const auto serverPasses = [](int seconds) { clocks().server.set(clocks().server.now() + seconds * 1000ll); };
    for (const int turned : { -86400, 86400 }) {
        emptyBoard();
        const auto item = empty();
        const auto hour = put({ 1, 1 }, "GoldenHour_1"), booster = put({ 5, 5 }, "Booster_1");
        const auto ended = [&] { return QList { hour->IsWornOut(), booster->IsWornOut() }; };
        hour->StartUpBuff();
        booster->StartUpBooster();
        const auto fresh = bubble();
        ASSERT_TRUE(fresh);
        clocks().device.set(clocks().device.now() + turned * 1000ll);

        EXPECT_EQ(ended(), QList({ false, false })) << turned;
        EXPECT_FALSE(item->IsInCD());
        EXPECT_FALSE(fresh->IsWornOut());
        serverPasses(fresh->Definition.DieTime - 1);
        EXPECT_FALSE(fresh->IsWornOut());
        serverPasses(1);
        EXPECT_TRUE(fresh->IsWornOut());
        fresh->ResetBubbleEndTime();
        EXPECT_FALSE(fresh->IsWornOut());
        serverPasses(std::max(hour->Definition.BuffSeconds, booster->Definition.SpeedUpSenconds));
        EXPECT_EQ(ended(), QList({ true, true })) << turned;
        EXPECT_TRUE(item->IsInCD());
        BoardRules::Tick();
        EXPECT_TRUE(board().bubbleDataList.isEmpty());
    }
}

TEST_F(ProducersTest, ABoosterHelpsAsMuchWithThePhonesClockTurned)
{
    for (const int turned : { -86400, 86400 }) {
        passSeconds(0);
        clocks().server.set(clocks().device.now() - turned * 1000ll);
        emptyBoard();
        const auto item = empty();
        put({ 5, 5 }, "Booster_1")->StartUpBooster();
        item->Tick(); // the oven notices the booster
        item->Tick();
        EXPECT_NEAR(secondsLeft(item), 1800, 1) << turned;
        clocks().device.set(clocks().device.now() + 100'000);
        clocks().server.set(clocks().server.now() + 100'000);
        item->Tick();
        EXPECT_NEAR(secondsLeft(item), 1800 - 150, 1) << turned; // 100 seconds count for 150
    }
}

TEST_F(ProducersTest, ABoosterShortensOnlyTheCoolDownItStandsBeside)
{
    const auto item = empty();
    const auto booster = put({ 5, 5 }, "Booster_1");
    booster->StartUpBooster();
    item->Tick(); // the oven notices the booster
    passSeconds(2);
    item->Tick();
    EXPECT_NEAR(secondsLeft(item), (3600 - 2 - 1) / 2, 1);
    board().ChangeItemData({ 5, 5 }, nullptr);
    item->Tick();
    item->Tick();
    EXPECT_NEAR(secondsLeft(item), 3600 - 2 - 1, 2); // without the booster, the whole cool-down is back

    board().ChangeItemData({ 5, 5 }, booster);
    item->Tick();
    item->Tick();
    item->ClearCD();
    board().ChangeItemData({ 5, 5 }, nullptr);
    item->Tick();
    while (item->CanSpawnItem())
        item->SpawnOneItem();
    item->Tick();
    EXPECT_LE(secondsLeft(item), 3600); // the booster that has gone doesn't double the next cool-down
}

// A producer that works by itself begins the next cool-down in the moment in which the one before ends.
TEST_F(ProducersTest, ABoosterThatHasGoneProlongsNoLaterCoolDown)
{
    oven.CategoryType = MergeItemDefinition::produced;
    oven.autoSpawnPrefab = "Candy_1";
    oven.CanSpawnCountByOneCharge_Auto = oven.TotalChargeCount_Auto = 1;
    oven.ChargeLoopCDSecond_Auto = 3600;
    const auto item = std::make_shared<MergeItemData>(oven);
    board().ChangeItemData({ 4, 4 }, item);
    const auto booster = put({ 5, 5 }, "Booster_1");
    booster->StartUpBooster();
    for (int i = 0; i < 3; ++i) // the oven gives one candy, notices the booster and waits half as long
        BoardRules::Tick();
    passSeconds(1799);
    BoardRules::Tick();
    EXPECT_EQ(board().Items().size(), 4);
    EXPECT_EQ(secondsLeft(item), 3600);
    board().ChangeItemData({ 5, 5 }, nullptr);
    for (int i = 0; i < 2; ++i) {
        BoardRules::Tick();
        EXPECT_LE(secondsLeft(item), 3600);
    }
}

TEST_F(ProducersTest, AHungryOneGivesWhenItHasEaten)
{
    const auto hippo = put({ 4, 4 }, "HungryHippo_1");
    EXPECT_FALSE(hippo->CanSpawnItem());
    EXPECT_FALSE(hippo->SwallowMergeItem("MagicWand"));
    for (const auto& [food, count] : hippo->curSwallowItemDic.toStdMap())
        for (int i = 0; i < count; ++i)
            EXPECT_TRUE(hippo->SwallowMergeItem(food));
    EXPECT_TRUE(hippo->CanSpawnItem());
    while (hippo->CanSpawnItem())
        hippo->SpawnOneItem();
    EXPECT_TRUE(hippo->canSwallow);
    EXPECT_FALSE(hippo->curSwallowItemDic.isEmpty());
}

TEST_F(ProducersTest, PacksOfCardsComeOnlyInTheirSeason)
{
    TestSeason season;
    season.runs = false;
    const auto blender = put({ 4, 4 }, "Blender_10");
    const auto packs = [&] {
        int count = 0;
        for (int i = 0; i < 5000; ++i)
            count += FindItemFromPool(*blender).IsCollectCardItem();
        return count;
    };
    EXPECT_EQ(packs(), 0);
    season.runs = true;
    EXPECT_GT(packs(), 0); // a start without a season has taken nothing out of the pools
}
