/*
 * The rules of the board are played through here without any screen. Drop, Tap, Sell and their
 * like change the open board and the wallet at once and give back a list of events, and the tests
 * compare both: what lies in the cells, and what a view would be told. Time passes through
 * passSeconds, and Tick then lets what is due happen. Each test starts with an empty board, which
 * it shares with the rules through board().
 */
#include "game/board/model/BoardRules.h"
#include "base/TimeManager.h"
#include "game/board/model/MergeActionSystem.h"
#include "game/board/model/RewardBoxManager.h"
#include "game/shell/wallet/InfiniteEnergySystem.h"
#include "game/shell/wallet/MergeTwoSystem.h"
#include "tests/support/Boards.h"

struct BoardRulesTest : BoardTest {
    BoardRulesTest() { emptyBoard(); }
    // An empty cell gives an empty text, so the table below can use "" both for no target and for
    // nothing left.
    static QString at(BoardCell cell)
    {
        const auto item = board().ItemAt(cell);
        return item ? item->PrefabName() : "";
    }
    static QList<int> kinds(const BoardEvents& events)
    {
        QList<int> kinds;
        for (const auto& event : events)
            kinds << event.kind;
        return kinds;
    }
};

// The dropped item lies at (2, 2), its target at (4, 4), and a box with candy at the target's right.
TEST_F(BoardRulesTest, WhatFitsHappensToADroppedItem)
{
    // Webbed is set as IsLocked and Boxed as IsInBox. A webbed target still takes part in a merge
    // with its equal, a boxed one doesn't.
    enum State { Free, Webbed, Boxed };
    const struct {
        const char *dropped, *target;
        State state;
        const char *left, *there; // what lies at both cells afterwards
        bool opensBox;
    } cases[] = {
        { "Candy_1", "", Free, "", "Candy_1", false },
        { "Candy_1", "Candy_1", Free, "", "Candy_2", true },
        { "Candy_1", "Candy_1", Webbed, "", "Candy_2", true },
        { "Candy_1", "Candy_1", Boxed, "Candy_1", "Candy_1", false },
        { "Candy_1", "Candy_2", Webbed, "Candy_1", "Candy_2", false },
        { "Candy_1", "Candy_2", Free, "", "Candy_1", false }, // different items don't merge: Candy_2 steps aside
        { "Candy_9", "Candy_9", Free, "", "Candy_9", false }, // the highest level doesn't merge
        { "TidySpider_1", "Candy_2", Webbed, "", "Candy_2", true },
        { "UniversalPrefb_3", "Candy_2", Free, "", "Candy_3", true },
        { "UniversalPrefb_3", "Candy_2", Webbed, "", "Candy_3", true },
        { "UniversalPrefb_3", "Blender_4", Free, "", "UniversalPrefb_3", false }, // no tool works on producers
        { "MagicWand", "Candy_2", Free, "", "Candy_1", false },
        { "MagicWand", "Candy_1", Webbed, "MagicWand", "Candy_1", false },
    };
    for (const auto& [dropped, target, state, left, there, opensBox] : cases) {
        emptyBoard();
        // The box touches the target's cell and not that of the dropped item. It opens when
        // something is merged or freed beside it, but not when an item just moves there.
        const auto item = put({ 2, 2 }, dropped), box = put({ 5, 4 }, "Candy_5");
        box->IsInBox = true;
        if (*target) {
            const auto other = put({ 4, 4 }, target);
            other->IsLocked = state == Webbed;
            other->IsInBox = state == Boxed;
        }
        // A tool may ask before it works. Here the answer is always yes, so the table shows what
        // comes of it.
        for (const auto& event : BoardRules::Drop(item, { 4, 4 }))
            if (event.kind == BoardEvent::Asks)
                BoardRules::UseTool(event.item, event.other);
        const std::string what = std::string(dropped) + " on " + target;
        EXPECT_EQ(at({ 2, 2 }), left) << what;
        EXPECT_EQ(at({ 4, 4 }), there) << what;
        EXPECT_EQ(!box->IsInBox, opensBox) << what;
    }
}

TEST_F(BoardRulesTest, AToolLooksAgainWhenThePlayerAgrees)
{
    const auto wand = put({ 2, 2 }, "MagicWand"), cake = put({ 4, 4 }, "Desserts_3");
    EXPECT_EQ(kinds(BoardRules::Drop(wand, { 4, 4 })), QList<int>({ BoardEvent::Asks }));
    // The question is still open while the cake goes and a blender takes its cell. The answer then
    // names an item that isn't there, so the wand comes back unused and the blender stays as it
    // is.
    BoardRules::Sell(cake);
    put({ 4, 4 }, "Blender_4");
    EXPECT_EQ(kinds(BoardRules::UseTool(wand, cake)), QList<int>({ BoardEvent::Returned }));
    EXPECT_EQ(board().Items().size(), 2);
}

TEST_F(BoardRulesTest, MergedProducersCanGiveWhatBothCould)
{
    const auto one = put({ 2, 2 }, "Blender_4"), other = put({ 4, 4 }, "Blender_4");
    one->charge = { 3, 0 };
    other->charge = { 2, 1 };
    BoardRules::Drop(one, { 4, 4 });
    // The uses left of both are added, and the whole charge the second one still had is turned
    // into uses. If one charge gives 10, the result is 3 + 2 + 10 = 15.
    EXPECT_EQ(board().ItemAt({ 4, 4 })->charge.remainUseTimes, 3 + 2 + one->Definition.CanSpawnCountByOneCharge);
}

// A faulty table may name a result that isn't there.
TEST_F(BoardRulesTest, WithoutAResultNothingIsMerged)
{
    MergeItemDefinition odd;
    odd.PrefabName = "Odd";
    odd.MergeOutputPrefab = "Nothing";
    odd.CanMerge = odd.CanMove = true;
    const auto one = std::make_shared<MergeItemData>(odd), other = std::make_shared<MergeItemData>(odd);
    board().ChangeItemData({ 1, 1 }, one);
    board().ChangeItemData({ 2, 1 }, other);
    BoardRules::Drop(one, { 2, 1 });
    EXPECT_EQ(board().Items().size(), 2);
    emptyBoard();
}

TEST_F(BoardRulesTest, ATapCostsEnergyAndGivesSomethingOrNeither)
{
    auto& wallet = Currencies::Instance();
    const auto blender = put({ 4, 4 }, "Blender_4");
    const int full = blender->LeftSpawnCount();
    EXPECT_EQ(kinds(BoardRules::Tap(blender)), QList<int>({ BoardEvent::Thrown }));
    EXPECT_EQ(wallet.Energy(), 99);
    EXPECT_EQ(blender->LeftSpawnCount(), full - 1);
    EXPECT_TRUE(board().ItemAt({ 3, 3 })); // the free cell nearest to the blender

    MergeTwoSystem::Instance().SetDoubleEnergy(true);
    // Double energy costs 2 a tap, from 99 to 97, and gives at least an item of level 2 for it.
    EXPECT_GE(BoardRules::Tap(blender)[0].item->Definition.Level, 2);
    EXPECT_EQ(wallet.Energy(), 97);

    // During a season a tap can also bring a pack of cards, which is a matter of chance. A
    // thousand taps make it unlikely that one for nothing goes unseen.
    const TestSeason season;
    for (const int left : { 1, 0 }) { // with double energy a tap costs 2
        // Leaves 1 and then 0 energy, both less than the price. The 1 must not be taken as a part
        // of it.
        wallet.Spend(CurrencyID::Energy, wallet.Energy() - left, "test");
        for (int i = 0; i < 1000; ++i) // no pack of cards may come for nothing
            EXPECT_EQ(kinds(BoardRules::Tap(blender)), QList<int>({ BoardEvent::NoEnergy }));
        EXPECT_EQ(wallet.Energy(), left);
    }
    wallet.Add(CurrencyID::Energy, 10, "test");
    for (const auto cell : board().Cells)
        if (board().IsEmpty(cell))
            put(cell, "Lamp_1");
    EXPECT_EQ(kinds(BoardRules::Tap(blender)), QList<int>({ BoardEvent::NoRoom }));
    EXPECT_EQ(wallet.Energy(), 10);
    // Just the two taps that gave something have used the charge. Neither a lack of energy nor a
    // full board costs any.
    EXPECT_EQ(blender->LeftSpawnCount(), full - 2);
}

TEST_F(BoardRulesTest, EndlessEnergyBeginsWithTheFirstTap)
{
    auto& wallet = Currencies::Instance();
    const auto blender = put({ 4, 4 }, "Blender_4");
    InfiniteEnergySystem::Instance().AddInfiniteEnergyTime(60);
    // The hour before the first tap uses up nothing. That tap starts the 60 seconds, so 59 seconds
    // later a tap is still free, and at 61 it costs 1.
    for (const auto& [seconds, energy] : { std::pair { 3600, 100 }, { 59, 100 }, { 2, 99 } }) {
        passSeconds(seconds);
        EXPECT_EQ(kinds(BoardRules::Tap(blender)), QList<int>({ BoardEvent::Thrown }));
        EXPECT_EQ(wallet.Energy(), energy);
    }
}

TEST_F(BoardRulesTest, AChestIsGoneWhenItIsEmpty)
{
    const auto chest = put({ 4, 4 }, "BrownChest_1");
    // Not every chest has a lock that takes time. If this one does, a tap waits both before and
    // after the opening has started, and Tick opens it once the time is over.
    if (chest->CanStartOpenDelay()) {
        EXPECT_EQ(kinds(BoardRules::Tap(chest)), QList<int>({ BoardEvent::Waits }));
        chest->StartOpenDelay();
        EXPECT_EQ(kinds(BoardRules::Tap(chest)), QList<int>({ BoardEvent::Waits }));
        passSeconds(chest->Definition.BoxOpenTime);
        BoardRules::Tick();
    }
    const int holds = chest->LeftSpawnCount();
    for (int i = 0; i < holds; ++i)
        BoardRules::Tap(chest);
    EXPECT_FALSE(board().Items().contains(chest));
    // The chest has left its own cell, so exactly the items it held are on the board.
    EXPECT_EQ(board().Items().size(), holds);
}

TEST_F(BoardRulesTest, AnHourglassWaitsForSomethingThatWaits)
{
    const auto glass = put({ 1, 1 }, "TimeBooster_1"), blender = put({ 4, 4 }, "Blender_4");
    // With nothing to hurry, the hourglass must not be used up.
    EXPECT_EQ(kinds(BoardRules::Tap(glass)), QList<int>({ BoardEvent::Waits }));
    EXPECT_EQ(at({ 1, 1 }), "TimeBooster_1");
    // No uses and no charges are left, and the next charge is due in one second. That is a wait
    // the hourglass can end, and Tick then fills the blender.
    blender->charge = { 0, 0, TimeManager::UtcNow().addSecs(1) };
    EXPECT_EQ(kinds(BoardRules::Tap(glass)), QList<int>({ BoardEvent::Gone }));
    BoardRules::Tick();
    EXPECT_TRUE(blender->CanSpawnItem());
}

TEST_F(BoardRulesTest, ATypingErrorInATableEndsWhereTheBoardIsFull)
{
    MergeItemDefinition odd = *MergeItemDefinition::Find("Candy_1");
    // Merging two of these should throw out 999999999 lamps. The work has to stop when no cell is
    // free, not when the count is reached.
    odd.fixedSpawnList = { { "Lamp_1", 999999999 } };
    board().ChangeItemData({ 1, 1 }, std::make_shared<MergeItemData>(odd));
    board().ChangeItemData({ 2, 1 }, std::make_shared<MergeItemData>(odd));
    BoardRules::Drop(board().ItemAt({ 1, 1 }), { 2, 1 });
    EXPECT_EQ(board().Items().size(), board().Cells.size());
}

TEST_F(BoardRulesTest, AParcelWhosePoolHasGoneFindsAnother)
{
    const auto parcel = put({ 4, 4 }, "OrderParcel_1");
    // The opening counts as begun, so the taps go straight to what the parcel holds. The first one
    // isn't checked, but the second must throw something although the named pool doesn't exist.
    parcel->boxOpenDelayStart = true;
    parcel->firstOpenTaskBoxPond = "Loot_Gone";
    BoardRules::Tap(parcel);
    EXPECT_EQ(kinds(BoardRules::Tap(parcel)), QList<int>({ BoardEvent::Thrown }));
}

TEST_F(BoardRulesTest, WhoWaitsForAnItemHearsThatItIsFree)
{
    const auto item = put({ 4, 4 }, "Candy_1");
    item->IsLocked = item->IsInBox = true;
    QList<bool> heard;
    // The listener reads the item while it is being told, so the state has to change before the
    // news goes out. Out of the box it is still webbed, hence false first, then true.
    MergeActionSystem::Instance().MapDataChange.listen(nullptr, [&] { heard << item->IsFree(); });
    item->SetData_OpenBox();
    item->SetData_OpenPack();
    EXPECT_EQ(heard, QList<bool>({ false, true }));
    // The listener refers to heard, which ends with this test, so it must not be called later.
    MergeActionSystem::Instance().MapDataChange.forgetAll();
}

TEST_F(BoardRulesTest, ASaleCanBeTakenBackForTheSameCoins)
{
    auto& wallet = Currencies::Instance();
    const auto cake = put({ 4, 4 }, "Desserts_5");
    const int coins = wallet.Coins();
    BoardRules::Sell(cake);
    EXPECT_EQ(wallet.Coins(), coins + cake->Definition.SellValue);
    put({ 4, 4 }, "Candy_1"); // the cake's cell is taken meanwhile
    BoardRules::Revoke(cake);
    BoardRules::Revoke(cake); // a second tap brings no second cake
    EXPECT_EQ(wallet.Coins(), coins);
    // The old cell is taken, so the cake goes to a free one nearby.
    EXPECT_EQ(at({ 3, 3 }), "Desserts_5");

    BoardRules::Sell(cake);
    wallet.Spend(CurrencyID::Coins, wallet.Coins(), "test");
    EXPECT_EQ(BoardRules::Revoke(cake), BoardEvents()); // no coins are left to pay back
    EXPECT_EQ(board().Items().size(), 1);
}

TEST_F(BoardRulesTest, WhatABubbleHeldFindsRoom)
{
    // The first round has room on the board. In the second each cell is filled with a lamp, so the
    // candy has to go elsewhere.
    for (const bool isFull : { false, true }) {
        const auto bubble = MergeItemData::Create("Candy_4");
        bubble->IsInBubble = true;
        bubble->ResetBubbleEndTime();
        board().bubbleDataList.insert(bubble);
        if (isFull)
            for (const auto cell : board().Cells)
                put(cell, "Lamp_1");
        BoardRules::OpenBubble(bubble);
        BoardRules::OpenBubble(bubble); // a second tap brings no second candy
        EXPECT_EQ(board().bubbleDataList.size(), 0);
    }
    // No lamp was pushed out to make room.
    EXPECT_EQ(at({ 1, 1 }), "Lamp_1");
    auto& box = RewardBoxManager::Instance();
    // The reward is noted at once but can't be taken while it counts as flying. RemoveWaitReward
    // ends the flight, and then the candy comes out.
    EXPECT_EQ(box.TrySpawnItem(MergeLevelType::mainLine), ""); // the candy still flies to the bag
    box.RemoveWaitReward(MergeLevelType::mainLine, { "Candy_4", 1 });
    EXPECT_EQ(box.TrySpawnItem(MergeLevelType::mainLine), "Candy_4");
}
