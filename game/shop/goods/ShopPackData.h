// Goods on a shelf of the shop today, and how often they were bought. Shelves, cells and late answers share one object:
// a copy would count for itself.
#pragma once
#include "game/ads/AdManager.h"
#include "game/items/MergeRewardItem.h"
#include "game/shell/wallet/Currencies.h"
#include <memory>

struct ShopPackData {
    QString saveID; // the ShopPackDefinition's SaveID, if the pack has one
    Rewards rewardItem;
    int countLimit = 0; // how often the pack can be bought; 0: without limit
    int cost = 0;
    CurrencyID currencyID = CurrencyID::NONE; // Coins, Gems, Free or AD
    qint64 refreshTime = 0;                   // end of the offer, in seconds since 1970; 0: all day
    int todayBuyCount = 0;

    bool IsValid() const; // the game can sell and give the pack
    bool HasNoPrice() const { return currencyID == CurrencyID::Free || currencyID == CurrencyID::AD; }
    ADTag WatchedFor() const; // the purpose of the pack's advert: each may have its own limit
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
