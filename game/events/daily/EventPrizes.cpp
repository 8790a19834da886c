#include "game/events/daily/EventPrizes.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/offers/OfferPushChain.h"
#include "game/shell/GameManager.h"
#include "ui/panels/UISystem.h"

// Does nothing if the player has left the board meanwhile, or has opened something: the board has a way home, too.
static void leadHome(MergeLevelType board)
{
    OfferPushChain::Instance().Rest(); // no offer interrupts the player's success
    auto& panels = UISystem::Instance();
    if (MergeLevelManager::Instance().CurrentLevelType() == board && panels.IsBaseUIFirst() && !panels.HasInShowingUI())
        panels.HideMergeUIAndShowMain();
}

// Energy and coins that still lie on the board are paid as well: nobody comes back to it.
static Rewards takeGains(MergeLevelType board)
{
    auto& boards = MergeLevelManager::Instance();
    const auto* map = boards.Find(board);
    Rewards left;
    for (const auto& item : map ? map->Items().items() : QList<MergeItemPtr>())
        if (item->IsFree() && item->Definition.Strength.IsCurrency())
            left << MergeRewardItem { item->PrefabName(), 1 };
    Rewards gains;
    for (const auto& item : boards.RemoveDateFromMap(board, left))
        gains << item->Definition.Strength;
    return gains;
}

static void add(Rewards& prizes, const MergeRewardItem& more)
{
    const auto isSame = [&](auto& prize) { return !prize.name.compare(more.name, Qt::CaseInsensitive); };
    if (const auto same = std::ranges::find_if(prizes, isSame); same != prizes.end())
        same->num += more.num;
    else
        prizes << more;
}

void EventPrizes::Pay(MergeLevelType board, const Rewards& prizes, double popupDelay)
{
    Rewards all = prizes;
    for (const auto& gain : takeGains(board))
        add(all, gain);
    GameManager::Instance().GiveRewardItem(
        all, "Complete:" + GetName(board), { .cb = [board] { leadHome(board); }, .delay = popupDelay });
}
