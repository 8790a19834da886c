#include "game/events/daily/EventPrizes.h"
#include "base/AnalyticsUtil.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/offers/OfferPushChain.h"
#include "game/shell/GameManager.h"
#include "ui/panels/UISystem.h"

// Unless the player has left meanwhile, or has opened something: the board shows the way, too.
static void leadHome(MergeLevelType board)
{
    OfferPushChain::Instance().Rest(); // no offer spoils his day
    auto& panels = UISystem::Instance();
    if (MergeLevelManager::Instance().CurrentLevelType() == board && panels.IsBaseUIFirst() && !panels.HasInShowingUI())
        panels.HideMergeUIAndShowMain();
}

// Energy and coins that still lie there: nobody comes back to this board.
static Rewards takeGains(MergeLevelType board)
{
    auto& boards = MergeLevelManager::Instance();
    const auto* map = boards.Find(board);
    Rewards left;
    for (const auto& item : map ? map->Items().items() : QList<MergeItemPtr>())
        if (item->IsFree() && item->Definition.Strength.IsCurrency())
            left << MergeRewardItem { item->PrefabName(), 1 };
    QMap<QString, int> sums;
    for (const auto& item : boards.RemoveDateFromMap(board, left))
        sums[item->Definition.Strength.name] += item->Definition.Strength.num;
    Rewards gains;
    for (const auto& [name, sum] : sums.asKeyValueRange())
        gains << MergeRewardItem { name, sum };
    return gains;
}

void EventPrizes::Pay(MergeLevelType board, const Rewards& prizes, double popupDelay)
{
    const QString name = GetName(board);
    GameManager::Instance().GiveRewardItem(
        prizes + takeGains(board), "Complete:" + name, { .cb = [board] { leadHome(board); }, .delay = popupDelay });
    AnalyticsUtil::trackActivityEnd(name);
}
