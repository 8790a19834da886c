// How a board begins: the cells it has and what lies on them. One table for each board, which the build makes from
// content/boards.txt.
#pragma once
#include "game/board/model/BoardCell.h"
#include "game/items/MergeLevelType.h"
#include <QList>

class MergeItemDefinition;
class TableRow;

struct MapDefinition {
    static void Init();                                    // reads the maps of all boards but that of Andrew's belt
    static const MapDefinition* Find(MergeLevelType type); // null: this kind has no map
    static const QList<MapDefinition>& All();

    struct Item {
        const MergeItemDefinition* definition;
        BoardCell cell;
        bool isLocked, isInBox;
    };
    MergeLevelType type = MergeLevelType::none;
    QList<BoardCell> cells;
    QList<Item> items;

private:
    void LoadBaseData(const TableRow& row);
};
