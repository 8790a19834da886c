// Recommends our other games to players who come back. Nothing opens this panel yet.
// Its strip of posters goes on by itself.
#pragma once
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/ToggleView.h"
#include "ui/widgets/scroll/AutoScrollWindow.h"
#include "ui/widgets/surfaces/UiRibbon.h"

class PennocUI_ResumePromotion : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, txt_Title) // the game in front
    REF(TapShield, strip)
    REF(AutoScrollWindow, bottomScroller)
    REF(ToggleView, dots)
public:
    void OnInitUI() override;
};
