// Something of the album is complete: a page, or all of it. That is celebrated, and its prize comes up on the way. The
// prize is the player's with the tap on its button, once; what else the panel shows decides nothing.
#pragma once
#include "game/items/MergeRewardItem.h"
#include "game/shell/prizes/PrizeRow.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/words/UiTitle.h"

class Postmark;

class CompletePanel : public UIPanelBase {
    Q_OBJECT
    Q_MOC_INCLUDE("game/cards/prizes/Postmark.h")
    REF(UiTitle, t_Wonderful)
    REF(Postmark, t_Complete)
    REF(QQuickItem, foot) // the prize and its button
    REF(UiText, t_Reward)
    REF(PrizeRow, rewards)
    REF(UiButton, btn_Claim)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;

protected:
    virtual std::optional<Rewards> Prize() = 0; // none: the prize was paid meanwhile
    virtual bool Claim(QPointF from) = 0;
    virtual Steps Celebrate() = 0;
    void Stamp();
    void ShowPrize();

private:
    void Collect();
};
