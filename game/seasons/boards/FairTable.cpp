#include "game/seasons/boards/FairTable.h"
#include "engine/drawing/Picture.h"
#include "engine/scene/Node.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/board/view/MergeGrid.h"
#include "game/seasons/boards/FairBoard.h"
#include "game/seasons/boards/FairPlace.h"

REGISTER(FairTable)

namespace {
struct Colours {
    QColor frame, gap; // around the cells, and between them
    QColor ground;     // below the table
};
}

static const Colours& coloursOf(MergeLevelType board)
{
    using L = MergeLevelType;
    static const QMap<L, Colours> all {
        { L::dungeon1, { 0xA66C3C, 0x7A5448, 0x8A6058 } },
        { L::dungeon2, { 0xF08DB1, 0xD9709C, 0xB694E0 } },
        { L::dungeon3, { 0x9A6B3E, 0x78A83E, 0x8FC050 } },
        { L::dungeon4, { 0xB8683E, 0xA85E38, 0x8A5240 } },
        { L::dungeon5, { 0xE0A93A, 0x8E2340, 0x7A2244 } },
        { L::branch_SpurLine4, { 0xD39A5E, 0x3CC3CC, 0xFFE9B8 } },
        { L::branch_SpurLine5, { 0x8A5A44, 0x96684C, 0xC6E0D2 } },
        { L::branch_SpurLine6, { 0xF2C24A, 0xB07AC4, 0xDDB8EA } },
        { L::branch_SpurLine7, { 0x2F6B57, 0x4A8FC4, 0xE0B07A } },
        { L::branch_SpurLine8, { 0xF09A4A, 0x3FA488, 0xE9BE84 } },
        { L::halloween, { 0x6A45B0, 0x4A2A88, 0x4A2A88 } },
        { L::christmas, { 0xD8434A, 0xC23B40, 0xDCEBFA } },
        { L::lover, { 0xF08DB1, 0xD9668C, 0x8CC497 } },
        { L::thanksgiving, { 0xB04A32, 0xB07430, 0xEFC76A } },
        { L::newYear, { 0xF0B030, 0xB5302C, 0xA82A34 } },
    };
    const auto found = all.find(board);
    return found == all.end() ? *all.begin() : *found;
}

// A faint print of a thing of the fair, where there are no cells. In its own colours it would be taken for goods.
static void paintPrint(QPainter& painter, QPointF middle, double side, const QString& thing)
{
    painter.setOpacity(.28);
    paintPicture(painter, paint::square(middle, side), { .address = thing, .tint = 0xFFF0E0, .grey = true });
    painter.setOpacity(1);
}

static void paintTable(QPainter& painter, const QRectF& rect, MergeLevelType board)
{
    constexpr double height = 1264; // down to where the bar and the buttons lie
    const QColor frame = coloursOf(board).frame, ground = coloursOf(board).ground;
    const QRectF table(rect.x(), rect.y(), rect.width(), height), below = rect.adjusted(0, height, 0, 0);
    painter.fillRect(below, paint::down(below, { { 0, ground }, { 1, ground.darker(118) } }));
    painter.fillRect(table, paint::down(table, { { 0, frame.lighter(118) }, { .5, frame }, { 1, frame.darker(115) } }));
    painter.fillRect(QRectF(rect.x(), below.y() - 8, rect.width(), 8), frame.darker(190));
    FairPlace::PaintEdge(painter, rect, board);
    const double beside = (rect.width() - 1080) / 2;
    if (beside < 200) // only on a tablet there is room
        return;
    const auto& look = FairBoard::Of(board);
    const QStringList all = look.things + QStringList { look.picture };
    for (int i = 0; i < 6; ++i)
        paintPrint(painter, { i % 2 ? rect.right() - beside / 2 : rect.x() + beside / 2, table.y() + 190 + 180 * i },
            170, all[i % all.size()]);
}

static void paintMat(QPainter& painter, const QRectF& rect, MergeLevelType board)
{
    const auto& colours = coloursOf(board);
    const QRectF hollow = rect.adjusted(6, 6, -6, -6), mat = hollow.adjusted(3, 4, -3, -4);
    paint::box(painter, hollow, 24, colours.frame.darker(190));
    paint::box(painter, mat, 22, paint::down(mat, { { 0, colours.gap.lighter(108) }, { 1, colours.gap.darker(112) } }));
    const auto* map = MergeLevelManager::Instance().Find(board);
    int rows = map ? 0 : boardRows;
    for (const auto cell : map ? map->Cells : QList<BoardCell>())
        rows = std::max(rows, cell.y);
    const double free = (boardRows - rows) * MergeGrid::side / 2; // above the cells, and below them
    const double aside = (boardRows * MergeGrid::side - free) / 2;
    const QStringList things = FairBoard::Of(board).things;
    for (int i = 0; free > 0 && i < 18; ++i)
        paintPrint(painter,
            { rect.x() + 65 + 118 * (i / 2), rect.center().y() + (i % 2 ? aside : -aside) + (i / 2 % 2 ? 10 : -10) },
            42, things[i / 2 % things.size()]);
}

void FairTable::paint(QPainter& painter, const QRectF& rect) const
{
    (isMat() ? paintMat : paintTable)(painter, rect, MergeLevelType(board()));
}
