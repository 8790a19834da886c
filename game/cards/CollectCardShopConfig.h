// What the star shop sells for the stars of spare cards, as it is set from afar.
#pragma once
#include "game/items/MergeRewardItem.h"

struct CollectCardShopConfig {
    QString id;
    int cost = 0; // in stars
    Rewards rewardList;

    static void Init();   // with the album's first start
    static bool Isinit(); // else there is no star shop, and spare cards stay cards
    static const CollectCardShopConfig* Find(const QString& id); // null: none
    static QList<const CollectCardShopConfig*> Shown();          // "1" to "6"
};
