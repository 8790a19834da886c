#include "game/board/model/BoardOrders.h"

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
