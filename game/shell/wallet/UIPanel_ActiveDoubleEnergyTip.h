// Says for a second whether double energy is on.
#pragma once
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/words/UiTitle.h"

class UIPanel_ActiveDoubleEnergyTip : public UIPanelBase {
    Q_OBJECT
    REF(UiTitle, txt)
    REF(QQuickItem, go_on)
    REF(QQuickItem, go_off)
public:
    Steps OnShowUI() override;

protected:
    double ShowTween() override;
    Steps HideTween() override;

private:
    void HideUIAuto();
};
