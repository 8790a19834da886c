// The player's level in the bar at the top, with how far it is to the next one.
#pragma once
#include "ui/widgets/UiClickable.h"

class UiBar;
class UiTitle;

class UI_Main_Experience : public UiClickable {
    Q_OBJECT
    Q_MOC_INCLUDE("ui/widgets/UiBar.h")
    Q_MOC_INCLUDE("ui/widgets/UiTitle.h")
    REF(UiTitle, lbl_exp)
    REF(UiBar, slider_exp)
public:
    void onCreated() override;
    void onEnabled() override;
};
