// The notice that UIPanelData_TopNoticeBar.h asks for.
#pragma once
#include "engine/drawing/Picture.h"
#include "game/shell/panels/UIPanelData_TopNoticeBar.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/words/UiText.h"

class UIPanel_TopNoticeBar : public UIPanelBase {
    Q_OBJECT
    REF(QQuickItem, tweenRoot) // slides down from its place in the template, above the screen
    REF(Picture, icon)
    REF(UiText, t_Desc)
    REF(UiButton, btn_Goto)
    REF(UiButton, btn_Close)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;

private:
    Steps LeaveSoon(); // after a while, or at once if another panel waits for its turn
    void TweenBack();
    double m_startPosY = 0;
};
