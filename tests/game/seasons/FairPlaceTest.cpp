/*
 * Checks that each board of the fair has its two floor tiles, its figure and its place in the
 * catalogue with a picture that isn't empty, and that a place reaches into opposite corners of
 * rooms of very different shapes.
 */
#include "game/seasons/boards/FairPlace.h"
#include "engine/data/Catalogue.h"
#include "game/board/view/MergeGrid.h"
#include "tests/support/Game.h"

struct FairPlaces : GameTest {
    // The names must be ones that GetLevelType knows, since its answer is used without a check.
    static QList<MergeLevelType> boards()
    {
        QList<MergeLevelType> all;
        for (const char* name : { "dungeon1", "dungeon2", "dungeon3", "dungeon4", "dungeon5", "branch_SpurLine4",
                 "branch_SpurLine5", "branch_SpurLine6", "branch_SpurLine7", "branch_SpurLine8", "halloween",
                 "christmas", "lover", "thanksgiving", "newYear" })
            all << *GetLevelType(name);
        return all;
    }
};

TEST_F(FairPlaces, EachBoardHasItsGroundItsHostAndItsPlace)
{
    for (const auto board : boards()) {
        const QString name = GetName(board);
        const auto floor = MergeGrid::FloorOf(board);
        for (const QString& picture : { floor.odd, floor.even, "Figures[" + name + "_0]", "Place_" + name })
            EXPECT_FALSE(catalogue().picture(picture).picture.isEmpty()) << (name + ": " + picture).toStdString();
    }
}

TEST_F(FairPlaces, FillAnyRoom)
{
    // The stage without a place. A pixel that still looks like this later was not painted over.
    const QImage before = picture();
    FairPlace place(stage().canvas);
    place.SetBoard(int(MergeLevelType::halloween));
    for (const QSizeF size : { QSizeF(1080, 640), { 1080, 1100 }, { 300, 300 }, { 300, 900 }, { 1080, 200 } }) {
        place.setSize(size);
        run(.1);
        const QImage seen = picture();
        // Pixels for each unit of the canvas: with a picture half as wide as the canvas, the
        // corner at 4,4 is looked up at pixel 2,2.
        const double scale = seen.width() / stage().canvas->width();
        for (const QPointF corner : { QPointF(4, 4), { size.width() - 4, size.height() - 4 } }) {
            const QPoint pixel = (corner * scale).toPoint();
            EXPECT_NE(seen.pixel(pixel), before.pixel(pixel)) << size.width() << " x " << size.height();
        }
    }
}
