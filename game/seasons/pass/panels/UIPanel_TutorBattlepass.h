// What the new month brings, in three small globes. From here it goes on to the pass.
#pragma once
#include "game/seasons/pass/panels/MonthPanel.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"

class UIPanel_TutorBattlepass : public MonthPanel {
    Q_OBJECT
    REF(UiRibbon, t_Title)
    REF(QQuickItem, tweenObjects) // they pop in, one after the other
    REF(UiText, t_ItemName1)
    REF(UiText, t_ItemName2)
    REF(UiText, t_ItemName3)
    REF(QQuickItem, canvas) // fades in last
    REF(UiText, t_Desc)
    REF(UiButton, btn_Close)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;

private:
    void PopIn();
};
