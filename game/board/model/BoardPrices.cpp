#include "game/board/model/BoardPrices.h"
#include "base/Saved.h"
#include "engine/wiring/Single.h"
#include "game/board/model/Farewell.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/shell/player/AchievementManager.h"
#include "game/shell/wallet/Currencies.h"
#include "sdk/core/config/RemoteConfigSystem.h"

namespace {
struct FreeHurry : Saved<bool> {
    FreeHurry() : Saved("FreeClearCD") {}
    using Saved::operator=;
};
}

static Currencies& wallet() { return Currencies::Instance(); }

bool BoardPrices::IsThere(const MergeItemPtr& item)
{
    const auto* board = MergeLevelManager::Instance().BoardOf(*item);
    return board && board == MergeMapData::Open();
}

// ---- Freeing

int BoardPrices::GemsToFree(const MergeItemData& item)
{
    const auto& about = item.Definition;
    return item.IsInBubble ? about.BubbleUnlockCost : item.IsLocked && !item.IsInBox ? about.UnLockCost : 0;
}

int BoardPrices::NeedlesToPop(const MergeItemData& bubble)
{
    const auto& about = bubble.Definition;
    return bubble.IsInBubble && about.UnLockCost < 30 ? std::max(1, (about.BubbleUnlockCost + 4) / 5) : 0;
}

BoardEvents BoardPrices::PopByAd(const MergeItemPtr& bubble)
{
    const bool isSeen = IsThere(bubble);
    const auto events = BoardRules::OpenBubble(bubble);
    if (!events.isEmpty())
        AchievementManager::Instance().UpdateAchievement(AchievementType::unlockBubble, 1);
    return isSeen ? events : BoardEvents();
}

BoardEvents BoardPrices::Pop(const MergeItemPtr& bubble)
{
    const int price = NeedlesToPop(*bubble);
    if (price <= 0 || !IsThere(bubble) || !wallet().Spend(CurrencyID::Needle, price, BoardRules::PlaceOfSpending()))
        return {};
    return PopByAd(bubble);
}

BoardEvents BoardPrices::Free(const MergeItemPtr& item)
{
    const int price = GemsToFree(*item);
    if (price <= 0 || !IsThere(item) || !wallet().Spend(CurrencyID::Gems, price, "unlock"))
        return {};
    return item->IsInBubble ? PopByAd(item) : BoardRules::OpenPack(item);
}

// ---- Waiting

bool BoardPrices::CanHurry(const MergeItemData& item)
{
    return item.IsFree() && !item.Definition.IsEater() && item.IsInCD() && item.GetClearCDCost() > 0
        && !Farewell::WhyAsleep(item);
}

int BoardPrices::GemsToHurry(const MergeItemData& item) { return single<FreeHurry>() ? 0 : item.GetClearCDCost(); }

int BoardPrices::SecondsByAd()
{
    const int seconds = Quelto::RemoteConfigSystem::Instance().GetRemoteConfig_Int("loopcd_reducetime");
    return seconds < 1 ? 900 : seconds;
}

static void countHurry() { AchievementManager::Instance().UpdateAchievement(AchievementType::speedCharge, 1); }

bool BoardPrices::Hurry(const MergeItemPtr& item)
{
    const int price = GemsToHurry(*item);
    if (!CanHurry(*item) || (price > 0 && !wallet().Spend(CurrencyID::Gems, price, "unlock")))
        return false;
    if (price == 0)
        single<FreeHurry>() = false;
    item->ClearCD();
    countHurry();
    return true;
}

void BoardPrices::HurryByAd(const MergeItemPtr& item)
{
    item->ClearCD(SecondsByAd());
    countHurry();
}

void BoardPrices::GiveFreeHurry() { single<FreeHurry>() = true; }
