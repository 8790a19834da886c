// Content that the game needs could not be downloaded: try again, or leave.
#pragma once
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"

class UIPanel_DownloadFail : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, tmp_Title)
    REF(UiText, tmp_Desc)
    REF(UiButton, btn_Close)
    REF(UiButton, btn_Retry)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
};
