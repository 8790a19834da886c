/*
 * Lists the routes, each a test on the reward paired with the call that credits it. The currencies
 * share toWallet(), while experience, endless energy and the advert gift go to their own systems.
 */
#include "game/shell/rewards/WalletRoutes.h"
#include "base/TimeManager.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/wallet/Currencies.h"
#include "game/shell/wallet/InfiniteEnergySystem.h"

// The lambdas copy the test and the currency, so they stay valid after this call. Until the wallet
// has been read the route takes nothing, and the reward stays owed.
static RewardRoute toWallet(bool (MergeRewardItem::*isIt)() const, CurrencyID currency)
{
    return { [=](auto& reward) {
                return (reward.*isIt)() && Currencies::Instance().CanAfford(currency, 0);
            }, // CanAfford(currency, 0): false until the wallet has been read
        [=](auto& reward, auto& season, auto) { Currencies::Instance().Add(currency, reward.num, season, false); } };
}

QList<RewardRoute> WalletRoutes()
{
    // None sets its own flight. The last route spells out the empty one just to reach isQuiet.
    return {
        { [](auto& reward) { return reward.IsRewardExp(); },
            [](auto& reward, auto&, auto) { PlayerData::Instance().AddExperience(reward.num); } },
        toWallet(&MergeRewardItem::IsRewardCoins, CurrencyID::Coins),
        toWallet(&MergeRewardItem::IsRewardEnergy, CurrencyID::Energy),
        { [](auto& reward) { return reward.IsInfiniteEnergyTime(); },
            [](auto& reward, auto&, auto) { InfiniteEnergySystem::Instance().AddInfiniteEnergyTime(reward.num); } },
        toWallet(&MergeRewardItem::IsRewardGems, CurrencyID::Gems),
        toWallet(&MergeRewardItem::IsNeedle, CurrencyID::Needle),
        { [](auto& reward) { return reward.name == "mail_skipAd"; },
            [](auto&, auto&, auto) { PlayerData::Instance().AddADGift(); }, {}, true },
    };
}
