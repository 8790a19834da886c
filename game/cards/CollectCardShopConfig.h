// What the star shop sells for the stars of spare cards, as it is set from afar.
#pragma once
#include "game/items/MergeRewardItem.h"

struct CollectCardShopConfig {
    QString id;
    int cost = 0; // in stars
    Rewards rewardList;

    static void Init();   // called when the album first starts
    static bool Isinit(); // false: there is no star shop, and spare cards can't become stars
    static const CollectCardShopConfig* Find(const QString& id); // null: none
    static QList<const CollectCardShopConfig*> Shown(); // those with the ids "1" to "6" that the player can use now
};
