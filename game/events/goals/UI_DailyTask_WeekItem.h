// A reward of the week, on Miss Lena's ruler over the points that it takes.
#pragma once
#include "game/shell/prizes/SimpleItem.h"
#include "ui/widgets/words/UiText.h"

class UI_DailyTask_WeekItem : public Node {
    Q_OBJECT
    REF(SimpleItem, reward)
    REF(UiClickable, btn_Claim) // covers the reward while it can be taken
    REF(UiText, t_NeedScore)
    Q_PROPERTY(bool isReady MEMBER m_isReady NOTIFY refreshed)
    Q_PROPERTY(bool isClaimed MEMBER m_isClaimed NOTIFY refreshed)
public:
    void InitWeekItem(int score, const MergeRewardItem& item);
    void RefreshWeekItem();

signals:
    void refreshed();

private:
    int m_score = 0; // the points that the reward takes
    bool m_isReady = false, m_isClaimed = false;
};
