// Tells that the network can't be reached. Nothing opens it yet.
#pragma once
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"

class UI_Nosignal : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, textTitle)
    REF(UiText, textDesc1)
    REF(UiText, textDesc2)
    REF(UiButton, btnOK)
public:
    void OnInitUI() override;
};
