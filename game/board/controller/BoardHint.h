// Finds what a player who hesitates could do next.
#pragma once
#include "game/board/model/MergeMapData.h"

struct BoardHint {
    enum Kind {
        Merge,   // item and other are equal
        ToStore, // the board is full: item may go to the storage
        Use      // board and storage are full: item can be used up
    };
    Kind kind;
    MergeItemPtr item, other {};
};
std::optional<BoardHint> FindHint(const MergeMapData& board);
