// How long a joker still lasts, and the way to the cards that it can become.
#pragma once
#include "game/cards/jokers/JokerPanel.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/ClockItem.h"
#include "ui/widgets/words/UiText.h"

class UIPanel_ChooseNow : public JokerPanel {
    Q_OBJECT
    REF(UiRibbon, title)
    REF(ClockItem, t_LeftTime)
    REF(UiText, t_Desc)
    REF(UiButton, btn_Confirm)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
};
