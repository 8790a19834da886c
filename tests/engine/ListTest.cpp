/*
 * Checks a list that shows many rows with few cells, which it fills anew as rows come into view.
 * The tests own the data: sizes holds the extent of each row, and the list reads it through count,
 * sizeAt and bind. A test changes sizes first and then calls changed() with the first row that
 * differs, or reload(). check() compares the rows in view with sizes. Several tests make such
 * changes from inside the list's own callbacks.
 */
#include "engine/scene/RecyclingList.h"
#include "engine/scene/Touch.h"
#include "tests/support/Game.h"

namespace {

// A cell starts with row -1, so one that was never filled can't pass for row 0. It sets only its
// width; the height has to come from the list.
const QByteArray upright = R"(RecyclingList { width: 1080; height: 2000; view: flick
    Flickable { id: flick; anchors.fill: parent }
    cell: Component { TouchItem { property int row: -1; width: 1080 } } })";
const QByteArray sideways = R"(RecyclingList { width: 1080; height: 200; view: flick; sideways: true
    Flickable { id: flick; anchors.fill: parent }
    cell: Component { TouchItem { property int row: -1; height: 200 } } })";

// The row must have a cell, as the pointer isn't tested here.
int contentOf(RecyclingList* list, int row) { return list->cellOf(row)->property("row").toInt(); }

struct ListTest : GameTest {
    RecyclingList* make(const QByteArray& qml, int rows)
    {
        // Gives sizes from 100 to 299 that don't repeat within 200 rows: rows 0, 1 and 6 get 100,
        // 137 and 122. So a cell with its neighbour's place or size is noticed.
        for (int i = 0; i < rows; ++i)
            sizes.push_back(100 + i * 37 % 200);
        auto* list = qobject_cast<RecyclingList*>(fromText(qml));
        list->count = [this] { return int(sizes.size()); };
        list->sizeAt = [this](int row) { return sizes[row]; };
        // Leaves the row number in the cell for check(), and gathers the cells in a set, which
        // shows how many different ones were used.
        list->bind = [this](QQuickItem* cell, int row) {
            cell->setProperty("row", row);
            cells.insert(cell);
        };
        list->reload();
        return list;
    }
    double startOf(int row) const { return std::accumulate(sizes.begin(), sizes.begin() + row, 0.); }

    // Every row in view stands where the sizes say, with its own content.
    void check(RecyclingList* list, bool isSideways = false)
    {
        const double from = list->position(), to = from + (isSideways ? list->width() : list->height());
        for (int row = 0; row < int(sizes.size()); ++row) {
            // Passes over rows that end before the view or begin after it, including those that
            // just touch its edge.
            if (startOf(row) + sizes[row] <= from || startOf(row) >= to)
                continue;
            auto* cell = list->cellOf(row);
            // A failed ASSERT leaves only check(), not the test that called it.
            ASSERT_TRUE(cell && cell->isVisible()) << row;
            EXPECT_EQ(isSideways ? cell->x() : cell->y(), startOf(row));
            EXPECT_EQ(isSideways ? cell->width() : cell->height(), sizes[row]);
            EXPECT_EQ(contentOf(list, row), row);
        }
    }

    std::vector<double> sizes;
    QSet<QQuickItem*> cells;
};

}

TEST_F(ListTest, ShowsThousandsOfRowsWithAFewCells)
{
    auto* list = make(upright, 5000);
    EXPECT_EQ(list->length(), startOf(5000));
    for (const int row : { 0, 1, 777, 3000, 4999 }) {
        list->jump(row);
        // Near the end fewer than 2000 units are left to show, so the position stops at the length
        // less the view's height.
        EXPECT_EQ(list->position(), std::min(startOf(row), startOf(5000) - 2000));
        check(list);
        EXPECT_EQ(contentOf(list, row), row);
    }
    list->reload(1);
    EXPECT_EQ(list->position(), startOf(5000) - 2000);
    // As no row is smaller than 100, at most 21 can meet a view of 2000. The same cells have to
    // serve all the places visited.
    EXPECT_LT(cells.size(), 30);
}

TEST_F(ListTest, ScrollsByFinger)
{
    auto* list = make(upright, 200);
    drag({ 500, 1500 }, { 500, 500 });
    const double dragged = list->position();
    // Less than the full 1000 of the drag, as part of the way may pass before the view takes the
    // move for a drag.
    EXPECT_GT(dragged, 700);
    run(2); // the list goes on for a while without the finger
    EXPECT_GT(list->position(), dragged + 100);
    check(list);
}

TEST_F(ListTest, GlidesToARow)
{
    auto* list = make(upright, 200);
    list->jump(100, .5);
    run(.25);
    EXPECT_GT(list->position(), 0);
    EXPECT_LT(list->position(), startOf(100));
    check(list);
    // By now .55 s have passed, so the glide of half a second must have arrived, and at the exact
    // place.
    run(.3);
    EXPECT_EQ(list->position(), startOf(100));
}

TEST_F(ListTest, FingerTakesOverAGlide)
{
    auto* list = make(upright, 200);
    list->jump(10, 3);
    run(.5);
    press({ 500, 500 });
    run(.2); // the glide runs on until the finger moves
    const double place = list->position();
    for (int y = 510; y <= 900; y += 10)
        moveTo(QPointF(500, y));
    // The finger went down by 400, which takes the position back; the margin allows for the way
    // before the drag begins.
    EXPECT_NEAR(list->position(), place - 350, 100);
}

TEST_F(ListTest, KeepsTheReadersPlace)
{
    auto* list = make(upright, 200);
    list->jump(50);
    auto* read = list->cellOf(52);
    const auto placeOf = [&](QQuickItem* cell) { return cell->mapToItem(list, {}).y(); };
    const double place = placeOf(read);

    sizes.insert(sizes.begin() + 10, { 333, 444 });
    // The two rows add 333 + 444 = 777 above the reader, so the position has to grow by as much.
    // Row 52 is now row 54 and keeps its very cell.
    list->changed(10);
    EXPECT_EQ(list->cellOf(54), read); // nothing under a finger is swapped
    EXPECT_EQ(placeOf(read), place);
    check(list);

    sizes.push_back(555); // below, out of sight
    list->changed(202);
    EXPECT_EQ(placeOf(read), place);

    // Three rows fewer above turn row 54 into row 51.
    sizes.erase(sizes.begin() + 20, sizes.begin() + 23);
    list->changed(20);
    EXPECT_EQ(list->cellOf(51), read);
    EXPECT_EQ(placeOf(read), place);
    check(list);
}

TEST_F(ListTest, FollowsTheEnd)
{
    auto* list = make(upright, 200);
    list->reload(1);
    sizes.push_back(555);
    list->changed(200);
    // A reader at the end is taken along to the new end, unlike one in the middle, whom a new last
    // row doesn't move.
    EXPECT_EQ(list->position(), startOf(201) - 2000);
    check(list);
    list->jump(0);
    sizes.insert(sizes.begin(), 222); // the reader at the start sees the new first row
    list->changed(0);
    EXPECT_EQ(list->position(), 0);
    check(list);
    EXPECT_EQ(contentOf(list, 0), 0);
}

TEST_F(ListTest, HasRoomAboveItsRows)
{
    auto* list = make(QByteArray(upright).replace("view: flick", "view: flick; head: 900"), 200);
    EXPECT_EQ(list->length(), 900 + startOf(200));
    EXPECT_EQ(list->cellOf(0)->y(), 900);
    // At 300 the 900 units of room are still in view, so the reader counts as being at the start
    // and nothing moves. At row 20 the position grows by the new row's 222.
    list->view->setProperty("contentY", 300);
    for (const int row : { 0, 20 }) { // one reader still sees the room above, the other has read on
        if (row)
            list->jump(row);
        const double place = list->position();
        sizes.insert(sizes.begin(), 222);
        list->changed(0);
        EXPECT_EQ(list->position(), row ? place + 222 : place);
    }
}

TEST_F(ListTest, HoldsUnderAFingerWhileRowsComeAbove)
{
    auto* list = make(upright, 200);
    list->jump(50);
    press({ 500, 500 });
    for (int y = 510; y <= 700; y += 10)
        moveTo({ 500, double(y) });
    auto* read = list->cellOf(50);
    const double place = read->mapToItem(list, {}).y();
    // This adds 1000 above in the middle of a drag. The next move of 10 may still shift the row by
    // only 10, so the drag has to reckon from the new position.
    sizes.insert(sizes.begin(), 1000);
    list->changed(0);
    moveTo({ 500, 710 });
    EXPECT_NEAR(read->mapToItem(list, {}).y(), place + 10, 1);
    release({ 500, 710 });
}

TEST_F(ListTest, CellsMayGoInTheirOwnClick)
{
    auto* list = make(upright, 50);
    auto* cell = qobject_cast<TouchItem*>(list->cellOf(3));
    // The handler destroys the very cell it is called from, so the list has to manage without it
    // while the click is still running.
    cell->onClick = [&] {
        destroyItem(cell);
        sizes.erase(sizes.begin() + 3);
        list->changed(3);
    };
    click(cell);
    run(.1);
    check(list);
}

TEST_F(ListTest, RowsMayChangeWhileACellIsFilled)
{
    auto* list = make(upright, 50);
    const auto fill = list->bind;
    list->bind = [&](QQuickItem* cell, int row) {
        // No row may be filled that is gone by now, even if it was in view when the reload began.
        ASSERT_LT(row, int(sizes.size()));
        // Only row 0 has the size 100, and the second condition stops holding after the cut, so
        // the list shrinks to five rows once, in the midst of filling.
        if (sizes[row] == 100 && sizes.size() > 5) { // while a row is filled, all from the sixth on go
            sizes.resize(5);
            list->changed(5);
        }
        fill(cell, row);
    };
    list->reload();
    run(.1);
    check(list);
    EXPECT_EQ(list->length(), startOf(5));
    EXPECT_EQ(list->cellOf(5), nullptr);
}

TEST_F(ListTest, RowsMayChangeWhileACellLetsGoOfTheFinger)
{
    auto* list = make(upright, 20);
    auto* held = qobject_cast<TouchItem*>(list->cellOf(3));
    // Called when the list takes the pressed cell away, so a second changed() starts before the
    // first, changed(3), is done.
    held->onCancel = [&] { // what was lifted from the list goes back into it
        sizes.push_back(100);
        list->changed(0);
    };
    press(centerOf(held));
    sizes.erase(sizes.begin() + 3);
    list->changed(3);
    run(.1);
    check(list);
    QSet<int> rows;
    // Goes through all the siblings, since cellOf() names just one cell for a row and would hide a
    // second one showing the same.
    for (const auto* cell : held->parentItem()->childItems())
        if (cell->isVisible()) {
            EXPECT_FALSE(rows.contains(cell->property("row").toInt())) << "two cells in one place";
            rows << cell->property("row").toInt();
        }
}

TEST_F(ListTest, ACellMaySendTheReaderElsewhere)
{
    auto* list = make(upright, 200);
    const auto fill = list->bind;
    list->bind = [&](QQuickItem* cell, int row) {
        fill(cell, row);
        // Row 3 begins at 100 + 137 + 174 = 411, in view at the start, so the jump comes while
        // reload() is still filling cells. The jump must win.
        if (row == 3)
            list->jump(100);
    };
    list->reload();
    run(.1);
    EXPECT_EQ(list->position(), startOf(100));
    check(list);
}

TEST_F(ListTest, AFaultWhileItScrollsIsLogged)
{
    auto* list = make(upright, 200);
    // Thrown while Qt handles the scrolling, and exceptions may not pass through its event
    // handling, so this one has to be caught on the way and logged.
    list->count = []() -> int { throw std::runtime_error("broken"); };
    drag({ 500, 1500 }, { 500, 500 });
    EXPECT_TRUE(logged.contains("fault in bind: broken"));
}

TEST_F(ListTest, EmptiesAndFillsAgain)
{
    auto* list = make(upright, 20);
    // Empties sizes while the callbacks stay in place, and keeps the rows for filling the list
    // again.
    const auto kept = std::exchange(sizes, {});
    list->reload();
    EXPECT_EQ(list->cellOf(0), nullptr);
    EXPECT_EQ(list->length(), 0);
    for (auto* cell : cells)
        EXPECT_FALSE(cell->isVisible());
    sizes = kept;
    list->reload();
    check(list);
}

TEST_F(ListTest, RunsSideways)
{
    auto* list = make(sideways, 300);
    list->jump(100);
    check(list, true);
    drag({ 900, 100 }, { 300, 100 });
    // The finger travels 600 units; what passes before the drag begins may cost less than 200 of
    // them.
    EXPECT_GT(list->position(), startOf(100) + 400);
    check(list, true);
}
