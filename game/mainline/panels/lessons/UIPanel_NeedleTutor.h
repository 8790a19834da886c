// What needles are for, how many the player has, and one more for an advert.
#pragma once
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"
#include "ui/widgets/words/UiTitle.h"

class UIPanel_NeedleTutor : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, t_title)
    REF(UiTitle, t_count)
    REF(UiText, t_desc)
    REF(UiButton, btn_WatchAD)
public:
    void OnInitUI() override;
};
