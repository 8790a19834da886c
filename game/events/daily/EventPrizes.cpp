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

void EventPrizes::Pay(MergeLevelType board, const Rewards& prizes, double popupDelay)
{
    const QString name = GetName(board);
    GameManager::Instance().GiveRewardItem(
        prizes, "Complete:" + name, { .cb = [board] { leadHome(board); }, .delay = popupDelay });
    AnalyticsUtil::trackActivityEnd(name);
}
