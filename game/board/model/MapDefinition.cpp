#include "game/board/model/MapDefinition.h"
#include "base/GameConfig.h"
#include "engine/wiring/Single.h"
#include "game/items/MergeItemDefinition.h"

struct Maps : QList<MapDefinition> {};

const QList<MapDefinition>& MapDefinition::All() { return single<Maps>(); }

const MapDefinition* MapDefinition::Find(MergeLevelType type)
{
    for (const auto& map : All())
        if (map.type == type)
            return &map;
    return nullptr;
}

void MapDefinition::Init()
{
    auto& maps = single<Maps>() = {};
    for (int type = int(MergeLevelType::mainLine); type <= int(MergeLevelType::daily8); ++type) {
        MapDefinition map { MergeLevelType(type) };
        const auto table = GameConfig::GetConfig(GetLevelNameByLevelType(map.type));
        if (!table || table->object().size() != 1)
            continue;
        for (const auto& [name, row] : table->object()[0].second.object())
            map.LoadBaseData(TableRow(row));
        maps << map;
    }
}

void MapDefinition::LoadBaseData(const TableRow& row)
{
    int id;
    BoardCell cell;
    if (!row.Read("Id", id) || !row.Read("PositionX", cell.x) || !row.Read("PositionY", cell.y) || indexOf(cell) < 0
        || cells.contains(cell))
        return;
    cells << cell;
    const QString name = row.Text("Prefab");
    if (const auto* definition = MergeItemDefinition::Find(name))
        items << Item { definition, cell, row.IsX("Lock"), row.IsX("InBox") };
    else if (!name.isEmpty())
        qCritical("MergeObjectConfig has no row for prefabName!%s", qPrintable(name));
}
