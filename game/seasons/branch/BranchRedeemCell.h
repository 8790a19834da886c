// A step of a season's track: how many points it wants, what it gives, and the piece of the line that leads past it.
#pragma once
#include "engine/drawing/Picture.h"
#include "game/seasons/boards/PointsBoard.h"
#include "game/seasons/branch/BranchRedeemRewardItem.h"
#include "game/seasons/branch/SeasonTrack.h"
#include "ui/widgets/controls/UiButton.h"

class BranchRedeemCell : public Node {
    Q_OBJECT
    REF(QQuickItem, bg)
    REF(SeasonTrack, row)
    REF(SeasonTrack, yellowLine)
    REF(SeasonTrack, tagImg) // the mark on the line at this step
    REF(QQuickItem, tagLight)
    REF(UiText, textPoint)
    REF(QQuickItem, rewardsGroup)
    REF(UiButton, btnClaim)
    REF(QQuickItem, hasClaimTag)
    REF(QQuickItem, btnNoClaim)
    REF(Picture, pointIcon)
    REF(UiTitle, textMissing)
public:
    using Node::Node;
    void onCreated() override;
    void SetData(MergeLevelType board, const RewardLadder::Step& step);
    void ShowLine(double length); // the line is golden for `length`, from the top of this row

private:
    void Claim();

    MergeLevelType m_board = MergeLevelType::none;
    int m_goalPoint = 0;
    QList<BranchRedeemRewardItem*> m_rewardItems;
};
