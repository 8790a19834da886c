/*
 * Fills the news of a daily panel with the last season's host, words and best gifts, and with the
 * consolation and the call that pays it. Without a consolation the constructor stops early and
 * leaves the news as the base made it.
 */
#include "game/seasons/branch/UIPanelData_BranchEnd.h"
#include "base/Localization.h"
#include "game/mainline/screen/UI_TaskItemEvent.h"
#include "game/seasons/boards/BranchSystem.h"
#include "game/seasons/boards/FairBoard.h"
#include <ranges>

static Rewards bestOf(const Rewards& all)
{
    constexpr int room = 6;
    Rewards best;
    // Gifts of one name are added up. Once six kinds are in, new ones are dropped, but more of a
    // kept kind still counts: A 1, B 2, A 3 gives A 4, B 2.
    for (const auto& reward : all | std::views::reverse) // the best gifts stand at the end of the track
        if (const auto same = std::ranges::find(best, reward.name, &MergeRewardItem::name); same != best.end())
            same->num += reward.num;
        else if (best.size() < room)
            best << reward;
    return best;
}

UIPanelData_BranchEnd::UIPanelData_BranchEnd() : UIPanelData_Daily(DailyOpenType::BRANCHEND)
{
    const auto& seasons = BranchSystem::Instance();
    // Has to come first: the last season is dereferenced below without another check.
    if (!seasons.HasConsolation())
        return;
    const auto& last = *seasons.GetLastBranchControl();
    news = { .board = last.BranchType,
        .host = UI_TaskItemEvent::HostOf(last.BranchType),
        .title = Localization::Translate(last.Title),
        .speech = Localization::Translate("Obj/SpurLine/Missed"),
        .giftsTitle = Localization::Translate("Obj/SpurLine/MissedGifts"),
        .ramp = FairBoard::Of(last.BranchType).ramp,
        .gifts = bestOf(seasons.LastRewardList()),
        .consolation = BranchSystem::GuaranteedRewards(),
        .pay = [](QPointF from) { BranchSystem::Instance().PayConsolation(from); },
        .place = "PopupBg_fair" };
}
