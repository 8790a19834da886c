// The seasons: each has a number, its board, and its texts. Those of `OpenBranchList` follow each other, for ever.
#pragma once
#include "game/items/MergeLevelType.h"
#include <QList>

struct BranchControlDefinition {
    static const BranchControlDefinition* Find(int version); // null: there is none
    static const BranchControlDefinition* Of(MergeLevelType board);
    static const QList<int> OpenBranchList;
    static int After(int version); // the season that follows, by OpenBranchList

    int BranchVersion;
    MergeLevelType BranchType;
    const char *Title, *Des; // keys of the texts
};
