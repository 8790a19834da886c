/*
 * Decides whether a pack can be sold and given, and which advert purpose it counts for.
 */
#include "game/shop/goods/ShopPackData.h"
#include "game/shell/GameManager.h"

bool ShopPackData::IsValid() const
{
    // A cost of 0 is valid for Free or AD, but not for Coins.
    return !saveID.isEmpty() && !rewardItem.isEmpty() && GameManager::Instance().CanGive(rewardItem)
        && (HasNoPrice() || (cost > 0 && currencyID != CurrencyID::NONE));
}

ADTag ShopPackData::WatchedFor() const
{
    static const QHash<QString, ADTag> tags { { "EnergyChest", ADTag::dailydeals_EnergyChest },
        { "Icon_Reward_Coins", ADTag::dailydeals_coin }, { "Icon_Reward_Gems", ADTag::dailydeals_gem },
        { "Needle", ADTag::dailydeals_needle }, { "PiggyBank_1", ADTag::ShopDaily } };
    // Needs at least one reward, which IsValid ensures.
    return tags.value(rewardItem[0].ShowRewardPrefabName(), ADTag::None);
}
