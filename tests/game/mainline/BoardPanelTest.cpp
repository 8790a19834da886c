// The board's screen, played by touch.
#include "game/board/controller/MergeController.h"
#include "game/board/model/RewardBoxManager.h"
#include "game/mainline/screen/BoardEntry.h"
#include "game/mainline/screen/UIPanel_Merge.h"
#include "game/mainline/screen/UI_TaskItem.h"
#include "game/shell/wallet/TopResourceManager.h"
#include "game/shell/wallet/UI_Currency_Item.h"
#include "tests/game/mainline/Mainline.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/SmoothTweenScrollRectExtend.h"
#include "ui/widgets/UiButton.h"

struct BoardPanelTest : MainlineTest {
    BoardPanelTest()
    {
        TopResourceManager::Make();
        open();
    }
    void open()
    {
        BoardEntry::ShowMergePanelByLevelType(MergeLevelType::mainLine);
        run(2);
        panel = panels.TryGetUI<UIPanel_Merge>("UIPanel_Merge");
        ASSERT_TRUE(panel);
    }
    QList<UI_TaskItem*> cards() const // from left to right
    {
        QList<UI_TaskItem*> found;
        for (auto* child : panel->smoothTweenScroll->childItems())
            if (auto* card = qobject_cast<UI_TaskItem*>(child))
                found << card;
        std::sort(found.begin(), found.end(), [](auto* a, auto* b) { return a->x() < b->x(); });
        return found;
    }
    UISystem& panels = UISystem::Instance();
    QPointer<UIPanel_Merge> panel;
};

TEST_F(BoardPanelTest, LooksLikeAMarket)
{
    for (const auto& item : board().Items().items())
        if (item->IsFree()) {
            click(panel->mergeController->CanvasCenterOf(item->GridPos));
            break;
        }
    board().AddToStorePackList(MergeItemData::Create("Desserts_5"));
    panel->RefreshBottomStore(-1, false);
    GameManager::Instance().GiveRewardItem({ "Desserts_4", 1 }, "test", stage().center());
    run(3);
    picture("board");
}

TEST_F(BoardPanelTest, AnOrderIsServedWithOneTap)
{
    const auto orders = line().leftTaskIdList();
    ASSERT_EQ(cards().size(), orders.size());
    emptyBoard();
    const QString last = orders.last();
    bring(last);
    run(2);
    auto* card = cards().first();
    EXPECT_EQ(card->taskId(), last) << "what can be served comes first";
    EXPECT_TRUE(card->btn_Complete->isVisible());
    picture("board-serve");

    const int coins = Currencies::Instance().Coins();
    click(card->btn_Complete);
    click(card->btn_Complete);
    EXPECT_EQ(line().YellowStarNum(), 1);
    EXPECT_GT(Currencies::Instance().Coins(), coins);
    run(.3);
    picture("board-served");
    run(4);
    EXPECT_EQ(cards().size(), orders.size() - 1);
    auto* counter = panels.TryGetUI<TopResourceManager>("UI_TopResource")->gO_Coin.get();
    EXPECT_EQ(counter->value(), Currencies::Instance().Coins());
}

TEST_F(BoardPanelTest, AnOrderServedOnTheWayOutIsPaid)
{
    const QString order = line().leftTaskIdList().first();
    bring(order);
    run(2);
    const int coins = Currencies::Instance().Coins();
    click(cards().first()->btn_Complete);
    run(.1);
    click(panel->btn_Close);
    run(5);
    EXPECT_FALSE(panels.TryGetUI("UIPanel_Merge"));
    EXPECT_FALSE(MergeMapData::Open());
    EXPECT_GT(Currencies::Instance().Coins(), coins);
    open();
    run(2);
    EXPECT_EQ(cards().size(), line().leftTaskIdList().size());
    EXPECT_FALSE(line().leftTaskIdList().contains(order));
}

TEST_F(BoardPanelTest, TheNextLevelBringsItsOrders)
{
    while (!line().leftTaskIdList().isEmpty()) {
        emptyBoard();
        bring(line().leftTaskIdList().first());
        run(1);
        click(cards().first()->btn_Complete);
        run(4);
    }
    picture("board-level-done");
    click(panel->btn_OpenTask);
    run(1);
    EXPECT_EQ(line().curLevelIndex(), 2);
    EXPECT_EQ(cards().size(), line().leftTaskIdList().size());
}

TEST_F(BoardPanelTest, WhatIsSoldCanBeBoughtBack)
{
    emptyBoard();
    const auto item = put({ 3, 3 }, "Desserts_5");
    board().AddOrRemoveItemData();
    run(1);
    auto* controller = panel->mergeController.get();
    click(controller->CanvasCenterOf({ 3, 3 }));
    run(.5);
    const int coins = Currencies::Instance().Coins();
    click(panel->btn_Sell);
    run(.5);
    EXPECT_FALSE(board().Has(item));
    EXPECT_GT(Currencies::Instance().Coins(), coins);
    click(panel->btn_RevokeSell);
    run(.5);
    EXPECT_TRUE(board().Has(item));
    EXPECT_EQ(Currencies::Instance().Coins(), coins);
    EXPECT_TRUE(panel->btn_Sell->isVisible());
}

TEST_F(BoardPanelTest, GemsFreeWhatIsWebbedAndTheBoxesAroundIt)
{
    emptyBoard();
    const auto webbed = put({ 3, 3 }, "Desserts_5"), boxed = put({ 3, 4 }, "Candy_1");
    webbed->IsLocked = boxed->IsInBox = true;
    board().AddOrRemoveItemData();
    run(1);
    click(panel->mergeController->CanvasCenterOf({ 3, 3 }));
    run(.5);
    picture("board-webbed");
    const int gems = Currencies::Instance().Gems();
    click(panel->btn_Unlock);
    run(.5);
    EXPECT_TRUE(webbed->IsFree() && boxed->IsFree());
    EXPECT_EQ(Currencies::Instance().Gems(), gems - webbed->Definition.UnLockCost);
    EXPECT_FALSE(panel->btn_Unlock->isVisible());
}

TEST_F(BoardPanelTest, ABagGivesWhatIsInIt)
{
    RewardBoxManager::Instance().AddRewardItem(MergeLevelType::mainLine, { "ThankYouLetter_1", 1 });
    run(.1);
    click(panel->btn_spawn);
    run(1);
    picture("board-letter");
    EXPECT_TRUE(panels.TryGetUI("UIPanel_ShowRewards"));
    EXPECT_FALSE(RewardBoxManager::Instance().HasItemNeedShow(MergeLevelType::mainLine));
}

TEST_F(BoardPanelTest, TheHungryShowTheirWishes)
{
    for (const auto* item : MergeItemDefinition::OfCategory(MergeItemDefinition::swallowC)) {
        emptyBoard();
        put({ 3, 3 }, item->PrefabName);
        board().AddOrRemoveItemData();
        run(1);
        click(panel->mergeController->CanvasCenterOf({ 3, 3 }));
        run(.5);
        picture("board-hungry");
        EXPECT_FALSE(panel->swallowLayout->childItems().isEmpty());
    }
}

TEST_F(BoardPanelTest, TheBagHandsItsItemsToTheBoard)
{
    emptyBoard();
    GameManager::Instance().GiveRewardItem({ "Desserts_4", 1 }, "test", stage().center());
    run(2);
    picture("board-bag");
    click(panel->btn_spawn);
    run(1);
    ASSERT_EQ(board().Items().size(), 1);
    EXPECT_EQ(board().Items().items().first()->PrefabName(), "Desserts_4");
    click(panel->btn_spawn);
    run(1);
    EXPECT_EQ(board().Items().size(), 1);

    RewardBoxManager::Instance().AddRewardItem(MergeLevelType::mainLine, { "Desserts_4", 1 });
    run(6);
    EXPECT_FALSE(panel->spawnTipAnim->isVisible());
    run(2);
    picture("board-hand");
    EXPECT_TRUE(panel->spawnTipAnim->isVisible());
    run(5);
    EXPECT_FALSE(panel->spawnTipAnim->isVisible());
}
