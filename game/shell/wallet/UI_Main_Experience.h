// The player's level in the bar at the top, with how far it is to the next one.
#pragma once
#include "ui/widgets/controls/UiClickable.h"
#include "ui/widgets/surfaces/UiBar.h"
#include "ui/widgets/words/UiTitle.h"

class UI_Main_Experience : public UiClickable {
    Q_OBJECT
    REF(UiTitle, lbl_exp)
    REF(UiBar, slider_exp)
public:
    void onCreated() override;
    void onEnabled() override;
};
