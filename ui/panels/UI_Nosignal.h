// Tells that the network can't be reached.
#pragma once
#include "ui/panels/UIPanelBase.h"

class UiButton;
class UiRibbon;
class UiText;

class UI_Nosignal : public UIPanelBase {
    Q_OBJECT
    Q_MOC_INCLUDE("ui/widgets/UiButton.h")
    Q_MOC_INCLUDE("ui/widgets/UiRibbon.h")
    Q_MOC_INCLUDE("ui/widgets/UiText.h")
    REF(UiRibbon, textTitle)
    REF(UiText, textDesc1)
    REF(UiText, textDesc2)
    REF(UiButton, btnOK)
public:
    void OnInitUI() override;
};
