// What the player finds for the first time, celebrated over the board.
#include "engine/wiring/Upstairs.h"
#include "game/board/controller/MergeController.h"
#include "game/mainline/panels/NewContainerItemData.h"
#include "game/mainline/screen/BoardEntry.h"
#include "game/mainline/screen/UIPanel_Merge.h"
#include "game/menu/discovery/UI_ItemDiscovered.h"
#include "game/shell/tips/ItemBook.h"
#include "game/shell/wallet/TopResourceManager.h"
#include "tests/support/Mainline.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"
#include <QTest>

struct FindTest : MainlineTest, ItemBook {
    FindTest()
    {
        setUpstairs<ItemBook>(this);
        UI_TutorManager::Instance().CloseTutor();
        TopResourceManager::Make();
        BoardEntry::ShowMergePanelByLevelType(MergeLevelType::mainLine);
        run(2);
        screen = panels.TryGetUI<UIPanel_Merge>("UIPanel_Merge");
        emptyBoard();
    }
    ~FindTest() override { setUpstairs<ItemBook>(nullptr); }
    bool TryNewDiscoveryItem(const QString& key) override
    {
        const bool isNew = !found.contains(key);
        found << key;
        return isNew;
    }
    void merge(const QString& item) // merges two of this item
    {
        put({ 2, 2 }, item);
        put({ 3, 2 }, item);
        board().AddOrRemoveItemData();
        run(.1);
        drag(at({ 2, 2 }), at({ 3, 2 }));
    }
    int starsToBeSeen() const
    {
        const auto& stars = popup()->starGOList;
        return int(std::count_if(stars.begin(), stars.end(), [](auto* star) { return star->scale() == 1; }));
    }
    QPointF at(BoardCell cell) const { return screen->mergeController->CanvasCenterOf(cell); }
    UI_ItemDiscovered* popup() const { return panels.TryGetUI<UI_ItemDiscovered>("UIPanel_NewItemDiscovered"); }

    QSet<QString> found;
    UISystem& panels = UISystem::Instance();
    UIPanel_Merge* screen;
};

TEST_F(FindTest, ANewItemIsCelebratedOnce)
{
    merge("Lamp_6");
    run(.7);
    picture("find-comes");
    ASSERT_TRUE(popup());
    click(stage().center());
    run(.2);
    EXPECT_TRUE(popup()) << "a tap that came too early does nothing";
    run(2);
    picture("find");
    EXPECT_EQ(popup()->text_itemName->text(), MergeItemDefinition::Find("Lamp_7")->GetTranslatedItemName());
    EXPECT_EQ(starsToBeSeen(), 3);
    click(stage().center());
    run(1);
    EXPECT_FALSE(popup());

    merge("Lamp_6");
    run(2);
    EXPECT_FALSE(popup());
    merge("Lamp_1");
    run(2);
    EXPECT_FALSE(popup()) << "it has no stars";
}

TEST_F(FindTest, WhatWasFoundAtOnceFollowsByATap)
{
    screen->ShowNewDiscoveryView("Lamp_6");
    screen->ShowNewDiscoveryView("Blender_6");
    run(2.5);
    EXPECT_EQ(popup()->itemTrans->shown(), "Lamp_6");
    click(stage().center());
    run(.1);
    EXPECT_EQ(popup()->itemTrans->shown(), "Blender_6");
    click(stage().center());
    run(2);
    picture("find-producer");
    ASSERT_TRUE(popup());
    EXPECT_EQ(starsToBeSeen(), 2);
    click(stage().center());
    run(1);
    EXPECT_FALSE(popup());
}

TEST_F(FindTest, ImpatientTapsDelayNothing)
{
    panels.ShowUI(NewContainerItemData("Lamp_7"));
    for (int taps = 0; taps < 18; ++taps, run(.1))
        click(stage().center());
    EXPECT_FALSE(popup());
}

TEST_F(FindTest, NobodyIsInterruptedInAMove)
{
    merge("Lamp_6");
    put({ 5, 5 }, "Candy_1");
    board().AddOrRemoveItemData();
    run(.1);
    press(at({ 5, 5 }));
    moveTo(at({ 5, 6 }));
    run(3);
    EXPECT_FALSE(popup());
    release(at({ 5, 6 }));
    run(.3);
    EXPECT_FALSE(popup());
    run(1);
    EXPECT_TRUE(popup());
}

TEST_F(FindTest, NorIsAFingerOnAPhone)
{
    static auto* const screenOfPhone = QTest::createTouchDevice();
    merge("Lamp_6");
    put({ 5, 5 }, "Candy_1");
    board().AddOrRemoveItemData();
    run(.1);
    const QPoint place = stage().canvas->mapToScene(at({ 5, 5 })).toPoint();
    QTest::touchEvent(&stage().window, screenOfPhone).press(1, place, &stage().window);
    run(3);
    EXPECT_FALSE(popup());
    QTest::touchEvent(&stage().window, screenOfPhone).release(1, place, &stage().window);
    run(1);
    EXPECT_TRUE(popup());
}

TEST_F(FindTest, WhoLeavesIsNotHeldBack)
{
    merge("Lamp_6");
    click(screen->btn_Close);
    run(4);
    EXPECT_FALSE(popup());
    BoardEntry::ShowMergePanelByLevelType(MergeLevelType::mainLine);
    run(4);
    EXPECT_FALSE(popup());
}

TEST_F(FindTest, ASecondTapNeverReachesTheBoard)
{
    const auto chest = put({ 3, 4 }, "Blender_4");
    board().AddOrRemoveItemData();
    merge("Lamp_6");
    run(3);
    ASSERT_TRUE(popup());
    screen->mergeController->SetCurrentSelectData(chest); // the next tap on the board would open the chest
    const int energy = Currencies::Instance().Energy();
    for (int i = 0; i < 2; ++i) {
        click(at({ 3, 4 }));
        run(.2);
    }
    EXPECT_EQ(Currencies::Instance().Energy(), energy);
    run(1);
    EXPECT_FALSE(popup());
    click(at({ 3, 4 }));
    run(.1);
    EXPECT_LT(Currencies::Instance().Energy(), energy);
}

TEST_F(FindTest, AnUnknownItemLocksNobodyIn)
{
    panels.ShowUI(NewContainerItemData("Nothing_1"));
    run(2);
    ASSERT_TRUE(popup());
    EXPECT_EQ(starsToBeSeen(), 0);
    click(stage().center());
    run(1);
    EXPECT_FALSE(popup());
}
