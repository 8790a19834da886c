#include "game/seasons/boards/FairBoard.h"
#include <QMap>

const FairBoard& FairBoard::Of(MergeLevelType board)
{
    using L = MergeLevelType;
    static const auto& c = palette();
    static const FairBoard none { "1f3aa", { "1f388", "1f389" }, c.coral };
    static const QMap<L, FairBoard> boards {
        { L::dungeon1, { "1f996", { "1f9b4", "1f5ff" }, c.honey } },
        { L::dungeon2, { "1f496", { "1f48c", "1f41a" }, c.rose } },
        { L::dungeon3, { "1f9a9", { "1faba", "1f426" }, c.green } },
        { L::dungeon4, { "1f3ae", { "1f4fb", "1f50b" }, c.coral } },
        { L::dungeon5, { "1f3b9", { "1f3bb", "1f3ba" }, c.berry } },
        { L::branch_SpurLine4, { "1f4ee", { "26f5", "1f41a" }, c.blue, "26f5" } },
        { L::branch_SpurLine5, { "1f408-200d-2b1b", { "1f380", "1fa80" }, c.teal, "1f408" } },
        { L::branch_SpurLine6, { "1f457", { "1f9f5", "1f460" }, c.berry, "sewingmachine" } },
        { L::branch_SpurLine7, { "1f4da", { "270f-fe0f", "1f52c" }, c.blue, "1f68c" } },
        { L::branch_SpurLine8, { "26bd", { "1f3f8", "1f957" }, c.green, "26bd" } },
        { L::halloween, { "FairPoints[halloween]", { "1f987", "1f47b" }, c.berry } },
        { L::christmas, { "FairPoints[christmas]", { "1f9e8", "26f8-fe0f" }, c.coral } },
        { L::lover, { "FairPoints[lover]", { "1f9f8", "1f9a2" }, c.rose } },
        { L::thanksgiving, { "FairPoints[thanksgiving]", { "1f954", "1f346" }, c.honey } },
        { L::newYear, { "FairPoints[newYear]", { "1f389", "1f387" }, c.coral } },
    };
    const auto found = boards.find(board);
    return found == boards.end() ? none : *found;
}
