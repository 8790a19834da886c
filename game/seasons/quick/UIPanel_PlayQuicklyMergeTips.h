// An invitation to Andrew's belt, which goes when the belt shuts. Nothing opens it yet.
#pragma once
#include "game/offers/OfferPanel.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"

class UIPanel_PlayQuicklyMergeTips : public OfferPanel {
    Q_OBJECT
    REF(UiRibbon, t_title)
    REF(UiText, t_Content)
    REF(UiButton, btn_Yes)
    REF(UiButton, btn_No)
public:
    void OnInitUI() override;

protected:
    bool IsOnOffer() const override;
};
