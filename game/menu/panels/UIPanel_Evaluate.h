// Asks how many stars the town deserves. Many lead to the store's page of the game, few to a letter to its mayor.
#pragma once
#include "engine/scene/Touch.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"

class UIPanel_Evaluate : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, t_Title)
    REF(UiText, t_Desc)
    REF(UiButton, btn_Rate)
    Q_PROPERTY(QList<TouchItem*> btn_Star MEMBER btn_Star)
    Q_PROPERTY(QList<QQuickItem*> star MEMBER star) // the lit stars, in the order of btn_Star
public:
    QList<TouchItem*> btn_Star;
    QList<QQuickItem*> star;

    void OnInitUI() override;
    Steps OnShowUI() override;

private:
    void StarBtnClick(int index);
    void PlayStarAction(int count, double delay);
    void RateBtnClick();

    int starNum = 5;
    int showStar = 0; // how many stars are lit, or soon will be
};
