// A level of the jigsaw is won: its piece gets its colours back. The panel only shows what was booked with the last tile.
#pragma once
#include "game/shell/prizes/PrizeRow.h"
#include "minigame/host/collection/UI_MatchCollectChestItem.h"
#include "minigame/host/jigsaw/JigsawCloseUp.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiTitle.h"

class UIPanel_Match_Complation_Active : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, t_Title)
    REF(JigsawCloseUp, view)
    REF(UiTitle, t_Collect)
    REF(QQuickItem, counter)             // the sign with t_Collect
    REF(UI_MatchCollectChestItem, chest) // only shown for a finished picture
    REF(PrizeRow, trans_reward)
    REF(UiButton, btn_Continue)
    REF(Burst, confetti)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
    void OnBackKey() override { btn_Continue->onClick(); }

private:
    void Count(int more); // shows how many pieces of the picture are won, plus `more`
    Steps Celebrate();

    Match::JigsawGroupInfo m_picture;
};
