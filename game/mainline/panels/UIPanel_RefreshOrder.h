// Another special order in place of one, for an advert or for coins.
#pragma once
#include "ui/panels/UIPanelBase.h"

class UiButton;
class UiRibbon;
class UiText;

class UIPanel_RefreshOrder : public UIPanelBase {
    Q_OBJECT
    Q_MOC_INCLUDE("ui/widgets/UiButton.h")
    Q_MOC_INCLUDE("ui/widgets/UiRibbon.h")
    Q_MOC_INCLUDE("ui/widgets/UiText.h")
    REF(UiRibbon, t_title)
    REF(UiText, t_desc)
    REF(UiButton, btn_Ad)
    REF(UiButton, btn_coin)
public:
    void OnInitUI() override;

private:
    void WatchAD();
    void UseCoin();
};
