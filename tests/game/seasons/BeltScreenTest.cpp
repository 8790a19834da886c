// A run at Andrew's belt, played by touch.
#include "tests/support/BeltScreen.h"
#include "engine/run/AppPause.h"
#include "game/seasons/quick/UIPanelData_WatchAD.h"
#include "game/shell/rewards/UIPanel_ShowRewards.h"

struct BeltScreenTest : BeltScreen {
    QString clock() const { return panel->clockItem->text(); }
    void waitUntil(const char* time)
    {
        for (int turns = 0; clock() != time && turns < 1000; ++turns) {
            panels().HideUI("UIPanel_WatchAD"); // the player wants no more goods
            run(.5);
        }
    }
    int seen() const // how many items on the board are in sight
    {
        const auto& items = board().Items().items();
        return int(std::ranges::count_if(items, [&](auto& item) {
            const auto* view = panel->mergeController->ViewOf(item);
            return view && view->IsHome();
        }));
    }
    int views() const
    {
        int found = 0;
        const auto count = [&](auto& self, const QQuickItem* root) -> void {
            for (auto* child : root->childItems()) {
                found += qobject_cast<MergeItem*>(child) != nullptr;
                self(self, child);
            }
        };
        count(count, panel->mergeController);
        return found;
    }
    void playOn() // merges two items, or takes one from the belt
    {
        const auto lying = board().Items().items();
        for (const auto& one : lying)
            for (const auto& other : lying)
                if (one != other && one->CanMergeWith(*other))
                    return drag(at(one->GridPos), at(other->GridPos));
        if (const auto riding = plates(); !riding.isEmpty())
            click(riding.first());
    }
    void expectAllInPlace()
    {
        run(1);
        EXPECT_EQ(views(), board().Items().size()) << "something is doubled, or stuck in the air";
        EXPECT_EQ(seen(), board().Items().size());
    }
};

TEST_F(BeltScreenTest, WhatRidesByIsTappedAndDraggedAndServed)
{
    emptyBoard();
    run(3);
    auto* plate = plates()[0];
    const auto tapped = plate->ItemData();
    press(centerOf(plate));
    run(.25); // the plate rides on under the finger
    release(centerOf(plate) + QPointF(0, 60));
    run(.4);
    EXPECT_TRUE(board().Has(tapped)) << "it was hit where it was";

    plate = plates()[1];
    const auto dragged = plate->ItemData();
    drag(centerOf(plate), at({ 3, 4 }));
    EXPECT_EQ(board().ItemAt({ 3, 4 }), dragged);
    expectAllInPlace();
    picture("belt");

    const QString first = wanted();
    put({ 5, 7 }, first);
    board().AddOrRemoveItemData();
    run(.5);
    const auto isMarked = [&] { return BoardOrders::WantedItems(MergeLevelType::quickly_rotate).contains(first); };
    EXPECT_TRUE(isMarked());
    click(at({ 5, 7 }));
    click(at({ 5, 7 })); // a quick second tap serves nothing more
    EXPECT_FALSE(isMarked());
    EXPECT_TRUE(board().IsEmpty({ 5, 7 })) << "it is booked with the tap";
    run(1.5);
    EXPECT_NE(wanted(), first);
    EXPECT_EQ(panel->property("served").toInt(), 1);

    const auto late = plates()[0]->ItemData();
    const QPointF finger = centerOf(plates()[0]);
    press(finger);
    run(14);
    release(finger);
    EXPECT_TRUE(board().Has(late)) << "its plate has left under the finger";
    expectAllInPlace();
}

TEST_F(BeltScreenTest, AWonRunPaysAndLeadsBackToTheBoard)
{
    for (int moves = 0; !panel->t_thanks->isVisible() && moves < 300; ++moves) {
        playOn();
        run(.4);
    }
    EXPECT_TRUE(panel->t_thanks->isVisible());
    panel->btn_addItemCount->onClick();
    run(1);
    EXPECT_FALSE(panels().TryGetUI("UIPanel_WatchAD")) << "nobody needs more goods now";
    picture("belt-won");
    run(3);
    auto* prizes = panels().TryGetUI<UIPanel_ShowRewards>("UIPanel_ShowRewards");
    ASSERT_TRUE(prizes);
    click(prizes->btnClose);
    run(8);
    EXPECT_TRUE(panels().IsFirstUI("UIPanel_Merge"));
    EXPECT_EQ(MergeLevelManager::Instance().CurrentLevelType(), MergeLevelType::mainLine);
    EXPECT_FALSE(OrderQuicklyMergeManager::ShowQuicklyMergePanel()) << "until tomorrow";
}

static UIPanelData_WatchAD offer()
{
    const auto nothing = [] {};
    return { "", "", 100, "", nothing, nothing };
}

// Whatever comes between, an item that a finger held is on its plate, on the board or with Max.
TEST_F(BeltScreenTest, WhatAFingerHoldsIsNeverDoubledOrStuck)
{
    const QPointF beside(540, 2000);
    const struct {
        const char* what;
        std::function<void()> happens;
        bool returns;
    } cases[] = {
        { "it is let go beside the board", [&] { release(beside); }, true },
        { "it is let go over another one", [&] { release(at(BoardCell(1, 1))); }, true },
        { "a popup comes", [] { panels().ShowUI(offer(), { .skipHide = true }); }, true },
        { "the menu opens", [&] { panel->btn_Close->onClick(); }, true },
        { "the plate has left", [&] { run(14), release(beside); }, false },
    };
    for (const auto& [what, happens, returns] : cases) {
        SCOPED_TRACE(what);
        emptyBoard();
        put({ 1, 1 }, "Tulip_1");
        board().AddOrRemoveItemData();
        run(3);
        QPointer<UI_RotateMergeMoveItem> plate = plates()[1];
        const auto item = plate->ItemData();
        press(centerOf(plate));
        for (const double x : { 200, 400, 540 })
            moveTo({ x, 1300 });
        EXPECT_EQ(views(), 2);
        happens();
        run(.5);
        release({ 540, 1300 });
        expectAllInPlace();
        EXPECT_FALSE(board().Has(item));
        EXPECT_EQ(plate->isVisible() && plate->ItemData() == item, returns);
        panels().HideUI("UIPanel_WatchAD");
        run(1);
        panel->go_startPop->Close();
        run(1);
    }
}

TEST_F(BeltScreenTest, TheClockStandsWhileNobodyCanPlay)
{
    const auto expectStill = [this](const char* why) {
        run(.5);
        const auto before = clock();
        const double place = plates()[0]->y();
        run(5);
        EXPECT_EQ(clock(), before) << why;
        EXPECT_EQ(plates()[0]->y(), place) << why;
    };
    run(3);
    panels().ShowUI(UIPanelDataBase("UIPanel_NeedleTutor", UIShowLayer::Popup));
    expectStill("a popup lies over it");
    panels().HideUI("UIPanel_NeedleTutor");
    run(1);
    click(panel->btn_Close);
    expectStill("a tap on the cross only opens the menu");
    click(panel->go_startPop->close);
    run(.5);
    const auto before = clock();
    run(3);
    EXPECT_NE(clock(), before);
    appPause().changed(true);
    appPause().changed(false);
    expectStill("a player who comes back finds the way first");
}

TEST_F(BeltScreenTest, WhoClosesTheMenuBeforeTheStartIsBackOnTheBoard)
{
    click(panel->btn_Close);
    run(1);
    click(panel->btn_leave);
    run(6);
    ASSERT_TRUE(panels().IsFirstUI("UIPanel_Merge"));
    ASSERT_TRUE(OrderQuicklyMergeManager::ShowQuicklyMergePanel());
    run(4);
    panel = panels().TryGetUI<UIPanel_RotateMerge>("UIPanel_RotateMerge");
    click(panel->go_startPop->close);
    run(6);
    EXPECT_TRUE(panels().IsFirstUI("UIPanel_Merge"));
}

TEST_F(BeltScreenTest, WhenTheBellRingsTheTimeThatIsBoughtIsThere)
{
    Currencies::Instance().Add(CurrencyID::Coins, 1000, "test");
    waitUntil("0:03");
    const auto item = put({ 2, 2 }, "Tulip_1");
    board().AddOrRemoveItemData();
    run(.5);
    press(at({ 2, 2 }));
    moveTo({ 400, 1300 });
    moveTo({ 540, 1300 });
    run(5);
    EXPECT_EQ(clock(), "0:00");
    release(at({ 4, 4 }));
    EXPECT_EQ(item->GridPos, BoardCell(2, 2));
    expectAllInPlace();
    click(findItem(panels().TryGetUI("UIPanel_WatchAD"), "pay"));
    run(.9);
    EXPECT_TRUE(clock() == "0:30" || clock() == "0:29") << clock().toStdString();
    run(2);
    EXPECT_FALSE(plates().isEmpty()) << "there is something to use it for";
    waitUntil("0:00");
    run(2);
    panels().HideUI("UIPanel_WatchAD");
    run(6);
    EXPECT_TRUE(panels().IsFirstUI("UIPanel_Merge")) << "who doesn't want more time goes home";
}
