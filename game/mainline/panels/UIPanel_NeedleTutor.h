// What needles are for, how many the player has, and one more for an advert.
#pragma once
#include "ui/panels/UIPanelBase.h"

class UiButton;
class UiRibbon;
class UiText;
class UiTitle;

class UIPanel_NeedleTutor : public UIPanelBase {
    Q_OBJECT
    Q_MOC_INCLUDE("ui/widgets/UiButton.h")
    Q_MOC_INCLUDE("ui/widgets/UiRibbon.h")
    Q_MOC_INCLUDE("ui/widgets/UiText.h")
    Q_MOC_INCLUDE("ui/widgets/UiTitle.h")
    REF(UiRibbon, t_title)
    REF(UiTitle, t_count)
    REF(UiText, t_desc)
    REF(UiButton, btn_WatchAD)
public:
    void OnInitUI() override;

private:
    void Refresh();
    void BTNWatchADClickEvent();
};
