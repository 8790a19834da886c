// The player has got a joker. They may choose a card for it at once, or later, as long as it lasts.
#pragma once
#include "game/cards/jokers/JokerPanel.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiTitle.h"

class UIPanel_GetjokerCard : public JokerPanel {
    Q_OBJECT
    REF(UiRibbon, t_Fantastic)
    REF(UiTitle, t_GetNew)
    REF(UiButton, btn_TapToChoose)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
    Steps OnHideUI() override;

private:
    std::function<void()> closePanelCB; // shows the rewards that came with the joker
};
