// What a player who hesitates could do next.
#pragma once
#include "game/board/model/MergeMapData.h"

struct BoardHint {
    enum Kind {
        Merge,   // these two
        ToStore, // the board is full, and this one may go to the storage
        Use      // both are full, and this one can be used up
    };
    Kind kind;
    MergeItemPtr item, other {};
};
std::optional<BoardHint> FindHint(const MergeMapData& board);
