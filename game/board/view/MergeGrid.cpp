#include "game/board/view/MergeGrid.h"
#include "ui/widgets/paint/UiPart.h"

void MergeGrid::Build(const QList<BoardCell>& cells)
{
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
    m_cells[indexOf(cell)]->Show({ QString("cell%1%2").arg(int(face)).arg(isOdd),
        [=](QPainter& painter, const QRectF&) { paint::cell(painter, face, isOdd); } });
}

BoardCell MergeGrid::CellAt(QPointF point)
{
    return { int(std::ceil(point.x() / side)), int(std::ceil(point.y() / side)) };
}
