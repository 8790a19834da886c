// More energy: for gems, for an advert, or the day's pack for money. Below that, thirty days without adverts.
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
    REF(QQuickItem, advertPlace) // energy from the player's team is shown here first, instead of the advert
    REF(QQuickItem, dailyPack)
    REF(Picture, packPicture)
    REF(UiTitle, txtKind)
    REF(PrizeRow, dailyPackItems)
    REF(PayButton, btn_CostMoney)
    REF(UiButton, btn_CostMoney_Not) // shown instead of btn_CostMoney when the day's last pack is sold
    REF(UiTag, txtProportion)
    REF(UI_Energy_AD, noAdverts)
    REF(UiText, regrows)   // how soon energy is full again by itself
    REF(UiText, countDown) // how soon the price in gems falls
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
    Steps OnHideUI() override;
    void onTick(double seconds) override;

    static Signal<>& closed(); // raised when the popup has closed: players with hardly any energy may get another offer

private:
    void Refresh();
    void RefreshEnergyCostMoneyRewards();
    void ShowTeamEnergy();
    void ShowDiscount(); // called again when the store has told its price
    void ClickBuyEnergy();
    void Sold();

    bool m_isFree = false;
    bool m_wasShort = false;                                              // too little energy for a tap as it opened
    std::optional<std::pair<QDateTime, PlayerData::DailyEnergy>> m_today; // the day and step of the pack that is shown
    double m_originalPrice = 0;                                           // dollars; 0: no discount
    double m_second = 0;
    QPointer<QQuickItem> m_teamEnergy; // null: the team has sent none
};
