/*
 * Reads the chests' amounts into a table of their own, which Find() then searches by name.
 */
#include "game/items/CurrencyChest.h"
#include "engine/wiring/Single.h"
#include "game/items/PoolTable.h"

// A type of its own, since single<>() keeps one object for each type.
struct CurrencyChests : PoolTable {};

void CurrencyChest::Init()
{
    single<CurrencyChests>().Read(
        "Currency_Chest", "Currency_Chest_Name", [](const TableRow& row, const std::string& number) {
            MergeRewardItem amount;
            row.Read("Num_" + number, amount.num);
            return std::optional(amount);
        });
}

const MergeRewardItemPool* CurrencyChest::Find(const QString& id) { return single<CurrencyChests>().Find(id); }
