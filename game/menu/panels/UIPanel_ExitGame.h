// Asks whether the player really wants to leave the game.
#pragma once
#include "game/menu/panels/UI_MoreGame_Banner.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"

class UIPanel_ExitGame : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, text_title)
    REF(UiText, text_content)
    REF(UiButton, btn_confirm)
    REF(UiButton, btn_cancel)
    REF(UI_MoreGame_Banner, moreGameBanner) // another game of ours, the next one each time
public:
    void OnInitUI() override;
    Steps OnShowUI() override;

private:
    void ShowNextGame();
};
