// The day's goals in Miss Lena's classroom: her chest on the desk, the goals on her exercise sheet, the week along a
// ruler. All is drawn from the state, whatever has changed it. When new goals or a new day come, the sheet turns.
#pragma once
#include "game/events/goals/UI_DailyTaskItem.h"
#include "game/items/MergeRewardItem.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/surfaces/UiChest.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/ClockItem.h"

class UI_DailyTask_WeekItem;

class UIPanel_DailyTask : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, t_Title)
    REF(ClockItem, t_LeftTime)
    REF(UiText, t_RewardDesc)

    REF(GoalBoxes, slider_DailyProgress)
    REF(UiText, t_DailyProgress)
    REF(UiClickable, stageRewardParent) // the chest
    REF(SimpleItem, stageReward)        // what is in the chest
    REF(UiButton, btn_ClaimStageReward)
    REF(UiText, go_Completed)
    Q_PROPERTY(bool isChestReady MEMBER m_isChestReady NOTIFY refreshed)
    Q_PROPERTY(bool isChestClaimed MEMBER m_isChestClaimed NOTIFY refreshed)

    REF(TapShield, sheet)
    REF(QQuickItem, itemGrid)
    REF(QQuickItem, go_hideTask) // tells that more goals will come
    REF(UiText, t_LockTaskCount)
    REF(UiText, t_Praise)
    Q_PROPERTY(double turned MEMBER m_turned NOTIFY pageTurned) // how far the page has turned, 0 to 1

    REF(QQuickItem, trans_WeekContent)
    REF(UiText, t_Week)
    REF(ClockItem, clock_Week)
    REF(UiText, t_WeekProgress)
    REF(WeekRuler, slider_WeekProgress)
    REF(QQuickItem, bottonScoreTarge) // the pencil, to which points fly
    REF(QQuickItem, bottomWeekItems)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
    void onLate(double) override;
    void RefreshUI();

signals:
    void refreshed();
    void pageTurned();

private:
    void RefreshChest();
    void ClaimChest();

    void RefreshGoals();
    QList<DailyTaskData> Page() const; // the goals that show now
    bool IsPageNew() const;
    void WritePage();
    Steps Settle();
    void Arrange(bool glides);

    void RefreshWeek();
    void MakeWeekItems();
    void SetWeekProgress();
    void ScoreTweenAnim(const UI_DailyTaskItem& from);

    bool m_isStale = false;
    bool m_isChestReady = false, m_isChestClaimed = false;

    QDateTime m_day; // when the day ends whose goals are shown
    QList<UI_DailyTaskItem*> m_rows;
    bool m_isSettling = false; // rows will soon find their places, or the page turns
    double m_turned = 0;

    QDateTime m_week;
    QList<UI_DailyTask_WeekItem*> m_weekItems;
    bool m_arePointsFlying = false; // the pencil waits for the points to arrive
};
