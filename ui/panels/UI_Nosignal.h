// Tells that the network can't be reached.
#pragma once
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/UiButton.h"
#include "ui/widgets/UiRibbon.h"
#include "ui/widgets/UiText.h"

class UI_Nosignal : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, textTitle)
    REF(UiText, textDesc1)
    REF(UiText, textDesc2)
    REF(UiButton, btnOK)
public:
    void OnInitUI() override;
};
