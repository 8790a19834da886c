#include "game/items/MergeLevelType.h"
#include <iterator>

namespace {
enum Kind { Main, Dungeon, Branch, Festival, Daily };
struct Board {
    Kind kind;
    const char* name;
};
}

static const Board& boardOf(MergeLevelType type)
{
    static constexpr Board boards[] = { // by type
        { Main, "MergeMapConfig" },
        { Main, "MergeMapConfig" },
        { Dungeon, "MergeDungeon1Config" },
        { Dungeon, "MergeDungeon2Config" },
        { Dungeon, "MergeDungeon3Config" },
        { Dungeon, "MergeDungeon4Config" },
        { Dungeon, "MergeDungeon5Config" },
        { Branch, "MergeSpurLine1Config" },
        { Festival, "MergeFestival1Config" },
        { Festival, "MergeFestival2Config" },
        { Festival, "MergeFestival3Config" },
        { Branch, "MergeSpurLine2Config" },
        { Branch, "MergeSpurLine3Config" },
        { Daily, "MergeDailyEvent1Config" },
        { Daily, "MergeDailyEvent2Config" },
        { Daily, "MergeDailyEvent3Config" },
        { Daily, "MergeDailyEvent4Config" },
        { Daily, "MergeDailyEvent5Config" },
        { Branch, "MergeSpurLine4Config" },
        { Daily, "MergeDailyEvent6Config" },
        { Branch, "MergeSpurLine5Config" },
        { Branch, "MergeSpurLine6Config" },
        { Branch, "MergeSpurLine7Config" },
        { Daily, "MergeDailyEvent7Config" },
        { Festival, "MergeFestival4Config" },
        { Branch, "MergeSpurLine8Config" },
        { Festival, "MergeFestival5Config" },
        { Daily, "MergeDailyEvent8Config" },
    };
    const auto n = size_t(type);
    return boards[n < std::size(boards) ? n : 0];
}

bool IsDungeon(MergeLevelType type) { return boardOf(type).kind == Dungeon; }
bool IsBranch(MergeLevelType type) { return boardOf(type).kind == Branch; }
bool IsFestivalBranch(MergeLevelType type) { return boardOf(type).kind == Festival; }
bool IsDailyActive(MergeLevelType type) { return boardOf(type).kind == Daily; }

QString GetLevelNameByLevelType(MergeLevelType type)
{
    return IsOrderQuickly(type) ? "MergeQuicklyConfig" : boardOf(type).name;
}
