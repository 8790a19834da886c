// Asks before an item is sold that an order waits for, or that is rare.
#pragma once
#include "ui/panels/UIPanelBase.h"

class UiButton;
class UiCell;
class UiRibbon;
class UiText;

class UIPanel_FixSell : public UIPanelBase {
    Q_OBJECT
    Q_MOC_INCLUDE("ui/widgets/UiButton.h")
    Q_MOC_INCLUDE("ui/widgets/UiCell.h")
    Q_MOC_INCLUDE("ui/widgets/UiRibbon.h")
    Q_MOC_INCLUDE("ui/widgets/UiText.h")
    REF(UiRibbon, t_title)
    REF(UiCell, tF_ItemBg)
    REF(UiText, t_ItemName)
    REF(UiText, t_Describe)
    REF(UiButton, btn_FixSell)
    REF(UiButton, btn_Cancel)
public:
    void OnInitUI() override;
};
