// Content that the game needs could not be downloaded: try again, or leave.
#pragma once
#include "ui/panels/UIPanelBase.h"

class UiButton;
class UiRibbon;
class UiText;

class UIPanel_DownloadFail : public UIPanelBase {
    Q_OBJECT
    Q_MOC_INCLUDE("ui/widgets/UiButton.h")
    Q_MOC_INCLUDE("ui/widgets/UiRibbon.h")
    Q_MOC_INCLUDE("ui/widgets/UiText.h")
    REF(UiRibbon, tmp_Title)
    REF(UiText, tmp_Desc)
    REF(UiButton, btn_Close)
    REF(UiButton, btn_Retry)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
};
