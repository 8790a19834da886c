// Something that is sold for money. The fixed ones are rows of the table "MergeShopPayConfig"; offers put theirs together
// when they show them.
//
//   Billing::Instance().TryMakePurchase({ .SaveID = "skipAd", .PayIdText = "46", .Cost = 14.99f }, from);
#pragma once
#include "game/items/MergeLevelType.h"
#include "game/items/MergeRewardItem.h"

struct PayPackDefinition {
    static constexpr const char* PayIdColumn = "Vessin ID"; // of all tables with something for money

    QString SaveID;    // its name in every purchase. It never changes: a pack may be delivered after a restart
    QString PayIdText; // the store's number for the product
    Rewards RewardItems {};
    float Cost = 0;         // in dollars, until the store tells its price
    qint64 refreshTime = 0; // until then, in seconds since 1970
    QString sameKind {};    // of an offer: a key of the texts, its name
    QString iconPrefab {};  // a picture in place of those of its rewards
    QString tag {};         // how an offer of the shop is dressed: "img_tag1" to "img_tag7"
    QString payType {};     // "HOT", "POP", "BEST"
    bool LimitToOne = false;
    MergeLevelType MergeLevel = MergeLevelType::mainLine; // the board for which it is, and into whose bag it goes
    Rewards LaterItems {}; // come with it, but the buyer collects them himself: they are its route's

    int PayID() const { return PayIdText.toInt(); } // 0: the store can't sell it
    bool IsValid() const { return !SaveID.trimmed().isEmpty(); }
    bool operator==(const PayPackDefinition&) const = default;

    void Members(auto& member) // as it is saved
    {
        member("SaveID", SaveID);
        member("PayIdText", PayIdText);
        member("RewardItems", RewardItems);
        member("Cost", Cost);
        member("refreshTime", refreshTime);
    }

    static void Init(); // reads the table
    static const QList<PayPackDefinition>& Definitions();
    static const PayPackDefinition* Find(const QString& saveId); // null: it is in no row
};
