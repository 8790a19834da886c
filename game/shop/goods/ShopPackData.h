// Something that lies on a shelf of the shop today, and how often it was bought. Shelves, cells and late answers share it:
// a copy would count for itself.
#pragma once
#include "game/ads/AdManager.h"
#include "game/items/MergeRewardItem.h"
#include "game/shell/wallet/Currencies.h"
#include <memory>

struct ShopPackData {
    QString saveID; // that of its ShopPackDefinition, if it has one
    Rewards rewardItem;
    int countLimit = 0; // how often it can be bought; 0: as often as one likes
    int cost = 0;
    CurrencyID currencyID = CurrencyID::NONE; // Coins, Gems, Free or AD
    qint64 refreshTime = 0;                   // until then it is on offer, in seconds since 1970; 0: all day
    int todayBuyCount = 0;

    bool IsValid() const; // it can be sold, and given
    bool HasNoPrice() const { return currencyID == CurrencyID::Free || currencyID == CurrencyID::AD; }
    ADTag WatchedFor() const; // each purpose may have a limit of its own
    bool IsSoldOut() const { return countLimit > 0 && todayBuyCount >= countLimit; }

    void Members(auto& member) // as it is saved
    {
        member("saveID", saveID);
        member("rewardItem", rewardItem);
        member("countLimit", countLimit);
        member("cost", cost);
        member("currencyID", currencyID);
        member("refreshTime", refreshTime);
        member("todayBuyCount", todayBuyCount);
    }
};
using ShopPack = std::shared_ptr<ShopPackData>;
