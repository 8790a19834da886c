#include "game/board/model/BoardOrders.h"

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
