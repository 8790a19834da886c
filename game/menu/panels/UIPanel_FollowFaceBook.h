// Invites the player to follow the town's page. The first visit there is worth some energy.
#pragma once
#include "game/shell/prizes/PrizeRow.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"

class UIPanel_FollowFaceBook : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, text_title)
    REF(UiText, text_content)
    REF(PrizeRow, prizes)
    REF(QQuickItem, prizeRoot)
    REF(UiButton, btn_seek)
public:
    void OnInitUI() override;

    static constexpr int firstLevel = 8; // the level of the town that opens this
    static bool HasReward();             // the player hasn't had it yet
    static void Follow();                // opens the town's page, and pays the reward the first time
};
