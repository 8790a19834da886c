/*
 * Builds a small board screen from QML text and compares what it shows with the board's data. The
 * constructor makes the panel, connects the controller to it and fills the storage strip, then
 * gives the screen a moment to settle. wrongViews collects the item views below the controller and
 * holds them against the model, and returns the first difference as text for a failed check to
 * show.
 */
#include "tests/support/BoardScreen.h"

REGISTER(TestBoardPanel)

BoardScreen::BoardScreen()
{
    panel = qobject_cast<TestBoardPanel*>(fromText(R"(
TestBoardPanel {
    anchors.fill: parent
    mainGroup: main
    mergeController: board
    strip: strip
    Item {
        id: main
        anchors.fill: parent
        Rectangle { anchors.fill: parent; color: UiPalette.woodLight }
        Rectangle {
            anchors { fill: board; margins: -14 }
            radius: 30
            color: UiPalette.board
            border { width: 6; color: UiPalette.bark }
        }
        Row {
            id: strip
            anchors { horizontalCenter: parent.horizontalCenter; top: board.bottom; topMargin: 60 }
            spacing: 10
            Repeater { model: 5; StoreItem {} }
        }
        Picture { id: bag; source: "1f392"; width: 130; height: 130; anchors { right: parent.right; top: strip.top } }
        MergeController { id: board; anchors.centerIn: parent; storeTrans: strip; rewardBoxTrans: bag }
    }
})"));
    controller = panel->mergeController;
    // The storage is filled by hand here. RefreshBottomStore ignores both arguments and goes
    // through the strip's children; places beyond the stored items get an empty item.
    controller->InitMapInfo(panel);
    panel->RefreshBottomStore(-1, false);
    run(.1);
}

template <class T> static QList<T*> allIn(const QQuickItem* root)
{
    // Searches depth first, but doesn't look inside a match: a T within another T isn't found.
    QList<T*> found;
    for (auto* child : root->childItems())
        if (auto* one = qobject_cast<T*>(child))
            found << one;
        else
            found << allIn<T>(child);
    return found;
}

QString BoardScreen::wrongViews() const
{
    const auto seen = allIn<MergeItem>(controller);
    const auto& items = board().Items();
    // The counts are compared first, since the loop below starts from the model and would miss a
    // view that belongs to no item.
    if (seen.size() != items.size())
        return QString("%1 items are seen, %2 lie there").arg(seen.size()).arg(items.size());
    for (const auto& item : items) {
        const auto* view = controller->ViewOf(item);
        // Both points are on the canvas, so the board's own place and scale don't matter; up to 1
        // unit of difference is accepted.
        const QPointF place = view ? view->mapToItem(stage().canvas, view->boundingRect().center()) : QPointF();
        if (!view || !view->IsHome() || QLineF(place, at(item->GridPos)).length() > 1 || view->rotation()
            || view->opacity() != 1)
            return item->PrefabName() + " is not where it should be";
    }
    const auto bubbles = allIn<BubbleItem>(controller).size();
    return bubbles == board().bubbleDataList.size() ? QString() : QString("%1 bubbles are seen").arg(bubbles);
}
