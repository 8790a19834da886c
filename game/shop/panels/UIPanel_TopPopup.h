// More energy: for gems, or for watching an advert.
#pragma once
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiPlate.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"

class UIPanel_TopPopup : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, text_Title)
    REF(UiPlate, energyForGems)
    REF(UiButton, btn_CostGem)
    REF(UiPlate, energyForAdvert)
    REF(UiButton, btn_AD)
    REF(UiText, countDown) // until the price falls
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
    void onTick(double seconds) override;

private:
    void Refresh();
    void ClickBuyEnergy();

    bool m_isFree = false;
    double m_second = 0;
};
