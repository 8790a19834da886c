// A carousel of posters of our other games. A tap on the one in the middle, or on the button, opens its page in the
// store. The cross comes after five seconds.
#pragma once
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/ToggleView.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/scroll/AutoScrollWindow.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiTitle.h"

class UIPanel_CrossPromotionAD : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, txt_title)
    REF(AutoScrollWindow, scrollView)
    REF(ToggleView, tabGroup)
    REF(UiTitle, txt_name)
    REF(UiButton, btn_start)
    REF(UiButton, btn_close)
    REF(UiTitle, txt_close)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
    Steps OnHideUI() override;

private:
    void PutUpPosters();
    void SelectCell(int cell);
    Steps CountDown();
    QString m_package; // the game in the middle
};
