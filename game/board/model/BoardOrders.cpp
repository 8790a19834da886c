#include "game/board/model/BoardOrders.h"
#include "game/board/model/MapDefinition.h"
#include "sdk/core/reports/LogUtils.h"

Rewards BoardOrder::Servable(MergeLevelType board, Rewards wanted)
{
    const auto unknown = wanted.removeIf([=](auto& item) {
        if (MergeItemDefinition::Find(item.name))
            return false;
        Quelto::LogUtils::LogErrorToSDK(
            (IsDungeon(board) ? "dungeon" : "branch") + (" template not found " + item.name));
        return true;
    });
    const auto* map = MapDefinition::Find(board);
    if (unknown && wanted.isEmpty() && map && !map->items.isEmpty()) {
        const auto best = std::ranges::max_element(map->items, {}, [](auto& item) { // a producer is for keeps
            return item.definition->CategoryType == MergeItemDefinition::container ? 0 : item.definition->Level;
        });
        wanted << MergeRewardItem { best->definition->PrefabName, 1 };
    }
    return wanted;
}

BoardOrders* BoardOrders::Of(MergeLevelType type)
{
    const auto found = std::ranges::find_if(All(), [=](auto* orders) { return orders->Serves(type); });
    return found == All().end() ? nullptr : *found;
}

QSet<QString> BoardOrders::WantedItems(MergeLevelType type)
{
    QSet<QString> wanted;
    for (const auto* orders : All())
        if (orders->Serves(type))
            for (const auto& order : orders->Open(type))
                for (const auto& item : order.needItemList)
                    wanted << item.ShowRewardPrefabName();
    return wanted;
}
