// The month's pass on the home page: its name, the next stage and how far it is. A tap opens the pass. Once there is
// something to claim, a button stands in the bar's place.
#pragma once
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/motion/IdleMotion.h"
#include "ui/widgets/surfaces/UiBar.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/surfaces/UiStep.h"

class UI_Battlepass_MainBanner : public UiClickable {
    Q_OBJECT
    REF(UiRibbon, t_title)
    REF(UiStep, t_lv)
    REF(UiBar, progress_lv)
    REF(UiButton, go_claim)
    REF(PrizeHop, hop) // the gift hops while there is something to claim
public:
    using UiClickable::UiClickable;
    void onCreated() override;
    void RefreshState(); // called by the home page
};
