#include "game/board/view/MergeGrid.h"
#include "engine/data/Catalogue.h"
#include "engine/drawing/Picture.h"
#include "ui/widgets/paint/UiPart.h"
#include <QRegularExpression>

// Each festival's atlas calls its floor by another name.
static QString addressOf(MergeLevelType type)
{
    switch (type) {
    case MergeLevelType::halloween:
    case MergeLevelType::branch_halloween:
        return "RemoteAtlas_Halloween[LevelFloor_Halloween_Lattice1]";
    case MergeLevelType::christmas:
    case MergeLevelType::branch_christmas:
        return "RemoteAtlas_Christmas[LevelFloor_Christmas2]";
    case MergeLevelType::lover:
        return "RemoteAtlas_Lover[LevelFloor_Lattice]";
    case MergeLevelType::thanksgiving:
        return "RemoteAtlas_Thanksgiving[LevelFloor_Lattice]";
    case MergeLevelType::newYear:
        return "RemoteAtlas_NewYear[LevelFloor_Lattice]";
    default: {
        const QString name = GetName(type);
        return "UISpriteAtlas_" + name.left(1).toUpper() + name.mid(1) + "_Map[Lattice1]"; // _Dungeon1_, _Daily2_, …
    }
    }
}

MergeGrid::Floor MergeGrid::FloorOf(MergeLevelType type)
{
    const auto existing = [](const QString& address) { return catalogue().has(address) ? address : QString(); };
    static const QRegularExpression end("1?\\]$");
    const QString odd = addressOf(type);
    return { existing(odd), existing(QString(odd).replace(end, "2]")) };
}

void MergeGrid::Build(const QList<BoardCell>& cells, const Floor& floor)
{
    m_floor = floor;
    for (auto* part : m_cells)
        if (part)
            part->setVisible(false);
    BoardCell last;
    for (const auto cell : cells) {
        auto*& part = m_cells[indexOf(cell)];
        if (!part) {
            part = new UiPart(this);
            part->setSize({ side, side });
            part->setPosition(CornerOf(cell));
        }
        part->setVisible(true);
        last = { std::max(last.x, cell.x), std::max(last.y, cell.y) };
    }
    setSize({ last.x * side, last.y * side });
}

void MergeGrid::Show(BoardCell cell, paint::CellFace face)
{
    const bool isOdd = (cell.x + cell.y) % 2;
    const bool isOwn = face == paint::CellFace::Plain && !m_floor.odd.isEmpty();
    const QString floor = isOwn ? (isOdd ? m_floor.odd : m_floor.even) : QString();
    m_cells[indexOf(cell)]->Show({ QString("cell%1%2%3").arg(int(face)).arg(isOdd).arg(isOwn) + floor,
        [=](QPainter& painter, const QRectF& rect) {
            if (!isOwn)
                paint::cell(painter, face, isOdd);
            else if (!floor.isEmpty())
                paintPicture(painter, rect, { .address = floor });
        } });
}

BoardCell MergeGrid::CellAt(QPointF point)
{
    return { int(std::ceil(point.x() / side)), int(std::ceil(point.y() / side)) };
}
