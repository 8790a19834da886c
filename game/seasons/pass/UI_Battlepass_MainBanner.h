// The month's pass on the home page: its name, the next stage and how far it is. A tap opens the pass.
#pragma once
#include "ui/widgets/controls/UiClickable.h"

class UI_Battlepass_MainBanner : public UiClickable {
    Q_OBJECT
public:
    using UiClickable::UiClickable;
    void RefreshState();
};
