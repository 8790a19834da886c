// What things on a board cost, and that they are paid for once.
#include "game/board/model/BoardPrices.h"
#include "base/TimeManager.h"
#include "tests/support/Boards.h"

struct BoardPricesTest : BoardTest {
    BoardPricesTest() { emptyBoard(); }
    // Goes into the list of bubbles and not into a cell, so Items doesn't count it. It ends 60
    // seconds from now, long enough for each test.
    static MergeItemPtr bubble(const QString& name)
    {
        const auto item = MergeItemData::Create(name);
        item->IsInBubble = true;
        item->bubbleDieTime = TimeManager::UtcNow().addSecs(60);
        board().bubbleDataList.insert(item);
        return item;
    }
    // Spawns straight from the item, without energy or free cells, until it has to wait for its
    // next charge.
    static MergeItemPtr resting()
    {
        const auto blender = put({ 3, 3 }, "Blender_4");
        while (blender->LeftSpawnCount() > 0)
            blender->SpawnOneItem();
        return blender;
    }
    static Currencies& wallet() { return Currencies::Instance(); }
};

TEST_F(BoardPricesTest, WhatIsCaughtIsFreedOnceForItsPrice)
{
    const auto webbed = put({ 3, 3 }, "Desserts_5"), floating = bubble("Desserts_5");
    webbed->IsLocked = true;
    for (const auto& item : { webbed, floating }) {
        const int gems = wallet().Gems(), price = BoardPrices::GemsToFree(*item);
        ASSERT_GT(price, 0);
        BoardPrices::Free(item);
        // The second call stands for a second tap. It must neither take gems again nor add a
        // second item.
        BoardPrices::Free(item);
        EXPECT_EQ(wallet().Gems(), gems - price);
    }
    EXPECT_TRUE(webbed->IsFree());
    // The webbed item stays in its cell and the one from the bubble gets a cell of its own.
    EXPECT_EQ(board().Items().size(), 2);
    wallet().Spend(CurrencyID::Gems, wallet().Gems(), "test");
    // Without gems nothing happens: no events come back, and the bubble stays in the list.
    EXPECT_TRUE(BoardPrices::Free(bubble("Desserts_5")).isEmpty());
    EXPECT_EQ(board().bubbleDataList.size(), 1);
}

TEST_F(BoardPricesTest, ABubbleThatHasDiedCostsNoNeedles)
{
    wallet().Add(CurrencyID::Needle, 50, "test");
    const auto item = bubble("Desserts_5");
    const int price = BoardPrices::NeedlesToPop(*item);
    // A fifth of the gems, rounded up: a cost of 12 gives 16 / 5 = 3 needles, and a cost of 0
    // still gives 1.
    EXPECT_EQ(price, std::max(1, (item->Definition.BubbleUnlockCost + 4) / 5));
    // Its end is played by hand. The item itself lives on, as it would for a view that still holds
    // it.
    board().bubbleDataList.remove(item);
    EXPECT_TRUE(BoardPrices::Pop(item).isEmpty());
    EXPECT_TRUE(BoardPrices::PopByAd(item).isEmpty());
    EXPECT_EQ(wallet().Needle(), 50);
    EXPECT_FALSE(BoardPrices::Pop(bubble("Desserts_5")).isEmpty());
    EXPECT_EQ(wallet().Needle(), 50 - price);
}

TEST_F(BoardPricesTest, AWaitIsEndedForGemsOrOnceForNothing)
{
    const int gems = wallet().Gems();
    BoardPrices::GiveFreeHurry();
    // Gives the game a moment to save the promise before it is restarted.
    run(.1);
    restartGame(); // the free hurry that was promised is still there
    emptyBoard();
    const auto first = resting();
    ASSERT_TRUE(BoardPrices::CanHurry(*first));
    EXPECT_EQ(BoardPrices::GemsToHurry(*first), 0);
    EXPECT_TRUE(BoardPrices::Hurry(first));
    EXPECT_FALSE(BoardPrices::Hurry(first)) << "it waits no more";
    EXPECT_EQ(wallet().Gems(), gems);

    const auto second = resting();
    // The free hurry was used up by the first item, so this one has a price again.
    const int price = BoardPrices::GemsToHurry(*second);
    EXPECT_GT(price, 0);
    EXPECT_TRUE(BoardPrices::Hurry(second));
    EXPECT_TRUE(second->CanSpawnItem());
    EXPECT_EQ(wallet().Gems(), gems - price);
}
