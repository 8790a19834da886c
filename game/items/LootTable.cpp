/*
 * Keeps the loot pools by id and follows the pools that they name, to list what one can give in
 * the end.
 */
#include "game/items/LootTable.h"
#include "engine/wiring/Single.h"
#include "game/items/PoolTable.h"

struct LootTables : PoolTable {};

void LootTable::Init()
{
    single<LootTables>().Read("LootTable", "Loot_Table_Name", [](const TableRow& row, const std::string& number) {
        const QString item = row.Text("Item_" + number);
        // Each entry stands for one item; an empty cell yields none.
        return item.isEmpty() ? std::nullopt : std::optional(MergeRewardItem { item, 1 });
    });
}

const MergeRewardItemPool* LootTable::Find(const QString& id) { return single<LootTables>().Find(id); }

QStringList LootTable::FindPrefabsFromPool(const QString& id)
{
    QStringList found, pools { id };
    for (qsizetype i = 0; i < pools.size(); ++i) // by index: `pools` grows meanwhile
        if (const auto* pool = Find(pools[i]))
            for (const auto& entry : pool->rewardItemsList()) {
                const QString& name = entry.rewardItem.name;
                // Names with "Loot_" join the queue, others the result. The check for repeats also
                // ends the walk where two pools name each other.
                if (auto& list = IsId(name) ? pools : found; !list.contains(name))
                    list << name;
            }
    return found;
}
