// Pools of which each item is as likely as the others. The shop fills its bags from them.
#pragma once
#include "game/items/MergeRewardItem.h"

struct RandomItem {
    MergeRewardItem rewardItem;
    QString SameKind; // the item's chain: the shop takes an item of the chain that an order wants
};

struct RandomItemPool {
    QList<RandomItem> rewardItemsList;
    MergeRewardItem GetRandomRewardItem() const; // an invalid one from an empty pool
};

namespace RandomItemPondConfig {

void LoadDefinitions();                 // reads the table "RandomItemPond"
const RandomItemPool* Find(int pondID); // null: no such pool

}
