// Shows what a tool would make of an item, before it is used up.
#pragma once
#include "ui/panels/UIPanelBase.h"

class UiButton;
class UiCell;
class UiRibbon;
class UiText;

class UIPanel_MergeItemSecondConfirm : public UIPanelBase {
    Q_OBJECT
    Q_MOC_INCLUDE("ui/widgets/UiButton.h")
    Q_MOC_INCLUDE("ui/widgets/UiCell.h")
    Q_MOC_INCLUDE("ui/widgets/UiRibbon.h")
    Q_MOC_INCLUDE("ui/widgets/UiText.h")
    REF(UiRibbon, t_title)
    REF(UiText, t_desc)
    REF(UiCell, item1) // the tool
    REF(UiCell, item2)
    REF(UiCell, itemEnd1)
    REF(UiCell, itemEnd2) // a wand makes two
    REF(UiButton, btn_confirm)
    REF(UiButton, btn_cancel)
public:
    void OnInitUI() override;
};
