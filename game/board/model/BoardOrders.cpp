#include "game/board/model/BoardOrders.h"

bool BoardOrders::IsWanted(const QString& prefabName, MergeLevelType type)
{
    for (const auto* orders : All())
        for (const auto& order : orders->Serves(type) ? orders->Open(type) : QList<BoardOrder>())
            for (const auto& item : order.needItemList)
                if (item.ShowRewardPrefabName() == prefabName)
                    return true;
    return false;
}
