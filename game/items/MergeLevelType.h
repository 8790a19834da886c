// The kinds of boards. Saved games and other players' games know them by these numbers.
#pragma once
#include <QString>
#include <optional>

enum class MergeLevelType {
    none,
    mainLine,
    dungeon1,
    dungeon2,
    dungeon3,
    dungeon4,
    dungeon5,
    branch1,
    halloween,
    christmas,
    lover,
    branch_halloween,
    branch_christmas,
    daily1,
    daily2,
    daily3,
    daily4,
    daily5,
    branch_SpurLine4,
    daily6,
    branch_SpurLine5,
    branch_SpurLine6,
    branch_SpurLine7,
    daily7,
    thanksgiving,
    branch_SpurLine8,
    newYear,
    daily8,
    quickly_rotate = 50 // the small board at Andrew's belt
};

bool IsDungeon(MergeLevelType type);
bool IsBranch(MergeLevelType type);
bool IsFestivalBranch(MergeLevelType type);
bool IsDailyActive(MergeLevelType type);
inline bool IsOrderQuickly(MergeLevelType type) { return type == MergeLevelType::quickly_rotate; }

// The table of a board's map, and the board's name in saved games. Types without a board give the main line's.
QString GetLevelNameByLevelType(MergeLevelType type);

// The type's name in saved games and reports, like "dungeon1".
QString GetName(MergeLevelType type);
std::optional<MergeLevelType> GetLevelType(const QString& name);
