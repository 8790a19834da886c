// The floor of a board: its cells, and where they lie. Each shows by its colour what stands on it.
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
    struct Floor { // its pictures for every second cell, and for the others; without one the ground shows there
        QString odd, even;
    };
    void Build(const QList<BoardCell>& cells, const Floor& floor = {}); // and takes their size
    static Floor FloorOf(MergeLevelType type); // an event's board may have one; else it is that of the main board
    void Show(BoardCell cell, paint::CellFace face);

    static QPointF CornerOf(BoardCell cell) { return (cell - BoardCell(1, 1)).ToVector2() * side; }
    static QPointF CenterOf(BoardCell cell) { return CornerOf(cell) + QPointF(side, side) / 2; }
    static BoardCell CellAt(QPointF point); // also where the board has none

private:
    std::array<UiPart*, boardColumns * boardRows> m_cells {};
    Floor m_floor;
};
