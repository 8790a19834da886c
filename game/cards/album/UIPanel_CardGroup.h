// The card album from outside: a postcard stand in front of the post office, with a pocket for each group of cards, and
// below it what the whole album pays.
#pragma once
#include "game/cards/SeasonPanel.h"
#include "game/cards/album/Item_CardGroup.h"
#include "game/shell/prizes/PrizeRow.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/ClockItem.h"

class UIPanel_CardGroup : public SeasonPanel {
    Q_OBJECT
    REF(UiRibbon, t_title)
    REF(ClockItem, t_LeftTime)
    REF(UiButton, btn_shop)
    REF(UiButton, btn_ShowTip)
    REF(QQuickItem, trans_Grid)
    REF(CardFace, opened) // flies up out of its pocket, and becomes the open album

    REF(UiText, t_RewardDesc)
    REF(UiBar, slider_Progress)
    REF(UiText, t_Complete)
    REF(PrizeRow, rewards)
    REF(UiButton, btn_Claim)
    Q_PROPERTY(Prize prize MEMBER m_prize NOTIFY refreshed)
public:
    enum Prize { Ahead, Ready, Claimed }; // the prize for the whole album
    Q_ENUM(Prize)

    void OnInitUI() override;
    Steps OnShowUI() override;
    void onLate(double) override;
    void RefreshPanel();

signals:
    void refreshed();

private:
    void RefreshPrize();
    void OpenGroup(Item_CardGroup& group);
    Steps FlyUp(Item_CardGroup* group);

    QList<Item_CardGroup*> groupItemList;
    Prize m_prize = Ahead;
    bool m_isStale = false;
};
