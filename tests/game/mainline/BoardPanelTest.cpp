// The board's screen, played by touch.
#include "base/TimeManager.h"
#include "game/board/controller/MergeController.h"
#include "game/board/controller/UIPanelData_MergeItemSecondConfirm.h"
#include "game/board/model/RewardBoxManager.h"
#include "game/board/view/MergeGrid.h"
#include "game/board/view/StoreItem.h"
#include "game/mainline/panels/questions/UIPanelData_FixSell.h"
#include "game/mainline/screen/BoardEntry.h"
#include "game/mainline/screen/TaskItemNPCAnim.h"
#include "game/mainline/screen/TaskItemNeed.h"
#include "game/mainline/screen/UIPanel_Merge.h"
#include "game/mainline/screen/UI_TaskItem.h"
#include "game/shell/wallet/TopPopupData.h"
#include "game/shell/wallet/TopResourceManager.h"
#include "game/shell/wallet/UI_Currency_Item.h"
#include "sdk/core/run/EventManager.h"
#include "tests/support/Mainline.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/TutorControl.h"
#include "ui/tutorial/UI_TutorManager.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/scroll/SmoothTweenItem.h"
#include "ui/widgets/scroll/SmoothTweenScrollRectExtend.h"
#include "ui/widgets/words/UiTip.h"

struct BoardPanelTest : MainlineTest {
    BoardPanelTest()
    {
        UI_TutorManager::Instance().CloseTutor(); // this player knows all lessons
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
    SelectedItemBar* bar() const { return panel->group_ShowCommonInfo; }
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
    EXPECT_EQ(card->order().id, last) << "what can be served comes first";
    EXPECT_TRUE(card->btn_Complete->isVisible());
    picture("board-serve");

    const int coins = Currencies::Instance().Coins();
    click(card->btn_Complete);
    cards()[1]->setPosition(card->position()); // as when cards pass each other
    click(centerOf(card->btn_Complete));
    run(.1);
    EXPECT_FALSE(panels.TryGetUI("UIPanel_Task"));
    EXPECT_EQ(line().YellowStarNum(), 1);
    EXPECT_GT(Currencies::Instance().Coins(), coins);
    run(.3);
    picture("board-served");
    run(4);
    EXPECT_EQ(cards().size(), orders.size() - 1);
    auto* counter = panels.TryGetUI<TopResourceManager>("UI_TopResource")->gO_Coin.get();
    EXPECT_EQ(counter->value(), Currencies::Instance().Coins());
}

TEST_F(BoardPanelTest, NobodyWaitsWhileAnotherIsServed)
{
    const QStringList orders = line().leftTaskIdList();
    emptyBoard();
    bring(orders[0]);
    bring(orders[1]);
    run(2);
    const auto ready = cards();
    click(ready[0]->btn_Complete);
    run(.3);
    click(ready[1]->btn_Complete);
    EXPECT_EQ(line().YellowStarNum(), 2);
    run(4);
    EXPECT_EQ(cards().size(), orders.size() - 2);
}

TEST_F(BoardPanelTest, TheStripLeadsToWhatCanBeServed)
{
    auto* strip = panel->taskViewScrollView.get();
    const auto bringLastWhileLookingAt = [&](double place) {
        emptyBoard();
        board().AddOrRemoveItemData();
        run(1);
        strip->setProperty("contentX", place);
        bring(cards().last()->order().id);
    };
    bringLastWhileLookingAt(200);
    run(1);
    EXPECT_EQ(strip->property("contentX").toDouble(), 0);

    bringLastWhileLookingAt(200);
    press(centerOf(strip));
    run(1);
    EXPECT_EQ(strip->property("contentX").toDouble(), 200) << "a finger holds it";
    release(centerOf(strip));
}

TEST_F(BoardPanelTest, AServedLevelAsksOnceToBeEnded)
{
    for (const bool isFaster : { false, true }) {
        line().SetSaveDataFromFirestore(
            Json::Object { { "level", 1 }, { "finalTask", "1_final" }, { "idList", R"(["1_1"])" } });
        panel->InitTask();
        emptyBoard();
        bring("1_1");
        run(2);
        click(cards().first()->btn_Complete);
        while (isFaster && !(panel->btn_OpenTask->isVisible() && cards().isEmpty()))
            run(.02);
        if (isFaster)
            panel->btn_OpenTask->onClick();
        run(5);
        ASSERT_TRUE(panels.TryGetUI("UIPanel_Task"));
        panels.HideUI("UIPanel_Task");
        run(4);
        EXPECT_FALSE(panels.TryGetUI("UIPanel_Task"));
    }
}

TEST_F(BoardPanelTest, WhatIsThereStandsFirstOnTheCard)
{
    emptyBoard();
    auto* card = cards().first();
    const Rewards wanted = card->order().needItemList;
    ASSERT_EQ(wanted.size(), 2);
    put({ 3, 3 }, wanted[1].name);
    board().AddOrRemoveItemData();
    run(1);
    picture("board-part");
    const auto needs = card->itemRoot->childItems();
    EXPECT_EQ(qobject_cast<TaskItemNeed*>(needs[0])->Item().name, wanted[1].name);
    EXPECT_LT(needs[0]->x(), needs[1]->x());
}

TEST_F(BoardPanelTest, ABarTellsWhatCanBeServedNow)
{
    const QString order = line().leftTaskIdList().first();
    emptyBoard();
    run(1);
    EXPECT_GT(panel->trans_ShowCompleteTask->x(), 1000);
    bring(order);
    run(1);
    picture("board-ready");
    click(panel->btn_CompleteTask);
    EXPECT_FALSE(line().leftTaskIdList().contains(order));
    run(1);
    EXPECT_GT(panel->trans_ShowCompleteTask->x(), 1000);

    run(3);
    bring(line().leftTaskIdList().first());
    run(1);
    click(cards().first()->btn_Complete);
    run(1);
    EXPECT_GT(panel->trans_ShowCompleteTask->x(), 1000) << "its card has served it";

    run(3);
    const QString next = line().leftTaskIdList().first();
    bring(next);
    run(1);
    EXPECT_LT(panel->trans_ShowCompleteTask->x(), 1);
    EXPECT_TRUE(line().CompleteTask(MergeLevelType::mainLine, next));
    run(1);
    EXPECT_GT(panel->trans_ShowCompleteTask->x(), 1000) << "the list of orders has served it";

    run(3);
    bring(line().leftTaskIdList().first());
    run(6);
    EXPECT_GT(panel->trans_ShowCompleteTask->x(), 1000) << "it goes by itself";
}

TEST_F(BoardPanelTest, FiguresComeSmileAndLeave)
{
    const QPointer npc = cards().first()->taskItemNPCAnim.get();
    EXPECT_EQ(npc->state(), TaskItemNPCState::Idle);
    bring(cards().first()->order().id);
    run(.2);
    EXPECT_EQ(npc->state(), TaskItemNPCState::StartSmile);
    run(1);
    EXPECT_EQ(npc->state(), TaskItemNPCState::Smile);
    emptyBoard();
    board().AddOrRemoveItemData();
    run(.2);
    EXPECT_EQ(npc->state(), TaskItemNPCState::Idle);
    bring(cards().first()->order().id);
    run(1);
    click(cards().first()->btn_Complete);
    run(1.8);
    EXPECT_EQ(npc->state(), TaskItemNPCState::Exit);
    run(3);
    EXPECT_FALSE(npc);
}

namespace {
struct Goals : StripFeature { // three cards, of which the last has what it asks for
    explicit Goals(int count = 3, bool areOrders = true) : count(count), areOrders(areOrders) {}
    bool IsOpen() const override { return true; }
    QList<StripCard*> Cards(QQuickItem* strip) override
    {
        while (cards.size() < count) {
            auto* card = new StripCard;
            card->setParentItem(strip);
            card->setWidth(200);
            card->smoothTweenItem = new SmoothTweenItem;
            card->smoothTweenItem->setParent(card);
            card->isComplete = cards.size() == 2;
            card->isOrder = areOrders;
            cards << card;
        }
        return cards;
    }
    void Clear() override { cards.clear(); }
    const int count;
    const bool areOrders;
    QList<StripCard*> cards;
};
}

TEST_F(BoardPanelTest, OtherFeaturesHaveCardsInTheStrip)
{
    Goals goals;
    StripFeature::All() = { &goals };
    panel->InitTask();
    run(2);
    EXPECT_LT(goals.cards[0]->x(), goals.cards[2]->x());
    EXPECT_LT(goals.cards[2]->x(), cards().first()->x());
    EXPECT_GT(goals.cards[1]->x(), cards().last()->x());
    StripFeature::All().clear();
}

TEST_F(BoardPanelTest, WaysToOtherThingsLeaveRoomForTheOrders)
{
    Goals oven(1, false), slate(1, false), jar(1, false), collector(1);
    StripFeature::All() = { &oven, &slate, &jar, &collector };
    panel->InitTask();
    run(2);
    QList<double> places;
    for (const QQuickItem* card : { oven.cards[0], slate.cards[0], collector.cards[0] })
        places << card->x();
    places << cards().first()->x() << cards().last()->x() << jar.cards[0]->x();
    EXPECT_TRUE(std::ranges::is_sorted(places));
    StripFeature::All().clear();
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

TEST_F(BoardPanelTest, APopupDoesNotKeepAServedOrderThere)
{
    const auto orders = line().leftTaskIdList().size();
    bring(line().leftTaskIdList().first());
    run(2);
    click(cards().first()->btn_Complete);
    click(panel->btn_OpenStore);
    run(3);
    panels.HideUI("UIPanel_Store");
    run(2);
    EXPECT_EQ(cards().size(), orders - 1);
}

TEST_F(BoardPanelTest, PanelsThatNeedTheBoardGoWithIt)
{
    const auto& cake = *MergeItemDefinition::Find("Desserts_5");
    const UIRequest storage = std::make_shared<UIPanelDataBase>("UIPanel_Store", UIShowLayer::Popup);
    const UIRequest sale = std::make_shared<UIPanelData_FixSell>(cake.PrefabName, true, [] {});
    const UIRequest wand
        = std::make_shared<UIPanelData_MergeItemSecondConfirm>(SecondConfirmType::MagicWand, cake, [] {});
    for (const auto& request : { storage, sale, wand })
        for (const bool isOpen : { false, true }) { // false: the panel is still to come as the player leaves
            SCOPED_TRACE(qPrintable(request->UIPrefabName + (isOpen ? ", open" : "")));
            // While a tip goes, the next panel takes half a second to come.
            panels.ShowUI(UIPanelDataBase("UIPanel_ActiveDoubleEnergyTip", UIShowLayer::TopPopup));
            run(.4);
            panels.ShowUI(request);
            run(isOpen ? 2 : .2);
            ASSERT_EQ(!!panels.TryGetUI(request->UIPrefabName), isOpen);
            if (isOpen)
                panels.HideMergeUIAndShowMain();
            else
                click(panel->btn_Close);
            run(4);
            EXPECT_TRUE(panels.IsOnlyShowMainMenuUI());
            open();
        }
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
    EXPECT_TRUE(panel->btn_OpenTask->isVisible());
    line().CompleteLevel();
    run(1);
    EXPECT_FALSE(panel->btn_OpenTask->isVisible());
    EXPECT_EQ(line().curLevelIndex(), 2);
    EXPECT_EQ(cards().size(), line().leftTaskIdList().size());
}

TEST_F(BoardPanelTest, WhatIsSoldCanBeBoughtBack)
{
    emptyBoard();
    const auto item = put({ 3, 3 }, "Lamp_2");
    board().AddOrRemoveItemData();
    run(1);
    auto* controller = panel->mergeController.get();
    click(controller->CanvasCenterOf({ 3, 3 }));
    run(.5);
    const int coins = Currencies::Instance().Coins();
    click(bar()->btn_Sell);
    run(.5);
    EXPECT_FALSE(board().Has(item));
    EXPECT_GT(Currencies::Instance().Coins(), coins);
    click(bar()->btn_RevokeSell);
    run(.5);
    EXPECT_TRUE(board().Has(item));
    EXPECT_EQ(Currencies::Instance().Coins(), coins);
    EXPECT_TRUE(bar()->btn_Sell->isVisible());
}

TEST_F(BoardPanelTest, WhatAnOrderWaitsForIsNotSoldWithoutAQuestion)
{
    emptyBoard();
    const auto item = put({ 3, 3 }, TaskGoalsDefinition::Find(line().leftTaskIdList().first())->needItemList[0].name);
    board().AddOrRemoveItemData();
    run(1);
    click(panel->mergeController->CanvasCenterOf({ 3, 3 }));
    run(.5);
    click(bar()->btn_Sell);
    run(.5);
    EXPECT_TRUE(board().Has(item));
}

TEST_F(BoardPanelTest, NeedlesPopBubbles)
{
    emptyBoard();
    const auto bubble = MergeItemData::Create("Desserts_5");
    bubble->IsInBubble = true;
    bubble->bubbleDieTime = TimeManager::UtcNow().addSecs(60);
    board().bubbleDataList.insert(bubble);
    board().AddOrRemoveItemData();
    run(1);
    panel->mergeController->SetCurrentSelectData(bubble);
    Currencies::Instance().Add(CurrencyID::Needle, 50, "test");
    run(.5);
    picture("board-bubble");
    const int needles = Currencies::Instance().Needle();
    click(bar()->btn_Needle);
    click(bar()->btn_Needle);
    EXPECT_TRUE(board().bubbleDataList.isEmpty());
    EXPECT_EQ(board().Items().size(), 1);
    EXPECT_EQ(Currencies::Instance().Needle(), needles - std::max(1, (bubble->Definition.BubbleUnlockCost + 4) / 5));
}

TEST_F(BoardPanelTest, AnAdvertShortensAWait)
{
    emptyBoard();
    const auto blender = put({ 3, 3 }, "Blender_4");
    while (blender->LeftSpawnCount() > 0)
        blender->SpawnOneItem();
    board().AddOrRemoveItemData();
    run(1);
    panel->mergeController->SetCurrentSelectData(blender);
    UI_TutorManager::Instance().CloseTutor();
    run(.5);
    adverts("cancel");
    click(bar()->btn_ClearCDbyAD);
    run(10);
    EXPECT_TRUE(blender->IsInCD());
    adverts("succeed");
    click(bar()->btn_ClearCDbyAD);
    EXPECT_TRUE(bar()->btn_ClearCDbyAD->waiting());
    run(10);
    EXPECT_FALSE(blender->IsInCD());
    EXPECT_FALSE(bar()->btn_ClearCDbyAD->isVisible());
}

TEST_F(BoardPanelTest, AnAdvertPaysEvenIfItEndsAfterThePlayerHasLeftTheBoard)
{
    emptyBoard();
    const auto blender = put({ 3, 3 }, "Blender_4"), bubble = MergeItemData::Create("Desserts_5");
    while (blender->LeftSpawnCount() > 0)
        blender->SpawnOneItem();
    bubble->IsInBubble = true;
    bubble->bubbleDieTime = TimeManager::UtcNow().addSecs(60);
    board().bubbleDataList.insert(bubble);
    board().AddOrRemoveItemData();
    adverts("succeed");
    for (const auto& [item, button] : { std::pair(bubble, bar()->btn_Needle), { blender, bar()->btn_ClearCDbyAD } }) {
        run(1);
        UI_TutorManager::Instance().CloseTutor();
        panel->mergeController->SetCurrentSelectData(item);
        run(.5);
        click(button);
        click(panel->btn_Close);
        run(10);
        ASSERT_FALSE(MergeMapData::Open());
        if (item == bubble)
            open();
    }
    restartGame();
    BoardRules::CatchUp();
    EXPECT_TRUE(board().bubbleDataList.isEmpty());
    EXPECT_EQ(board().Items().size(), 2);
    EXPECT_TRUE(board().ItemAt({ 3, 3 })->CanSpawnItem());
}

TEST_F(BoardPanelTest, GoldenHourBeginsWithTheFirstTouch)
{
    emptyBoard();
    const auto item = put({ 3, 3 }, "GoldenHour_1");
    board().AddOrRemoveItemData();
    run(1);
    click(panel->mergeController->CanvasCenterOf({ 3, 3 }));
    const auto end = item->buffDieTime;
    EXPECT_TRUE(end.isValid());
    run(.5);
    picture("board-golden");
    click(panel->mergeController->CanvasCenterOf({ 3, 3 }));
    EXPECT_EQ(item->buffDieTime, end);
}

TEST_F(BoardPanelTest, AGoldenHourComesOutOfTheBagAndWaits)
{
    emptyBoard();
    RewardBoxManager::Instance().AddRewardItem(MergeLevelType::mainLine, { "GoldenHour_1", 1 });
    run(.1);
    click(panel->btn_spawn);
    run(2);
    const auto item = panel->mergeController->currentSelectItemData();
    ASSERT_TRUE(item);
    EXPECT_FALSE(item->IsBuffStart());
    picture("board-golden-waits");
    click(bar()->btn_Speed);
    EXPECT_TRUE(item->IsBuffStart());
}

TEST_F(BoardPanelTest, WhileALevelEndsNobodyLeaves)
{
    Quelto::EventManager::ExecuteEvent("mergeclickbuttonshield", true);
    click(panel->btn_Close);
    run(4);
    EXPECT_TRUE(panels.TryGetUI("UIPanel_Merge"));
    Quelto::EventManager::ExecuteEvent("mergeclickbuttonshield", false);
    click(panel->btn_Close);
    run(4);
    EXPECT_FALSE(panels.TryGetUI("UIPanel_Merge"));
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
    click(bar()->btn_Unlock);
    run(.5);
    EXPECT_TRUE(webbed->IsFree() && boxed->IsFree());
    EXPECT_EQ(Currencies::Instance().Gems(), gems - webbed->Definition.UnLockCost);
    EXPECT_FALSE(bar()->btn_Unlock->isVisible());
}

// Where one button stood, another one may stand after a tap.
TEST_F(BoardPanelTest, WhoTapsOnAndOnBelowTheBoardPaysOnce)
{
    const auto tapOn = [&](const MergeItemPtr& item, UiButton* button, double aSecond) {
        board().AddOrRemoveItemData();
        run(1);
        click(panel->mergeController->CanvasCenterOf(item->GridPos));
        run(.1);
        picture(); // lays out the rows
        tapOnAndOn(centerOf(button), aSecond);
        EXPECT_TRUE(board().Has(item));
        EXPECT_FALSE(panel->mergeController->IsRevoking());
        panels.HideAllUI();
    };
    for (const double aSecond : { 2, 3, 4, 8 }) {
        SCOPED_TRACE(aSecond);
        emptyBoard();
        const auto webbed = put({ 3, 3 }, "Lamp_2"), box = put({ 5, 5 }, "FancyChest_2");
        webbed->IsLocked = true;
        const int gems = Currencies::Instance().Gems();
        tapOn(webbed, bar()->btn_Unlock, aSecond);
        EXPECT_TRUE(webbed->IsFree());
        ASSERT_TRUE(box->CanStartOpenDelay());
        tapOn(box, bar()->btn_OpenBox, aSecond);
        EXPECT_TRUE(box->IsInOpenDelay());
        EXPECT_EQ(Currencies::Instance().Gems(), gems - webbed->Definition.UnLockCost);
    }
}

TEST_F(BoardPanelTest, WhoTapsOnAsEnergyRunsOutPaysNothing)
{
    SaveUtils::SetBool("Tutorial_GetEnergy", true); // the first refill was free; now it costs gems
    panels.ShowUI(TopPopupData());
    run(1);
    const QPointF price = centerOf(findItem(panels.TryGetUI("UIPanel_TopPopup"), "buy"));
    for (const double aSecond : { 2, 3, 4, 8 }) {
        SCOPED_TRACE(aSecond);
        panels.HideAllUI();
        run(1);
        emptyBoard();
        put(MergeGrid::CellAt(panel->mergeController->mapFromItem(stage().canvas, price)), "Blender_4");
        board().AddOrRemoveItemData();
        auto& wallet = Currencies::Instance();
        wallet.Spend(CurrencyID::Energy, wallet.Energy() - 3, "test");
        const int gems = wallet.Gems();
        tapOnAndOn(price, aSecond);
        EXPECT_TRUE(panels.IsFirstUI("UIPanel_TopPopup"));
        EXPECT_EQ(wallet.Gems(), gems);
    }
}

// Who sells one item after the other needn't wait. But no price in gems may come under a finger where "Sell" was.
TEST_F(BoardPanelTest, QuickHandsSellQuickly)
{
    emptyBoard();
    for (int x = 1; x < 6; ++x)
        put({ x, 3 }, "Lamp_2");
    const auto webbed = board().ItemAt({ 5, 3 });
    webbed->IsLocked = true;
    board().AddOrRemoveItemData();
    run(1);
    QPointF place;
    for (int x = 1; x < 6; ++x) {
        click(panel->mergeController->CanvasCenterOf({ x, 3 }));
        run(.1);
        picture();
        if (x < 5)
            place = centerOf(bar()->btn_Sell);
        click(place);
        run(.1);
    }
    EXPECT_EQ(board().Items().size(), 1);
    EXPECT_TRUE(webbed->IsLocked);
    panels.HideAllUI();
    run(1);
    click(bar()->btn_Unlock);
    EXPECT_FALSE(webbed->IsLocked);
}

TEST_F(BoardPanelTest, WhoHasNoGemsIsToldSo)
{
    emptyBoard();
    const auto webbed = put({ 3, 3 }, "Desserts_5");
    webbed->IsLocked = true;
    board().AddOrRemoveItemData();
    Currencies::Instance().Spend(CurrencyID::Gems, Currencies::Instance().Gems(), "test");
    run(1);
    click(panel->mergeController->CanvasCenterOf({ 3, 3 }));
    run(.5);
    click(bar()->btn_Unlock);
    EXPECT_TRUE(webbed->IsLocked);
    EXPECT_TRUE(qobject_cast<UiTip*>(stage().canvas->childItems().last()));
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
        EXPECT_FALSE(bar()->swallowLayout->childItems().isEmpty());
    }
}

TEST_F(BoardPanelTest, AGuestAtWorkIsNotHurried)
{
    emptyBoard();
    const auto frog = put({ 3, 3 }, "HungryFrog_1");
    frog->canSwallow = false;
    frog->charge_Auto = { 0, 0, TimeManager::UtcNow().addSecs(300) };
    board().AddOrRemoveItemData();
    run(1);
    click(panel->mergeController->CanvasCenterOf({ 3, 3 }));
    run(1.5);
    EXPECT_TRUE(bar()->btn_ItemTips->isVisible());
    EXPECT_FALSE(bar()->btn_ClearCDbyGem->isVisible() || bar()->btn_ClearCDbyAD->isVisible());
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
}

TEST_F(BoardPanelTest, WhatEndedWhileTheBoardWasClosedIsOver)
{
    emptyBoard();
    const auto chest = put({ 4, 4 }, "BrownChest_1"), booster = put({ 1, 1 }, "Booster_1");
    chest->StartOpenDelay();
    booster->StartUpBooster();
    while (const auto cell = board().TryGetNearEmptyGrid({ 4, 4 }))
        put(*cell, "Lamp_1");
    for (int i = 0; i < 2; ++i) {
        const auto bubble = MergeItemData::Create("Candy_4");
        bubble->IsInBubble = true;
        bubble->bubbleDieTime = TimeManager::ServerUtcNow().addSecs(60);
        board().bubbleDataList.insert(bubble);
    }
    panels.HideUI("UIPanel_Merge");
    run(1);
    passSeconds(86400);
    BoardEntry::ShowMergePanelByLevelType(MergeLevelType::mainLine);
    EXPECT_FALSE(board().Has(booster));
    EXPECT_TRUE(chest->CanSpawnItem());
    EXPECT_TRUE(board().bubbleDataList.items().isEmpty());
    EXPECT_EQ(board().ItemAt({ 1, 1 })->PrefabName(), "Coins_1") << "of one bubble";
    run(2);
    EXPECT_EQ(panel->bagItem->shown(), "Coins_1") << "of the other one, which found no cell";
}

TEST_F(BoardPanelTest, AStoredItemIsPulledToTheFarEndOfTheBoard)
{
    emptyBoard();
    const auto stored = MergeItemData::Create("Desserts_5");
    board().AddToStorePackList(stored);
    panel->RefreshBottomStore(-1, false);
    picture(); // gives the places their room
    const auto* place = StoreItem::Find(panel->grid_Store, [&](auto& one) { return one.ItemData() == stored; });
    const BoardCell last { 7, 8 }; // the finger goes along the storage more than up
    drag(centerOf(place), panel->mergeController->CanvasCenterOf(last));
    EXPECT_EQ(board().ItemAt(last), stored);
}

TEST_F(BoardPanelTest, AHandPointsAtANewProducerInTheBagAgainAndAgain)
{
    RewardBoxManager::Instance().AddRewardItem(MergeLevelType::mainLine, { "Drawer_4", 1 });
    for (int i = 0; i < 2; ++i) {
        run(9);
        EXPECT_TRUE(panel->spawnTipAnim->isVisible());
        run(4);
        EXPECT_FALSE(panel->spawnTipAnim->isVisible());
    }
}

TEST_F(BoardPanelTest, AHandPointsAtAForgottenBagOnce)
{
    const auto give = [] { RewardBoxManager::Instance().AddRewardItem(MergeLevelType::mainLine, { "Desserts_4", 1 }); };
    give();
    run(20);
    EXPECT_FALSE(panel->spawnTipAnim->isVisible());
    click(panel->btn_spawn);
    run(20);
    give(); // long after the last tap
    run(1);
    picture("board-hand");
    EXPECT_TRUE(panel->spawnTipAnim->isVisible());
    const QRectF hand = TutorControl::PlaceOf(panel->spawnTipAnim);
    EXPECT_FALSE(hand.intersects(TutorControl::PlaceOf(panel->btn_OpenStore))) << "it hides the storage";
    const auto* row = panel->grid_Store->parentItem()->parentItem();
    EXPECT_LE(row->property("contentWidth").toDouble(), row->width()) << "a newcomer sees all places";
    run(5);
    EXPECT_FALSE(panel->spawnTipAnim->isVisible());
}

TEST_F(BoardPanelTest, AskersSayWhyTheyCameAndThankYou)
{
    QStringList heard;
    for (int i = 0; i < 20; ++i) {
        run(1);
        for (const auto* card : cards())
            if (card->IsSpeaking() && card->speech->t_Speech->text() != heard.value(heard.size() - 1)) {
                heard << card->speech->t_Speech->text();
                run(.5);
                picture(QString("board-speech-%1").arg(heard.size()));
            }
    }
    EXPECT_EQ(heard.size(), 3) << "the fourth stands beside the screen";
    EXPECT_EQ(heard.removeDuplicates(), 0);

    bring(cards().first()->order().id);
    run(5);
    click(cards().first()->btn_Complete);
    run(1.2);
    picture("board-thanks");
    EXPECT_TRUE(cards().first()->IsSpeaking());
}
