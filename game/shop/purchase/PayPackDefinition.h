// Something that is sold for money. Fixed packs are rows of the table "MergeShopPayConfig"; offers put theirs together
// when they show them.
//
//   Billing::Instance().TryMakePurchase({ .SaveID = "skipAd", .PayIdText = "46", .Cost = 14.99f }, from);
#pragma once
#include "game/items/MergeLevelType.h"
#include "game/items/MergeRewardItem.h"

struct PayPackDefinition {
    static constexpr const char* PayIdColumn = "Vessin ID"; // the column's name in all tables with something for money

    QString SaveID;    // the pack's name in every purchase. It never changes: a pack may be delivered after a restart
    QString PayIdText; // the store's number for the product
    Rewards RewardItems {};
    float Cost = 0;         // in dollars, until the store tells its price
    QString prePrice {};    // in dollars: what the rewards cost singly; empty: nobody has worked it out
    qint64 refreshTime = 0; // end of the offer, in seconds since 1970; 0: none
    QString sameKind {};    // the name of an offer, as a key of the texts
    QString iconPrefab {};  // a picture to show instead of the rewards
    QString tag {};         // how an offer of the shop is dressed: "img_tag1" to "img_tag7"
    QString payType {};     // "HOT", "POP", "BEST"
    bool LimitToOne = false;
    MergeLevelType MergeLevel = MergeLevelType::mainLine; // the board that the pack is for, and whose bag gets it
    Rewards LaterItems {}; // rewards that the player collects later: the pack's route keeps them

    int PayID() const { return PayIdText.toInt(); } // 0: the store can't sell it
    bool IsValid() const { return !SaveID.trimmed().isEmpty(); }
    bool operator==(const PayPackDefinition&) const = default;

    void Members(auto& member) // as it is saved
    {
        member("SaveID", SaveID);
        member("PayIdText", PayIdText);
        member("RewardItems", RewardItems);
        member("Cost", Cost);
        member("prePrice", prePrice);
        member("refreshTime", refreshTime);
    }

    static void Init(); // reads the table
    static const QList<PayPackDefinition>& Definitions();
    static const PayPackDefinition* Find(const QString& saveId); // null: the table doesn't have it
};
