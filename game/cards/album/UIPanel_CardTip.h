// One card large, with the words on its back. A spare copy can be turned into stars, or sent to the team; the team can
// be asked for a missing card.
#pragma once
#include "game/cards/CardFace.h"
#include "game/cards/SeasonPanel.h"
#include "game/cards/album/PostcardBack.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/words/UiCounter.h"
#include "ui/widgets/words/UiText.h"

class UIPanel_CardTip : public SeasonPanel {
    Q_OBJECT
    REF(CardFace, card)
    REF(PostcardBack, letter)
    REF(UiText, t_Text)
    REF(UiButton, btn_ChangeScore)
    REF(UiCounter, img_ShopIcon) // the player's stars
    REF(UiButton, btn_Send)
    REF(UiButton, btn_AskFor)
    REF(UiText, t_HasSendCountToday)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;

private:
    void RefreshCard();
    void BTNChangeScoreClick();
    void DOGetScore(int score);
    QString m_name;
};
