// The floor of a board, with all its cells. A cell's colour tells what stands on it.
#pragma once
#include "game/board/model/BoardCell.h"
#include "game/items/MergeLevelType.h"
#include "ui/widgets/surfaces/UiCell.h"
#include <array>

class UiPart;

class MergeGrid : public QQuickItem {
    Q_OBJECT
public:
    static constexpr double side = 150;

    using QQuickItem::QQuickItem;
    struct Floor { // pictures of every second cell, and of the others
        QString odd, even;
    };
    void Build(const QList<BoardCell>& cells, const Floor& floor = {}); // takes the size of all cells together
    static Floor FloorOf(MergeLevelType type); // empty: this board has no floor of its own, and looks like the main one
    void Show(BoardCell cell, paint::CellFace face);

    static QPointF CornerOf(BoardCell cell) { return (cell - BoardCell(1, 1)).ToVector2() * side; }
    static QPointF CenterOf(BoardCell cell) { return CornerOf(cell) + QPointF(side, side) / 2; }
    static BoardCell CellAt(QPointF point); // the cell may be one that this board lacks

private:
    std::array<UiPart*, boardColumns * boardRows> m_cells {};
    Floor m_floor;
};
