// Tea for three at Mr William's hotel: a stand with a plate for each part of the offer, and the whole stand for less.
#pragma once
#include "game/offers/OfferPanel.h"
#include "game/offers/tea/TeaDish.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/ClockItem.h"
#include "ui/widgets/words/UiText.h"

class UIPanel_CombinatieGift : public OfferPanel {
    Q_OBJECT
    REF(UiRibbon, t_title)
    REF(ClockItem, t_time)
    REF(TeaDish, trans_gift1)
    REF(TeaDish, trans_gift2)
    REF(TeaDish, trans_gift3)
    REF(UiText, t_all)
    REF(PayButton, btn_buyAll)
    REF(UiText, t_costParts) // what the plates cost one by one, struck out
public:
    void OnInitUI() override;
    Steps OnShowUI() override;

private:
    bool IsOnOffer() const override;
    void RefreshCostParts();
    QList<TeaDish*> Dishes() const { return { trans_gift1, trans_gift2, trans_gift3 }; }
    QList<PayButton*> Prices() const { return { trans_gift1->buy, trans_gift2->buy, trans_gift3->buy, btn_buyAll }; }
};
