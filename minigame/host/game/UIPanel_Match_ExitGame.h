// A break at the picnic: go home or begin anew, each for a life. Who has lost can also buy the pass and go on.
#pragma once
#include "game/shop/purchase/PayButton.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"

class UIPanel_Match_ExitGame : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, title)
    REF(UiText, note)
    REF(UiButton, btn_Home)
    REF(UiButton, btn_Retry)
    REF(QQuickItem, go_pass)
    REF(UiText, offer)
    REF(PayButton, btn_BuyPass)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
    void OnBackKey() override { Close(); }

private:
    void Refresh();
};
