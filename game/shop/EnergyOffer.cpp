#include "game/shop/EnergyOffer.h"
#include "base/AnalyticsUtil.h"
#include "base/ExtensionTool.h"
#include "base/GameConfig.h"
#include "base/TimeManager.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/shell/GameManager.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/wallet/Currencies.h"
#include "sdk/core/config/RemoteConfigSystem.h"
#include "sdk/core/data/ConvertExtensions.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"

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

// Offers thirty days without adverts, unless the player has had them: after the first advert, then after every 50th.
static void offerPass()
{
    if (PlayerData::Instance().IsShowADGift() && !UI_TutorManager::Instance().IsTutoring())
        UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_ADGift", UIShowLayer::Popup));
}

void EnergyOffer::GiveForAdvert(QPointF from)
{
    const MergeRewardItem energy { "energy", ForAdvert() };
    if (PlayerData::Instance().IsBuyADGift()) // there was no advert, so no popup is needed after it
        GameManager::Instance().GiveRewardItem(energy, "WatchAD", from);
    else
        GameManager::Instance().GiveRewardItem(Rewards { energy }, "WatchAD",
            RewardPopup { .levelType = MergeLevelManager::Instance().CurrentLevelType(), .cb = offerPass });
}

// ---- The day's pack

static PlayerData::DailyEnergy today() { return PlayerData::Instance().BuyEnergyDailyCurrentDayWithLevel(); }
static constexpr int firstEver = 2001; // the first pack's GiftId; the ids of the others follow
static const GiftPackageDefinition* packOf(int step) { return GiftPackageDefinition::Find(firstEver + step); }

// The remote value has an entry for each step, like {"energy": 200, "gems": 30, "coins": 200, "payid": 61}.
static void applyRemote(GiftPackageDefinition& pack, int step)
{
    using Quelto::ConvertExtensions::Int;
    const auto remote = GameConfig::GetRemote("EnergyGiftPackage");
    if (!remote || step >= int(remote->array().size()))
        return;
    const Json& entry = remote->array()[step];
    const auto given = [&](std::initializer_list<const char*> names) {
        Rewards rewards;
        for (const char* name : names)
            if (const MergeRewardItem reward { name, Int(entry[name]) }; reward.IsValidReward())
                rewards << reward;
        return rewards;
    };
    const Rewards energy = given({ "energy" }), others = given({ "gems", "coins" });
    if (energy.isEmpty() && others.isEmpty()) // nobody pays for nothing: the table's pack stays
        return;
    pack.ItemRewardList = energy;
    pack.CoinOrGemRewardList = others;
    pack.OriginalPrice = 0; // the old price in the table is that of other things
    if (const int payId = Int(entry["payid"]); payId > 0)
        pack.PayIdText = QString::number(payId);
}

std::optional<GiftPackageDefinition> EnergyOffer::DayPack()
{
    const int step = today().step;
    const auto* row = packOf(step);
    if (!row)
        return {};
    GiftPackageDefinition pack = *row;
    applyRemote(pack, step);
    return pack.Pack().RewardItems.isEmpty() ? std::nullopt : std::optional(pack);
}

PayPackDefinition EnergyOffer::ForSale(const GiftPackageDefinition& dayPack)
{
    PayPackDefinition pack = dayPack.Pack();
    if (dayPack.GiftId != firstEver)
        pack.refreshTime = ExtensionTool::TodayZeroUtcTime().addDays(1).toSecsSinceEpoch();
    return pack;
}

// The next pack comes, but only if the one on offer was sold: a delivery may come late, or twice.
void EnergyOffer::Bought(const PayPackDefinition& pack)
{
    auto& player = PlayerData::Instance();
    const auto now = today();
    const auto* row = packOf(now.step);
    if (now.soldOut || !row || row->SaveID != pack.SaveID || ForSale(*row).refreshTime != pack.refreshTime)
        return;
    player.BuyDailyEnergyTime = TimeManager::ServerUtcNow();
    player.BuyDailyEnergyCount = now.step;
}
