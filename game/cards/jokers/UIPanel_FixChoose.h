// The card that a joker is to become, large, and the question whether it shall. If so, the joker vanishes into it, and
// the album opens at its page, where it is slapped on.
#pragma once
#include "game/cards/jokers/Item_ChooseCard.h"
#include "game/cards/jokers/JokerPanel.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiRibbon.h"

class Burst;

class UIPanel_FixChoose : public JokerPanel {
    Q_OBJECT
    Q_MOC_INCLUDE("engine/drawing/Burst.h")
    REF(UiRibbon, t_CardYouWant)
    REF(Item_ChooseCard, item_ChooseCard)
    REF(Burst, sparks)
    REF(UiButton, btn_Confirm)
    REF(UiButton, btn_Cancel)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
    bool IsOnOffer() const override { return m_isChosen || JokerPanel::IsOnOffer(); }

private:
    void Choose();
    Steps Become();
    bool m_isChosen = false;
};
