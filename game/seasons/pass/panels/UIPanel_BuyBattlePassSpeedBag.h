// Gives all points of the month's pass at once. Nothing opens this panel: its button gives them without a payment.
#pragma once
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"

class UIPanel_BuyBattlePassSpeedBag : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, t_Title)
    REF(UiText, t_Desc)
    REF(UiButton, btn_Buy)
    REF(UiButton, btn_Cancel)
public:
    void OnInitUI() override;
};
