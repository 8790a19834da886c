// A goal of the day, as a line on Miss Lena's exercise sheet. What is done waits under a yellow marker; what was
// collected she strikes out in red.
#pragma once
#include "engine/drawing/Picture.h"
#include "game/events/goals/Classroom.h"
#include "game/events/goals/DailyTaskData.h"
#include "game/shell/prizes/SimpleItem.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiBar.h"
#include "ui/widgets/surfaces/UiDot.h"

class UI_DailyTaskItem : public Node {
    Q_OBJECT
    REF(Picture, type) // a picture of what the goal counts
    REF(UiText, t_TaskDesc)
    REF(UiBar, slider_Progress)
    REF(SimpleItem, reward)
    REF(UiDot, t_WeeklyScore)
    REF(UiButton, btn_Claim)
    REF(RedPen, stroke)
    REF(RedPen, tick)
    Q_PROPERTY(bool isReady READ IsReady NOTIFY refreshed)
    Q_PROPERTY(bool isClaimed READ IsClaimed NOTIFY refreshed)
public:
    void InitItem(const DailyTaskData& goal);
    void RefreshItem();
    const DailyTaskData& Goal() const { return m_goal; }
    bool IsReady() const { return m_isReady; }
    bool IsClaimed() const { return m_isClaimed; }

    std::function<void(const UI_DailyTaskItem&)> claimed;

signals:
    void refreshed();

private:
    void Claim();

    DailyTaskData m_goal;
    bool m_isReady = false, m_isClaimed = false;
};
