#include "game/shop/EnergyOffer.h"
#include "base/AnalyticsUtil.h"
#include "base/TimeManager.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/shell/GameManager.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/wallet/Currencies.h"
#include "sdk/core/config/RemoteConfigSystem.h"

static constexpr int highestPrice = 100;
static Saved<bool> hadFreeEnergy() { return Saved<bool>("Tutorial_GetEnergy"); }

bool EnergyOffer::IsFree() { return Currencies::Instance().Energy() < 1 && !hadFreeEnergy(); }

int EnergyOffer::Price()
{
    PlayerData::Instance().TryRefreshBuyEnergyData();
    return std::min<int>(PlayerData::Instance().EnergyCost, highestPrice);
}

bool EnergyOffer::Buy(bool free, QPointF from)
{
    if (free)
        hadFreeEnergy() = true;
    else {
        const int price = Price();
        if (!Currencies::Instance().Spend(CurrencyID::Gems, price, "buyEnergy"))
            return false;
        auto& player = PlayerData::Instance();
        player.EnergyCost = std::min(2 * price, highestPrice);
        player.BuyEnergyTime = TimeManager::ServerUtcNow();
        AnalyticsUtil::To::TrackEventWithTypes("claim_gem_energy", { { "value", price } });
    }
    GameManager::Instance().GiveRewardItem({ "energy", forGems }, "BuyByGem", from);
    return true;
}

int EnergyOffer::ForAdvert()
{
    const int remote = Quelto::RemoteConfigSystem::Instance().GetRemoteConfig_Int("ad_energy");
    return remote > 0 ? remote : 50;
}

void EnergyOffer::GiveForAdvert(QPointF from)
{
    const MergeRewardItem energy { "energy", ForAdvert() };
    if (PlayerData::Instance().IsBuyADGift()) // there was no advert to come back from
        GameManager::Instance().GiveRewardItem(energy, "WatchAD", from);
    else // TODO(shop): then UIPanel_ADGift, if IsShowADGift and no lesson runs
        GameManager::Instance().GiveRewardItem(Rewards { energy }, "WatchAD",
            RewardPopup { .levelType = MergeLevelManager::Instance().CurrentLevelType() });
}
