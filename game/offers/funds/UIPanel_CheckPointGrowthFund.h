// The growth fund for levels of the town: the group in which the player is, from its first level upwards. When the
// panel opens, it first gives what the player has left in earlier groups.
#pragma once
#include "engine/scene/RecyclingList.h"
#include "game/shell/rewards/RewardLadder.h"
#include "game/shop/purchase/PayButton.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiTitle.h"

class UIPanel_CheckPointGrowthFund : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, t_title)
    REF(UiText, t_level)
    REF(UiText, t_tips)
    REF(RecyclingList, scrollManager)

    REF(UiTitle, t_buyTitle)
    REF(UiText, t_levels)
    REF(PayButton, btn_buy)
    REF(QQuickItem, go_bought)
    REF(UiTitle, t_bought)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
    Steps OnHideUI() override;

private:
    void Refresh();
    void RefreshAfterBuyGroup();
    void GrowTo(double reached);

    QList<RewardLadder::Step> m_rows; // the top row comes first
    int curGroup = 0;
    double m_reached = 0;
};
