// Asks whether the player really wants to leave the game.
#pragma once
#include "ui/panels/UIPanelBase.h"

class UiButton;
class UiRibbon;
class UiText;

class UIPanel_ExitGame : public UIPanelBase {
    Q_OBJECT
    Q_MOC_INCLUDE("ui/widgets/UiButton.h")
    Q_MOC_INCLUDE("ui/widgets/UiRibbon.h")
    Q_MOC_INCLUDE("ui/widgets/UiText.h")
    REF(UiRibbon, text_title)
    REF(UiText, text_content)
    REF(UiButton, btn_confirm)
    REF(UiButton, btn_cancel)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
};
