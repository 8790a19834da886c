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
    QString PrefabName; // what it is, and how many at once
    int PrefabNum = 1;
    CurrencyID currencyID = CurrencyID::GemsOrCoins; // that one is drawn when it is put on the shelf
    int Cost = 0;
    ShopTag shopTag = ShopTag::personal;
    QString Initialization;                               // goes on the shelf in its place the very first time
    MergeLevelType MergeLevel = MergeLevelType::mainLine; // the board for which it is, and into whose bag it goes
    int purchaseLimit = 0;                                // a day
    int order = 0;     // among those of its tag. Of some with the same one, only one is on the shelf
    QString pondID;    // drawn from this loot table, in place of PrefabName
    int unlock = -1;   // from this level of the main line on
    int close = 99999; // until this one

    bool Isunlock() const;
    bool IsClose() const;

    static void Init();
    static const ShopPackDefinition* Find(const QString& saveId); // null: there is none
    static const QList<ShopPackDefinition>& Of(ShopTag tag);      // by their order
};
