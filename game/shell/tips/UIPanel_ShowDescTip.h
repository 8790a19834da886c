// Explains an item that has no chain worth showing: its picture, its name and a sentence.
#pragma once
#include "ui/panels/UIPanelBase.h"

class IconRoot;
class UiButton;
class UiRibbon;
class UiText;

class UIPanel_ShowDescTip : public UIPanelBase {
    Q_OBJECT
    Q_MOC_INCLUDE("ui/widgets/IconRoot.h")
    Q_MOC_INCLUDE("ui/widgets/UiButton.h")
    Q_MOC_INCLUDE("ui/widgets/UiRibbon.h")
    Q_MOC_INCLUDE("ui/widgets/UiText.h")
    REF(UiButton, btn_Close)
    REF(UiRibbon, t_title)
    REF(UiText, t_desc)
    REF(IconRoot, trans_icon)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
};
