// Here the player types a code, from a leaflet or a post, and gets what it brings.
#pragma once
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/controls/UiField.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"

class UIPanel_RewardCode : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, txt_title)
    REF(UiText, txt_desc)
    REF(UiField, _inputField)
    REF(UiButton, btn_ok)
public:
    void OnInitUI() override;

private:
    void Submit();
    void Say(const char* reason) const;
};
