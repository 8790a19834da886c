// The pages on which the town shows itself to the world. Nothing opens this panel yet.
#pragma once
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"

class UIPanel_Community : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, tmp_title)
    REF(UiText, text_content)
    REF(UiButton, btn_facebook)
    REF(UiButton, btn_Instagram)
    REF(UiButton, btn_Youtube)
    REF(UiButton, btn_TikTok)
    REF(UiButton, btn_Twitter)
public:
    void OnInitUI() override;
};
