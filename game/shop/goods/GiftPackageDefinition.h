// Packages for money that have a panel or a place of their own: a row of the table "MergeGiftBagConfig" for each.
#pragma once
#include "game/shop/purchase/PayPackDefinition.h"

enum class GiftPackageType {
    WeeklyCard,
    MonthlyCard,
    NovicePackage,
    DressUpPackage,
    GourmetPackage,
    General1Package,
    General2Package,
    General3Package,
    General4Package,
    Push1Package,
    CommomPackage,
    SupremePackage,
    Daily,
    Dundaily,
    Dungeon1,
    Dungeon2,
    Dungeon3
};

struct GiftPackageDefinition {
    int GiftId = 0;
    GiftPackageType GiftType = GiftPackageType::WeeklyCard;
    QString GiftName;                   // a key of the texts
    QString GiftViewIcon, MainViewIcon; // pictures of the package, and of its button on the home page, if it has one
    int Unlock = 0;                     // the package is offered once this level of the main line is finished
    Rewards CoinOrGemRewardList, ItemRewardList;
    QString SaveID, PayIdText;
    float OriginalPrice = 0, Cost = 0; // in dollars
    int DisappearTime = 0;             // seconds on offer

    // The package as it is sold, items first. Empty if this game can't give all of it: then it isn't for sale.
    PayPackDefinition Pack() const;

    static void Init();
    static const GiftPackageDefinition* Find(int giftId); // null: there is none
    static const QList<GiftPackageDefinition>& All();     // in the table's order
};
