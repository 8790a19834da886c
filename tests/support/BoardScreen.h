// A small screen around a board: ground, storage and bag.
#pragma once
#include "game/board/controller/MergeController.h"
#include "game/board/controller/UIMergeBase.h"
#include "game/board/view/BubbleItem.h"
#include "game/board/view/MergeItem.h"
#include "game/board/view/StoreItem.h"
#include "tests/support/Boards.h"

class TestBoardPanel : public UIMergeBase {
    Q_OBJECT
    REF(QQuickItem, strip)
public:
    void RefreshBottomStore(int, bool) override
    {
        const auto& stored = MergeMapData::Open()->storePackList.items();
        int place = 0;
        for (auto* child : strip->childItems())
            if (auto* item = qobject_cast<StoreItem*>(child)) {
                item->InitItem(place, stored.value(place));
                ++place;
            }
    }
};

struct BoardScreen : BoardTest {
    BoardScreen();
    ~BoardScreen() override { delete panel; }

    QPointF at(BoardCell cell) const { return controller->CanvasCenterOf(cell); }
    void tap(BoardCell cell) { click(at(cell)); }
    QPointF storeAt(int place) const { return centerOf(panel->strip->childItems()[place]); }
    // How the screen differs from the model after all has come to rest. Empty: it doesn't.
    QString wrongViews() const;

    QPointer<TestBoardPanel> panel;
    MergeController* controller;
};
