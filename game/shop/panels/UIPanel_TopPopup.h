// More energy: for gems, for watching an advert, or the day's pack for money. Below them, the pass without adverts.
#pragma once
#include "engine/drawing/Picture.h"
#include "engine/wiring/Signal.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/prizes/PrizeRow.h"
#include "game/shop/passes/UI_Shop_AD.h"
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
    REF(QQuickItem, advert)
    REF(QQuickItem, advertPlace) // which energy from the player's team takes first
    REF(QQuickItem, dailyPack)
    REF(Picture, packPicture)
    REF(UiTitle, txtKind)
    REF(PrizeRow, dailyPackItems)
    REF(PayButton, btn_CostMoney)
    REF(UiButton, btn_CostMoney_Not) // in its place, when the last one of the day is sold
    REF(UiTag, txtProportion)
    REF(UI_Energy_AD, noAdverts)
    REF(UiText, regrows)   // for who buys nothing
    REF(UiText, countDown) // until the price falls
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
    Steps OnHideUI() override;
    void onTick(double seconds) override;

    static Signal<>& closed(); // whoever has hardly any energy left may be offered more

private:
    void Refresh();
    void RefreshEnergyCostMoneyRewards();
    void ShowTeamEnergy();
    void ShowDiscount(); // again, when the store tells its price
    void ClickBuyEnergy();
    void Sold();

    bool m_isFree = false;
    bool m_wasShort = false;                                              // of energy for a tap, as the popup came
    std::optional<std::pair<QDateTime, PlayerData::DailyEnergy>> m_today; // whose pack is to be seen
    double m_originalPrice = 0;                                           // of that pack; 0: there is none
    double m_second = 0;
    QPointer<QQuickItem> m_teamEnergy; // while there is some
};
