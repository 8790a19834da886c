// Shows what a tool would make of an item, before it is used up.
#pragma once
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiCell.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"

class UIPanel_MergeItemSecondConfirm : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, t_title)
    REF(UiText, t_desc)
    REF(UiCell, item1) // the tool
    REF(UiCell, item2)
    REF(UiCell, itemEnd1)
    REF(UiCell, itemEnd2) // only visible for a wand, which makes two
    REF(UiButton, btn_confirm)
    REF(UiButton, btn_cancel)
public:
    void OnInitUI() override;
};
