// The month's pass is over: a picture to remember it by, and thanks.
#pragma once
#include "engine/drawing/Burst.h"
#include "engine/drawing/Picture.h"
#include "game/seasons/pass/panels/MonthPanel.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"

class UIPanel_EndBattlePass : public MonthPanel {
    Q_OBJECT
    REF(UiRibbon, t_title)
    REF(Picture, img_bg)
    REF(UiText, t_desc)
    REF(UiButton, btn_continue)
    REF(Burst, confetti)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
};
