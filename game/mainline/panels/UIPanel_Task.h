// The level that is played: its open orders, how far it is, and what waits at its end. An order can be served here too, and
// once all are, the level ends here.
#pragma once
#include "ui/panels/UIPanelBase.h"

class Burst;
class Item_Task;
class UiBar;
class UiButton;
class UiRibbon;
class UiText;

class UIPanel_Task : public UIPanelBase {
    Q_OBJECT
    Q_MOC_INCLUDE("engine/Burst.h")
    Q_MOC_INCLUDE("ui/widgets/UiBar.h")
    Q_MOC_INCLUDE("ui/widgets/UiButton.h")
    Q_MOC_INCLUDE("ui/widgets/UiRibbon.h")
    Q_MOC_INCLUDE("ui/widgets/UiText.h")
    REF(UiRibbon, text_Title)
    REF(QQuickItem, star) // at the head of the bar
    REF(UiBar, slider)
    REF(QQuickItem, rewardGrid) // of the level
    REF(QQuickItem, list)
    REF(QQuickItem, itemGrid) // in it, the open orders
    REF(QQuickItem, completeTaskTag)
    Q_PROPERTY(QStringList guests READ guests CONSTANT) // the pictures of those who asked for something
    REF(UiText, text_CompleteAllTask)
    REF(UiButton, notCompleteBtn)
    REF(UiButton, completeBtn)
    REF(QQuickItem, doubleRewardRoot) // in place of that from level 3 on
    REF(UiButton, doubleCompleteBtn)  // for an advert
    REF(UiButton, singleCompleteBtn)
    REF(Burst, confetti)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;

private:
    static QStringList guests();
    void Teach();
    void SetupLanguageText();
    void RefreshFinalReward();
    void RefreshTaskItem();
    void RefreshTaskView(Item_Task* row);
    void RefreshProgress(bool runs);
    void RefreshBtnActive();
    void StarLanded();
    void Celebrate();
    void DoubleRewardBtnClick();

    QHash<QString, Item_Task*> m_rows; // by the ids of their orders
    int m_flyingStars = 0;             // of served orders, on their way to the bar
};
