// The switch for double energy, and what each way gives.
#pragma once
#include "game/shell/wallet/EnergyLever.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"

class UIPanel_ChangeDoubleEnergy : public UIPanelBase {
    Q_OBJECT
    REF(UiTitle, t_title)
    REF(UiText, t_content2)
    REF(QQuickItem, go_x1Page) // the light behind the row of each way, while it is the chosen one
    REF(QQuickItem, go_x2Page)
    REF(UiTitle, go_text_x1) // the level of the items that each way gives, shown on the chosen one
    REF(UiTitle, go_text_x2)
    REF(EnergyLever, lever)
    REF(UiButton, btn_changeState)
    REF(UiButton, btn_close)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
    Steps OnHideUI() override;

private:
    void Refresh();
};
