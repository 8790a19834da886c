// Replaces a special order by another one, for an advert or for coins.
#pragma once
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"

class UIPanel_RefreshOrder : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, t_title)
    REF(UiText, t_desc)
    REF(UiButton, btn_Ad)
    REF(UiButton, btn_coin)
public:
    void OnInitUI() override;

private:
    void UseCoin();
};
