// Tea for three at Mr William's hotel: a stand with a plate for each part of the offer and its price at the rim. Below, the
// whole stand for less.
#pragma once
#include "game/offers/OfferPanel.h"
#include "game/offers/tea/TeaDish.h"
#include "game/shop/purchase/PayButton.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/ClockItem.h"

class UIPanel_CombinatieGift : public OfferPanel {
    Q_OBJECT
    REF(UiRibbon, t_title)
    REF(ClockItem, t_time)
    REF(QQuickItem, stand)
    REF(TeaDish, trans_gift1)
    REF(TeaDish, trans_gift2)
    REF(TeaDish, trans_gift3)
    REF(PayButton, btn_gift1Buy)
    REF(PayButton, btn_gift2Buy)
    REF(PayButton, btn_gift3Buy)
    REF(UiText, t_all)
    REF(PayButton, btn_buyAll)
    REF(UiText, t_costParts) // struck out: what the plates cost one by one
public:
    void OnInitUI() override;
    Steps OnShowUI() override;

private:
    bool IsOnOffer() const override;
    void RefreshCostParts();
};
