// A card that has come from the team. It lies in the album already.
#pragma once
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiClickable.h"
#include "ui/widgets/words/UiTitle.h"

class CardFace;

class UIPanel_ShowCollectCard : public UIPanelBase {
    Q_OBJECT
    Q_MOC_INCLUDE("game/cards/CardFace.h")
    REF(UiTitle, text_title)
    REF(UiTitle, text_continue)
    REF(CardFace, face)
    REF(UiClickable, btn_ShowInfo) // the card itself
public:
    void OnInitUI() override;
};
