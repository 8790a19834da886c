// More lives for the picnic: for gems, for an advert, or in a pack for money. Who waits gets lives, too.
#pragma once
#include "engine/drawing/Picture.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiPlate.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiTitle.h"

class UIPanel_Match_RecoveryLife : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, text_Title)
    REF(Picture, heart)
    REF(UiTitle, text_Forever) // the number of lives
    REF(QQuickItem, clock)
    REF(UiText, t_clock) // until the next life, or while lives are endless
    REF(UiText, go_max)
    REF(UiPlate, refill)
    REF(UiButton, btn_Pay)
    REF(UiButton, btn_AD)
public:
    static constexpr int cost = 20; // gems

    void OnInitUI() override;

private:
    void RefreshPowerRecoveryTime();
};
