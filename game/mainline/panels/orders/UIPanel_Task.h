// The level that is played: its open orders, how far it is, and what waits at its end. An order can be served here too, and
// once all are, the level ends here.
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
    REF(QQuickItem, star) // at the head of the bar
    REF(UiBar, slider)
    REF(QQuickItem, rewardGrid) // of the level
    REF(QQuickItem, list)
    REF(TaskRows, itemGrid) // in it, the open orders
    REF(QQuickItem, completeTaskTag)
    Q_PROPERTY(QStringList guests READ guests CONSTANT) // the pictures of those who asked for something
    REF(UiText, text_CompleteAllTask)
    REF(UiButton, notCompleteBtn)
    REF(UiButton, completeBtn)
    REF(UiButton, doubleCompleteBtn) // for an advert, from level 3 on
    REF(Burst, confetti)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;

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

    int m_flyingStars = 0; // of served orders, on their way to the bar
};
