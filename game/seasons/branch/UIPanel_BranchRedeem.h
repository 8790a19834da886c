// The track of a season's gifts: each step gives its own once there are enough points. It serves a festival's free
// side, too. The panel closes when the season is over, and with fireworks when the last gift was claimed.
#pragma once
#include "engine/drawing/Picture.h"
#include "game/seasons/boards/FairBoard.h"
#include "game/seasons/boards/FairPanel.h"
#include "game/seasons/branch/BranchRedeemScrollController.h"
#include "ui/widgets/motion/Fireworks.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/ClockItem.h"
#include "ui/widgets/words/UiTitle.h"

class UiButton;

class UIPanel_BranchRedeem : public FairPanel {
    Q_OBJECT
    Q_MOC_INCLUDE("ui/widgets/controls/UiButton.h")
    Q_PROPERTY(FairBoard look READ Look NOTIFY dressed)
    REF(UiRibbon, textTitle)
    REF(Picture, host)
    REF(UiText, textPointdes)
    REF(UiTitle, textPoint)
    REF(ClockItem, textLeftTime)
    REF(TapShield, column)
    REF(BranchRedeemScrollController, scrollController)
    REF(UiButton, btnEnterGame)
    REF(UiText, t_CanNotEnter) // stands in place of btnEnterGame: the level that opens the board
    REF(Fireworks, fireworks)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;

    FairBoard Look() const { return FairBoard::Of(curLevelType); }

protected:
    bool IsOnOffer() const override;

private:
    void RefreshView();

    bool m_hasAll = false, m_celebrates = false;
};
