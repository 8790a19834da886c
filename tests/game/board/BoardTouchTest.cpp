// A player without any plan uses two fingers on the board, throws items off the screen, and leaves at any moment.
#include "engine/run/Random.h"
#include "tests/support/BoardScreen.h"
#include <QTest>

struct BoardTouch : BoardScreen, testing::WithParamInterface<int> {
    // The parameter is the seed, so a run that went wrong can be played again touch by touch.
    BoardTouch() { chance().seed(GetParam()); }

    // Three times out of four the pause is at most a tenth of a second, so touches often fall into
    // movements that haven't ended.
    void wait() { run(chance().between(0, chance().below(4) ? .1 : .8)); }
    BoardCell anyCell() { return board().Cells[chance().below(int(board().Cells.size()))]; }
    // Reaches beyond the canvas on each side, so items are also let go where there is no cell.
    QPointF anywhere() { return { chance().between(-300, 1400), chance().between(-300, 2500) }; }
    MergeItemPtr anyItem()
    {
        const auto& items = board().Items().items();
        return items.isEmpty() ? nullptr : items[chance().below(int(items.size()))];
    }

    // Chance alone would seldom bring two equal items together, so this looks for a partner. If
    // there is none, nothing is touched.
    void dragPair()
    {
        const auto item = anyItem();
        if (!item)
            return;
        for (const auto& other : board().Items())
            if (item->CanMergeWith(*other))
                return drag(at(item->GridPos), at(other->GridPos), 1 + chance().below(6));
    }
    void twoFingers()
    {
        // One device serves all calls, as it stays registered with Qt.
        static auto* const device = QTest::createTouchDevice();
        const auto pixel = [](QPointF canvas) { return stage().canvasToWindow(canvas).toPoint(); };
        const QPointF first = at(anyCell()), second = at(anyCell());
        auto fingers = QTest::touchEvent(&stage().window, device);
        fingers.press(0, pixel(first)).commit();
        // Each event has to name both fingers. One that doesn't move is given as stationary, or Qt
        // wouldn't know that it is still down.
        fingers.stationary(0).press(1, pixel(second)).commit();
        for (int i = 0; i < 4; ++i) {
            fingers.move(0, pixel(at(anyCell()))).move(1, pixel(at(anyCell()))).commit();
            run(.02);
        }
        // The first finger leaves while the second stays down, so the end of one touch must not
        // end the other.
        fingers.release(0, pixel(at(anyCell()))).stationary(1).commit();
        fingers.release(1, pixel(second)).commit();
    }

    // Of the 60 numbers, 40 to 59 fall to the default, so a third of all touches tries to merge.
    // That keeps the board from filling up for good.
    void play(int what = chance().below(60))
    {
        switch (what) {
        case 0 ... 9: {
            const auto cell = anyCell();
            // Counts down to zero inclusive, which makes one to eight taps, quick enough to hit an
            // item that is just changing.
            for (int taps = chance().below(8); taps >= 0; --taps) {
                tap(cell);
                run(.03);
            }
            return;
        }
        case 10 ... 14:
            return drag(at(anyCell()), at(anyCell()));
        case 15 ... 17:
            return drag(at(anyCell()), anywhere());
        case 18 ... 19:
            return twoFingers();
        case 20 ... 23:
            return drag(at(anyCell()), storeAt(chance().below(5)));
        case 24 ... 25:
            return click(storeAt(chance().below(5)));
        case 26 ... 27:
            return drag(storeAt(chance().below(5)), at(anyCell()));
        case 28:
            if (controller->currentSelectItemData() && !controller->IsRevoking())
                controller->SellSelectedItem();
            return;
        case 29 ... 32: { // something of any kind comes from elsewhere
            const auto& all = MergeItemDefinition::All();
            const auto* some = all[chance().below(int(all.size()))];
            // Needs a free cell, and leaves out what can't be moved, since such items would block
            // the board more and more.
            if (const auto cell = board().TryGetNearEmptyGrid(anyCell()); cell && some->CanMove)
                put(*cell, some->PrefabName);
            return;
        }
        case 33:
            Currencies::Instance().Add(CurrencyID::Energy, 50, "test");
            return;
        case 34: // an order takes something
            if (const auto item = anyItem())
                board().DeleteItemInMapAndStore(item->PrefabName());
            return;
        // The release comes after the panel was hidden and shown again, so a drag must survive
        // that or end cleanly.
        case 35: // the panel goes under the finger, and comes back
            press(chance().below(2) ? at(anyCell()) : storeAt(chance().below(5)));
            moveTo(at(anyCell()));
            panel->setVisible(false);
            run(.1);
            panel->setVisible(true);
            return release(at(anyCell()));
        case 36:
            press(at(anyCell()));
            moveTo(at(anyCell()));
            // The map goes away in the middle of a drag, and the finger lifts before a new one is
            // made.
            controller->CleanMap();
            run(.1);
            release(at(anyCell()));
            return controller->InitMapInfo(panel);
        case 37:
            // Works on a copy of the list, because opening a bubble takes it out of the list being
            // walked through.
            for (const auto& bubble : QList(board().bubbleDataList.items()))
                controller->Show(BoardRules::OpenBubble(bubble));
            return;
        case 39: { // another board opens before this one has closed
            auto& boards = MergeLevelManager::Instance();
            press(at(anyCell()));
            boards.ChangeMergeLevelByLevelType(MergeLevelType::daily1);
            // The finger goes down on one board and comes up after the other has been opened, so
            // the drag must not carry an item across.
            run(1.1);
            moveTo(at(anyCell()));
            release(at(anyCell()));
            boards.ChangeMergeLevelByLevelType(MergeLevelType::mainLine);
            return;
        }
        case 38: // time flies
            return passSeconds(chance().below(600));
        default:
            return dragPair();
        }
    }
};

TEST_P(BoardTouch, WhatIsSeenIsWhatLiesThere)
{
    for (int touches = 1; touches <= 3000; ++touches) {
        play();
        wait();
        // Looking only after each 300 touches leaves the game restless in between. The seed and
        // this count together lead back to a failure.
        if (touches % 300)
            continue;
        run(3);
        // Some views move by themselves every now and then: wait until they rest.
        for (int left = 100; left && !wrongViews().isEmpty(); --left)
            run(.1);
        ASSERT_EQ(wrongViews(), "") << touches;
    }
    picture("board-played");
}

// Parts of producers come only out of chests, and two of one level are worth one of the next.
static qint64 worthOfParts()
{
    qint64 sum = 0;
    const auto& board = *MergeMapData::Open();
    for (const auto* list : { &board.Items(), &board.storePackList })
        for (const auto& item : *list)
            if (item->PrefabName().startsWith("Blender_") || item->PrefabName().startsWith("Drawer_"))
                sum += 1 << item->Definition.ChainPosition;
    return sum;
}

TEST_P(BoardTouch, NothingIsLostOrDoubled)
{
    emptyBoard();
    qint64 worth = 0;
    for (int touches = 1; touches <= 3000; ++touches) {
        const int what = chance().below(60);
        // Selling and orders take parts away and gifts bring some of any kind, which would change
        // the sum. Those numbers put a part of the first level on the board instead, worth 2.
        if (what < 28 || what > 34)
            play(what);
        else if (const auto cell = board().TryGetNearEmptyGrid(anyCell())) {
            put(*cell, chance().below(2) ? "Blender_1" : "Drawer_1");
            worth += 2;
        }
        // Checked before any time passes, so the sum must hold even while the views are still
        // moving.
        ASSERT_EQ(worthOfParts(), worth) << touches << ", " << what;
        wait();
    }
    run(.1); // saves the last step
    delete panel;
    // Seven numbers in 60 add a part, about 350 in 3000 touches, or 700 in worth when there is
    // room. Too little would mean that the test has hardly merged anything.
    EXPECT_GT(worth, 400); // more than the board could hold without merging
    // A kill gives the game no chance to save on its way out, so what comes back is what was saved
    // while playing.
    restartGame(&SavedGameTest::kill);
    EXPECT_EQ(worthOfParts(), worth);
}
INSTANTIATE_TEST_SUITE_P(, BoardTouch, testing::Values(1, 2, 3));
