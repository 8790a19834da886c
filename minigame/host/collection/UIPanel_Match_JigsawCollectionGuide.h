// How the exhibition grows, and the way to Benjamin's easel while there is a jigsaw on it.
#pragma once
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"

class UIPanel_Match_JigsawCollectionGuide : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, t_title)
    REF(UiText, t_content1)
    REF(UiText, t_content2)
    REF(UiText, t_content3)
    REF(UiButton, btn_goto)
    REF(UiText, t_tips) // in place of btn_goto, while there is no jigsaw
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
};
