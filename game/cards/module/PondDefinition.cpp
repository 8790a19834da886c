/*
 * Fills a pond from one table row. Empty tags are skipped, so either list may be shorter than its
 * columns, but keeps their order.
 */
#include "game/cards/module/PondDefinition.h"
#include "base/GameTable.h"

PondDefinition::PondDefinition(const TableRow& row) : pondName(row.Text("LootTable_Name"))
{
    for (const char* column : { "Default_Item1", "Default_Item2" })
        if (const QString tag = row.Text(column); !tag.isEmpty())
            defaultCardTagList << tag;
    for (const char place : { '1', '2', '3', '4', '5', '6' }) {
        RandomCardWithWidget entry { row.Text(std::string("Item_") + place) };
        // An item is dropped as well if Read returns false for its chance.
        if (!entry.cardTag.isEmpty() && row.Read(std::string("Chance_") + place, entry.weight))
            randomCardTagList << entry;
    }
}
