// What producers, chests and boxes give: pools by id, all of which begin with "Loot_". An entry may name another one.
#pragma once
#include "game/items/MergeRewardItemPool.h"
#include <QStringList>

namespace LootTable {

void Init();                                        // reads the table "LootTable"
const MergeRewardItemPool* Find(const QString& id); // null: there is none
inline bool IsId(const QString& name) { return name.startsWith("Loot_"); }
QStringList FindPrefabsFromPool(const QString& id); // all that may come, also of the pools it names; each once

}
