// Our other games, a banner for each.
#pragma once
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/surfaces/UiRibbon.h"

class UIPanel_MoreGame : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, tmp_Title)
    REF(QQuickItem, layoutGroup)
public:
    void OnInitUI() override;
};
