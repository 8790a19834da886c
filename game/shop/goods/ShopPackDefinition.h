// Goods of the shop that cost coins, gems, an advert or nothing: a row of the table "MergeShopNormal" for each.
#pragma once
#include "game/items/MergeLevelType.h"
#include "game/items/MergeRewardItem.h"
#include "game/shell/wallet/Currencies.h"

enum class ShopTag { // the shop's shelves
    personal,        // baskets for the open orders
    daily,           // today's goods
    discount,        // for an event's board
    boxpack,         // chests
    mainLineTask     // what open orders lack
};

struct ShopPackDefinition {
    QString SaveID;
    QString PrefabName; // what is sold, and how many at once
    int PrefabNum = 1;
    CurrencyID currencyID = CurrencyID::GemsOrCoins; // GemsOrCoins: drawn when the pack comes to the shelf
    int Cost = 0;
    ShopTag shopTag = ShopTag::personal;
    QString Initialization;                               // an item that takes the pack's place the very first time
    MergeLevelType MergeLevel = MergeLevelType::mainLine; // the board that the pack is for, and whose bag gets it
    int purchaseLimit = 0;                                // how often the pack can be bought a day
    int order = 0;     // place on the shelf; if several rows have the same, only one of them is there
    QString pondID;    // a loot table that the item is drawn from, instead of PrefabName
    int unlock = -1;   // the main line's level from which the pack is sold
    int close = 99999; // the main line's level from which the pack isn't sold any more

    bool Isunlock() const;
    bool IsClose() const;

    static void Init();
    static const ShopPackDefinition* Find(const QString& saveId); // null: there is none
    static const QList<ShopPackDefinition>& Of(ShopTag tag);      // sorted by `order`
};
