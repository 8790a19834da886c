/*
 * Puts a card with the day's chest into the strip and opens the panel of goals, on a tap or once
 * by itself. Cards makes the card, which redraws itself from goals() when claimable rewards or the
 * language change; Enter needs that card to exist before it queues the panel.
 */
#include "game/events/goals/UI_TopDailyTask.h"
#include "base/AssetSystem.h"
#include "base/LanguageManager.h"
#include "base/Localization.h"
#include "game/events/goals/DailyTaskSystem.h"
#include "ui/panels/UISystem.h"

REGISTER(UI_TopDailyTask)

static UIPanelDataBase allGoals() { return { "UIPanel_DailyTask", UIShowLayer::Popup }; }

// ---- In the strip of orders

bool DailyTaskStrip::IsOpen() const { return goals().IsDailyTaskOpen(); }

void DailyTaskStrip::Enter()
{
    // Each visit while the goals are closed raises the flag, so the first visit with a slate after
    // they open queues the panel once.
    if (!IsOpen())
        m_isNew = true;
    else if (m_isNew && m_slate) { // no slate: all orders are served, and the player is about to end the level
        m_isNew = false;
        auto panel = allGoals();
        panel.pause = .5;
        UISystem::Instance().AddToWaitShowList(panel);
    }
}

QList<StripCard*> DailyTaskStrip::Cards(QQuickItem* strip)
{
    // The QPointer is null after Clear() or once the card is destroyed, and then a new card is
    // made.
    if (!m_slate)
        m_slate = qobject_cast<StripCard*>(AssetSystem::Instance().Instantiate("UI_TopDailyTask", strip));
    return { m_slate };
}

// ---- The slate

void UI_TopDailyTask::onCreated()
{
    isOrder = false;
    btn_OpenTaskView->onClick = [] { UISystem::Instance().ShowUI(allGoals()); };
    t_LeftTime->over = "0";
    redPoint->Ask([] { return goals().HasRewardToClaim() ? "!" : ""; });
    goals().HasRewardCanClaim.listen(this, [this](bool) {
        redPoint->Refresh();
        RefreshItem();
    });
    LanguageManager::OnLanguageChangeFinishEvent().listen(this, &UI_TopDailyTask::RefreshItem);
    RefreshItem();
}

void UI_TopDailyTask::RefreshItem()
{
    const int needed = goals().GetNextNotClaimStage(), done = std::min(goals().CompletedGoals(), needed);
    const bool isClaimed = goals().GetStageTaskState() == DailyTaskSystem::Claimed;
    t_LeftTime->RefreshEndTime(goals().DayEnd());
    // With nothing needed the bar is full instead of dividing by zero; 2 of 5 gives .4.
    slider_Progress->SetValue(needed ? double(done) / needed : 1);
    slider_Progress->SetText(QString("%1 / %2").arg(done).arg(needed));
    slider_Progress->setVisible(!isClaimed);
    t_finish->SetText(Localization::Translate("Obj/Chain/EctypeDescribe11"));
    t_finish->setVisible(isClaimed);
    stageReward->RefreshItem(goals().StageReward(), {});
    stageReward->setOpacity(isClaimed ? .5 : 1);
}
