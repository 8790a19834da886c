#include "game/items/LootTable.h"
#include "engine/Single.h"
#include "game/items/PoolTable.h"

struct LootTables : PoolTable {};

void LootTable::Init()
{
    single<LootTables>().Read("LootTable", "Loot_Table_Name", [](const TableRow& row, const std::string& number) {
        const QString item = row.Text("Item_" + number);
        return item.isEmpty() ? std::nullopt : std::optional(MergeRewardItem { item, 1 });
    });
}

const MergeRewardItemPool* LootTable::Find(const QString& id) { return single<LootTables>().Find(id); }
