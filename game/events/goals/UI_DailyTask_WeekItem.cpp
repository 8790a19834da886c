/*
 * Shows one reward of the week and claims it on a tap. The score is both the text shown and the
 * key by which goals() finds the reward; after a successful claim the item redraws its own state.
 */
#include "game/events/goals/UI_DailyTask_WeekItem.h"
#include "game/events/goals/DailyTaskSystem.h"
#include "game/shell/rewards/FlyTargets.h"

REGISTER(UI_DailyTask_WeekItem)

void UI_DailyTask_WeekItem::InitWeekItem(int score, const MergeRewardItem& item)
{
    m_score = score;
    t_NeedScore->SetText(QString::number(score));
    reward->RefreshItem(item, { .hasInfo = true });
    btn_Claim->onClick = [this] {
        if (goals().TryClaimWeekReward(m_score, FlyTargets::MiddleOf(reward)))
            RefreshWeekItem();
    };
    RefreshWeekItem();
}

void UI_DailyTask_WeekItem::RefreshWeekItem()
{
    const auto state = goals().GetWeekTaskState(m_score);
    m_isReady = state == DailyTaskSystem::CanClaim;
    m_isClaimed = state == DailyTaskSystem::Claimed;
    emit refreshed();
}
