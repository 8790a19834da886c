// All that the golden wells of Benjamin's paint box hold. Nothing opens it: UIPanel_Match_7DayPass sells them itself.
#pragma once
#include "game/offers/OfferPanel.h"
#include "game/shell/prizes/PrizeRow.h"
#include "game/shop/purchase/PayButton.h"
#include "ui/widgets/surfaces/UiRibbon.h"

class UIPanel_Match_PassBuy : public OfferPanel {
    Q_OBJECT
    REF(UiRibbon, t_title)
    REF(UiText, t_desc)
    REF(PrizeRow, trans_Reward)
    REF(PayButton, btn_buy)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;

private:
    bool IsOnOffer() const override;
};
