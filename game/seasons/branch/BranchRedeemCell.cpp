/*
 * Fills one row of a season's track and claims its free gifts. SetData() has to come first: it
 * keeps the board and the points that Claim() hands to PointsBoard, and the step's state decides
 * whether the button, the claimed tag or the locked sign is seen. ShowLine() stands apart from it,
 * because the golden line moves while the row's step stays the same.
 */
#include "game/seasons/branch/BranchRedeemCell.h"
#include "base/AssetSystem.h"
#include "base/Localization.h"
#include "game/seasons/boards/FairBoard.h"
#include "game/shell/rewards/FlyTargets.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(BranchRedeemCell)

void BranchRedeemCell::onCreated()
{
    btnClaim->onClick = [this] { Claim(); };
}

void BranchRedeemCell::SetData(MergeLevelType board, const RewardLadder::Step& step)
{
    using enum RewardLadder::State;
    // The board must be one with points, as Of() gives null for others.
    const auto& fair = *PointsBoard::Of(board);
    m_board = board;
    m_goalPoint = step.key;
    const auto state = fair.Track(board).Of(step.key, RewardLadder::Free);
    const bool isTaken = state == Taken;

    row->SetBoard(int(board));
    row->SetStep(state == Ready ? SeasonTrack::Ready : isTaken ? SeasonTrack::Taken : SeasonTrack::Coming);
    tagLight->setVisible(state == Ready);
    textPoint->SetText(QString::number(step.key));
    btnClaim->SetText(Localization::Translate("Obj/SpurLine/Reward/Btn1"));
    btnClaim->setVisible(state == Ready);
    hasClaimTag->setVisible(isTaken);
    btnNoClaim->setVisible(state == Locked);
    pointIcon->setSource(FairBoard::Of(board).picture);
    textMissing->SetText(QString::number(step.key - fair.ReturnCurScore(board)));

    const auto& rewards = step.rewards[RewardLadder::Free];
    // A row is filled again for other steps, so its items are kept: missing ones are added here
    // and surplus ones hidden below. After a step with three gifts, a step with one hides the
    // other two.
    while (m_rewardItems.size() < rewards.size())
        m_rewardItems << qobject_cast<BranchRedeemRewardItem*>(
            AssetSystem::Instance().Instantiate("BranchRedeemRewardItem", rewardsGroup));
    for (int i = 0; i < m_rewardItems.size(); ++i) {
        m_rewardItems[i]->setVisible(i < rewards.size());
        if (i < rewards.size())
            m_rewardItems[i]->SetData(rewards[i], fair.IsRare(board, step.key, i), board);
    }
    rewardsGroup->setOpacity(isTaken ? .5 : 1);
}

void BranchRedeemCell::ShowLine(double length)
{
    // The length is negative in rows the line hasn't come to and greater than the height in rows
    // it has passed, hence the clamp. In a row 170 high the mark changes at 85, the middle, where
    // LineOf() puts a step's points.
    yellowLine->parentItem()->setHeight(std::clamp(length, 0., height()));
    tagImg->SetStep(length < height() / 2 ? SeasonTrack::Coming : SeasonTrack::Ready);
}

void BranchRedeemCell::Claim()
{
    const QPointF from = FlyTargets::MiddleOf(rewardsGroup);
    // A refused claim leaves the row still; the dip answers a claim that went through.
    if (!PointsBoard::Of(m_board)->ClaimReward(m_board, m_goalPoint, RewardLadder::Free, from))
        return;
    const auto dip = tw::sequence(); // the row gives way, as if somebody had stepped on it
    dip->append(tw::y(bg, 14, .1)).append(tw::y(bg, 0, .3, QEasingCurve::OutBack));
    motion::play(dip, bg);
}
