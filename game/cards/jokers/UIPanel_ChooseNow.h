// How long a joker still lasts, and the way to the cards that it can become. It goes with the last joker.
#pragma once
#include "game/cards/CardFace.h"
#include "game/offers/OfferPanel.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/ClockItem.h"
#include "ui/widgets/words/UiText.h"

class UIPanel_ChooseNow : public OfferPanel {
    Q_OBJECT
    REF(UiRibbon, title)
    REF(CardFace, joker)
    REF(ClockItem, t_LeftTime)
    REF(UiText, t_Desc)
    REF(UiButton, btn_Confirm)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;

private:
    bool IsOnOffer() const override;
};
