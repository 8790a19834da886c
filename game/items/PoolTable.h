// A table of the game whose rows are pools: an id, and up to twelve entries with a chance.
#pragma once
#include "base/GameTable.h"
#include "game/items/MergeRewardItemPool.h"
#include <QHash>
#include <optional>

class PoolTable {
public:
    // Gives the reward of the entry whose columns end in this number; no value leaves the entry out.
    using ReadEntry = std::optional<MergeRewardItem> (*)(const TableRow& row, const std::string& number);

    void Read(const QString& table, const char* idColumn, ReadEntry read);
    const MergeRewardItemPool* Find(const QString& id) const; // null: no such pool

private:
    QHash<QString, MergeRewardItemPool> m_pools;
};
