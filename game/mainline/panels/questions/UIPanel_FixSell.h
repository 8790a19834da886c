// Asks before an item is sold that an order waits for, or that is rare.
#pragma once
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiCell.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"

class UIPanel_FixSell : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, t_title)
    REF(UiCell, tF_ItemBg)
    REF(UiText, t_ItemName)
    REF(UiText, t_Describe)
    REF(UiButton, btn_FixSell)
    REF(UiButton, btn_Cancel)
public:
    void OnInitUI() override;
};
