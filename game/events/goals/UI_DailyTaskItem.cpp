/*
 * Shows one goal of the day as a row and claims its reward. InitItem keeps a copy of the goal and
 * fills in what stays the same; RefreshItem reads state and count anew from goals(), and runs
 * again whenever the owner asks. A successful claim draws the strokes and calls claimed, but
 * leaves redrawing the state to the owner.
 */
#include "game/events/goals/UI_DailyTaskItem.h"
#include "base/Localization.h"
#include "engine/wiring/Upstairs.h"
#include "game/events/goals/DailyTaskSystem.h"
#include "game/events/goals/PassPoints.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/shell/rewards/FlyTargets.h"

REGISTER(UI_DailyTaskItem)

using Localization::Translate;

static QString pictureOf(dailyTaskType type)
{
    switch (type) {
    case dailyTaskType::spendCoin:
        return "1fa99";
    case dailyTaskType::spendGem:
        return "1f48e";
    case dailyTaskType::merge:
        return "1f9e9";
    case dailyTaskType::spendEnergy:
        return "26a1";
    case dailyTaskType::none:
        break;
    }
    return {};
}

static bool arePointsCounted() // points count for the week's rewards, or for the month's pass
{
    constexpr int passLevel = 4;
    // PassPoints is asked only from level index 4 on, and only when the week has no rewards.
    return !goals().WeekRewards().isEmpty()
        || (TaskGoalsManager::Instance().curLevelIndex() >= passLevel && upstairs<PassPoints>().IsOpen());
}

void UI_DailyTaskItem::InitItem(const DailyTaskData& goal)
{
    m_goal = goal;
    type->setSource(pictureOf(goal.taskType));
    t_TaskDesc->SetText(Translate(goal.desc_Key, { QString::number(goal.needCount) }));
    reward->RefreshItem(goal.taskReward, { .hasInfo = true });
    t_WeeklyScore->SetText(QString("+%1").arg(goal.weekScore));
    t_WeeklyScore->setVisible(goal.weekScore > 0 && arePointsCounted());
    btn_Claim->onClick = [this] { Claim(); };
    RefreshItem();
}

void UI_DailyTaskItem::RefreshItem()
{
    const auto state = goals().GetDailyTaskState(m_goal.taskID);
    const int count = goals().CountOf(m_goal);
    m_isReady = state == DailyTaskSystem::CanClaim;
    m_isClaimed = state == DailyTaskSystem::Claimed;
    // The max keeps a goal that needs 0 from dividing by zero; 3 of 4 gives .75.
    slider_Progress->SetValue(double(count) / std::max(m_goal.needCount, 1));
    slider_Progress->SetText(QString("%1 / %2").arg(count).arg(m_goal.needCount));
    btn_Claim->SetText(Translate(m_isReady ? "Obj/Chain/DiacoverDescribe5" : "DailyChallenge/NotYet"));
    btn_Claim->SetDisabled(!m_isReady);
    btn_Claim->whyNot = Translate("DailyChallenge/Missing", { QString::number(m_goal.needCount - count) });
    emit refreshed();
}

void UI_DailyTaskItem::Claim()
{
    if (!goals().TryClaimDailyReward(m_goal.taskID, FlyTargets::MiddleOf(reward)))
        return;
    stroke->Draw();
    tick->Draw();
    // The owner must have set this by now, since calling an empty std::function throws.
    claimed(*this);
}
