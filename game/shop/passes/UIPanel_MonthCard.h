// Captain George's harbour: his ferry comes in, and he sells the tickets for what it brings.
#pragma once
#include "game/shop/passes/UI_MonthCard.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/surfaces/UiRibbon.h"

class UIPanel_MonthCard : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, text_title)
    REF(QQuickItem, ferry) // the ferry, which comes in from the side
public:
    static bool WasShownToday();
    Steps OnShowUI() override;
};
