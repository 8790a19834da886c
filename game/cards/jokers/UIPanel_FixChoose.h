// The card that a joker is to become, large, and the question whether it shall.
#pragma once
#include "game/cards/jokers/Item_ChooseCard.h"
#include "game/offers/OfferPanel.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiRibbon.h"

class UIPanel_FixChoose : public OfferPanel {
    Q_OBJECT
    REF(UiRibbon, t_CardYouWant)
    REF(Item_ChooseCard, item_ChooseCard)
    REF(UiButton, btn_Confirm)
    REF(UiButton, btn_Cancel)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;

private:
    bool IsOnOffer() const override;
};
