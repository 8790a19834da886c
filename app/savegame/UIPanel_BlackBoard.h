// Covers the game while the account is blocked, and leads to the help desk.
#pragma once
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"

class UIPanel_BlackBoard : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, tmp_title)
    REF(UiText, tmp_desc)
    REF(UiButton, btn_GoTo)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
};
