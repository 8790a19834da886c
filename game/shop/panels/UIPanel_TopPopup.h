// More energy: for gems, or for watching an advert.
#pragma once
#include "ui/panels/UIPanelBase.h"

class UiButton;
class UiPlate;
class UiRibbon;
class UiText;

class UIPanel_TopPopup : public UIPanelBase {
    Q_OBJECT
    Q_MOC_INCLUDE("ui/widgets/UiButton.h")
    Q_MOC_INCLUDE("ui/widgets/UiPlate.h")
    Q_MOC_INCLUDE("ui/widgets/UiRibbon.h")
    Q_MOC_INCLUDE("ui/widgets/UiText.h")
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
    void RefreshAdvert();
    void ClickBuyEnergy();
    void ClickWatchAD();

    bool m_isFree = false;
    double m_second = 0;
};
