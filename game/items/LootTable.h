// What producers, chests and boxes give: pools by id, all of which begin with "Loot_". An entry may name another one.
#pragma once
#include "game/items/MergeRewardItemPool.h"
#include <QStringList>

namespace LootTable {

void Init();                                        // reads the table "LootTable"
const MergeRewardItemPool* Find(const QString& id); // null: no such pool
inline bool IsId(const QString& name) { return name.startsWith("Loot_"); }
// All items that the pool may give, those of the pools that it names included; each once.
QStringList FindPrefabsFromPool(const QString& id);

}
