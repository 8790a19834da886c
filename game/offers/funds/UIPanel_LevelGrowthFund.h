// The growth fund for star levels. Experience that the player has gained since the last visit is counted up, and the
// vine grows with it. For sale is the group of levels that is in view.
#pragma once
#include "base/Saved.h"
#include "engine/scene/RecyclingList.h"
#include "game/shell/rewards/RewardLadder.h"
#include "game/shop/purchase/PayButton.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/surfaces/UiBar.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiTitle.h"

struct GrowthFundGroupInfo;

class UIPanel_LevelGrowthFund : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, t_title)
    REF(UiText, t_level)
    REF(UiText, t_missing)
    REF(UiBar, t_levelProgress)
    REF(UiTitle, t_free)
    REF(UiTitle, t_vip)

    REF(TapShield, leaves)
    REF(RecyclingList, scrollManager)
    REF(QQuickItem, trellis)    // the frame around the levels of the group
    REF(TouchItem, go_animMask) // covers the panel while the vine grows; a touch shows the end at once

    REF(TapShield, buyBar)
    REF(UiTitle, t_levelBuyTitle)
    REF(UiText, t_levels)
    REF(PayButton, btn_buyGroup)
    REF(QQuickItem, go_bought)
    REF(UiTitle, t_bought)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
    Steps OnHideUI() override;
    int CurGroup() const { return m_group; }

private slots:
    void Follow();

private:
    void SetProgressText(int experience);
    void ShowGroup(const GrowthFundGroupInfo& group);
    void RefreshShowGroupInfo();
    void Refresh();
    void GoOn(); // scrolls to the next thing to be picked, if that is out of view

    void ShowGains();
    void GrowTo(double reached);
    void EndGrowth(int reached);

    int m_group = 0;
    double m_reached = 0; // levels in bloom
    bool m_isGrowing = false;
    tw::PlayPtr m_growth;
    // Levels in bloom and experience, as the player has last seen them.
    Saved<int> save_AnimIndex { "AnimIndex_LevelGrowth_Lv" };
    Saved<int> save_AnimExp { "AnimIndex_LevelGrowth_Exp" };
};
