// The player has got a joker. A card may be chosen for it at once, or later, as long as it lasts.
#pragma once
#include "game/cards/CardFace.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"

class UIPanel_GetjokerCard : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, t_Fantastic)
    REF(UiText, t_GetNew)
    REF(CardFace, joker)
    REF(UiButton, btn_TapToChoose)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
    Steps OnHideUI() override;
};
