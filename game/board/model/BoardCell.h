// A cell of a board by its column and row. (1, 1) is the upper left one, (0, 0) stands for none.
#pragma once
#include "sdk/core/data/IntVector2.h"

using BoardCell = Quelto::IntVector2;

constexpr int boardColumns = 7, boardRows = 8; // of the largest board

// The cell's place on the largest board, row by row from 0; -1: outside. Items on higher places are drawn in front.
inline int indexOf(BoardCell cell)
{
    const bool inside = cell.x >= 1 && cell.x <= boardColumns && cell.y >= 1 && cell.y <= boardRows;
    return inside ? cell.x - 1 + (cell.y - 1) * boardColumns : -1;
}
