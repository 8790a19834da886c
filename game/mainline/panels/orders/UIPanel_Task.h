// The level that is played: its open orders, how much is done, and the reward at its end. Orders can be served here,
// too. When all are, the player ends the level here.
#pragma once
#include "engine/drawing/Burst.h"
#include "game/mainline/panels/orders/TaskRows.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiBar.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"

class UIPanel_Task : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, text_Title)
    REF(QQuickItem, star) // at the end of the bar
    REF(UiBar, slider)
    REF(QQuickItem, rewardGrid) // the level's reward
    REF(QQuickItem, list)
    REF(TaskRows, itemGrid) // the open orders, in `list`
    REF(QQuickItem, completeTaskTag)
    Q_PROPERTY(QStringList guests READ guests CONSTANT) // pictures of all who have asked for something in this level
    REF(UiText, text_CompleteAllTask)
    REF(UiButton, notCompleteBtn)
    REF(UiButton, completeBtn)
    REF(UiButton, doubleCompleteBtn) // doubles the reward for an advert; from level 3 on
    REF(Burst, confetti)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
    Steps OnHideUI() override;

private:
    static QStringList guests();
    void Teach();
    void SetupLanguageText();
    void RefreshFinalReward();
    void OrderServed(QPointF from);
    void RefreshDone();
    void RefreshProgress(bool runs);
    void RefreshBtnActive();
    void StarLanded();
    void Celebrate();

    int m_flyingStars = 0; // stars of served orders that still fly to the bar
};
