// The board on the screen, played by touch.
#include "engine/Touch.h"
#include "game/board/controller/MergeController.h"
#include "game/board/controller/UIMergeBase.h"
#include "game/board/view/BubbleItem.h"
#include "game/board/view/MergeItem.h"
#include "game/board/view/StoreItem.h"
#include "tests/support/Boards.h"

struct BoardView : BoardTest {
    BoardView()
    {
        panel = qobject_cast<UIMergeBase*>(fromText(R"(
UIMergeBase {
    anchors.fill: parent
    mainGroup: main
    mergeController: board
    Item {
        id: main
        anchors.fill: parent
        SheetGround { anchors.fill: parent }
        Rectangle { anchors.fill: board; anchors.margins: -14; radius: 30; color: UiPalette.board; border { width: 6; color: UiPalette.bark } }
        Row {
            id: strip
            objectName: "strip"
            anchors { horizontalCenter: parent.horizontalCenter; top: board.bottom; topMargin: 40 }
            width: 800
            height: 120
            spacing: 10
            Repeater { model: 5; StoreItem { width: 120; height: 120 } }
        }
        Picture { id: bag; objectName: "bag"; source: "1f392"; width: 130; height: 130; anchors { right: parent.right; top: strip.top } }
        MergeController { id: board; anchors.centerIn: parent; storeTrans: strip; rewardBoxTrans: bag }
    }
})"));
        controller = panel->mergeController;
        controller->InitMapInfo(panel);
        run(.5);
    }

    QPointF at(BoardCell cell) const { return controller->CanvasCenterOf(cell); }
    void tap(BoardCell cell) { click(at(cell)); }
    UIMergeBase* panel;
    MergeController* controller;
};

TEST_F(BoardView, LooksLikeABoard)
{
    tap({ 4, 4 });
    run(1);
    picture("board");
}
