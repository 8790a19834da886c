/*
 * Tells a board's kind, name and map table from one array, in which the number of a MergeLevelType
 * is the row. The quick orders have no row there, so the functions for names and maps deal with
 * them before they look. GetLevelType() goes the other way, from name to type.
 */
#include "game/items/MergeLevelType.h"
#include <iterator>

namespace {
enum Kind { Main, Dungeon, Branch, Festival, Daily };
struct Board {
    Kind kind;
    const char *name, *map;
};
}

// A new row belongs at the place of its enum value: one put in the middle without its counterpart
// shifts all boards after it.
static constexpr Board boards[] = {
    // in the order of MergeLevelType
    { Main, "none", "MergeMapConfig" },
    { Main, "mainLine", "MergeMapConfig" },
    { Dungeon, "dungeon1", "MergeDungeon1Config" },
    { Dungeon, "dungeon2", "MergeDungeon2Config" },
    { Dungeon, "dungeon3", "MergeDungeon3Config" },
    { Dungeon, "dungeon4", "MergeDungeon4Config" },
    { Dungeon, "dungeon5", "MergeDungeon5Config" },
    { Branch, "branch1", "MergeSpurLine1Config" },
    { Festival, "halloween", "MergeFestival1Config" },
    { Festival, "christmas", "MergeFestival2Config" },
    { Festival, "lover", "MergeFestival3Config" },
    { Branch, "branch_halloween", "MergeSpurLine2Config" },
    { Branch, "branch_christmas", "MergeSpurLine3Config" },
    { Daily, "daily1", "MergeDailyEvent1Config" },
    { Daily, "daily2", "MergeDailyEvent2Config" },
    { Daily, "daily3", "MergeDailyEvent3Config" },
    { Daily, "daily4", "MergeDailyEvent4Config" },
    { Daily, "daily5", "MergeDailyEvent5Config" },
    { Branch, "branch_SpurLine4", "MergeSpurLine4Config" },
    { Daily, "daily6", "MergeDailyEvent6Config" },
    { Branch, "branch_SpurLine5", "MergeSpurLine5Config" },
    { Branch, "branch_SpurLine6", "MergeSpurLine6Config" },
    { Branch, "branch_SpurLine7", "MergeSpurLine7Config" },
    { Daily, "daily7", "MergeDailyEvent7Config" },
    { Festival, "thanksgiving", "MergeFestival4Config" },
    { Branch, "branch_SpurLine8", "MergeSpurLine8Config" },
    { Festival, "newYear", "MergeFestival5Config" },
    { Daily, "daily8", "MergeDailyEvent8Config" },
};

static const Board& boardOf(MergeLevelType type)
{
    // The cast turns a negative value into a huge one, so one comparison catches both ends; such
    // types count as row 0, "none", of kind Main.
    const auto n = size_t(type);
    return boards[n < std::size(boards) ? n : 0];
}

bool IsDungeon(MergeLevelType type) { return boardOf(type).kind == Dungeon; }
bool IsBranch(MergeLevelType type) { return boardOf(type).kind == Branch; }
bool IsFestivalBranch(MergeLevelType type) { return boardOf(type).kind == Festival; }
bool IsDailyActive(MergeLevelType type) { return boardOf(type).kind == Daily; }

QString GetLevelNameByLevelType(MergeLevelType type)
{
    return IsOrderQuickly(type) ? "MergeQuicklyConfig" : boardOf(type).map;
}

// Whatever IsOrderQuickly() accepts gets this one name, so GetLevelType() can only lead back to
// quickly_rotate.
QString GetName(MergeLevelType type) { return IsOrderQuickly(type) ? "quickly_rotate" : boardOf(type).name; }

std::optional<MergeLevelType> GetLevelType(const QString& name)
{
    if (name == GetName(MergeLevelType::quickly_rotate))
        return MergeLevelType::quickly_rotate;
    const auto* found
        = std::find_if(std::begin(boards), std::end(boards), [&](auto& board) { return board.name == name; });
    // The distance from the first row is the type: "daily1" lies at row 13. "none" is found too
    // and gives type 0; only an unknown name gives no value.
    return found == std::end(boards) ? std::nullopt : std::optional(MergeLevelType(found - boards));
}
