/*
 * Shows the free gifts of the current step and one of two buttons: claim them if the step is
 * ready, else go to the board. OnInitUI must run first, since it takes the board from the panel's
 * data.
 */
#include "game/seasons/branch/UIPanel_ActiveReward.h"
#include "base/AssetSystem.h"
#include "base/Localization.h"
#include "game/shell/prizes/Item_GiftBag.h"
#include "game/shell/rewards/FlyTargets.h"

REGISTER(UIPanel_ActiveReward)

using Localization::Translate;

void UIPanel_ActiveReward::OnInitUI()
{
    OfferPanel::OnInitUI();
    m_board = data<UIPanel_ActiveRewardData>()->mergeLevel;
    text_Title->SetText(Translate("Obj/Main/Tasks/Text1"));
    btn_GetReward->SetText(Translate("Obj/Chain/Level_Button"));
    btn_EnterGame->SetText(Translate("Obj/Fair/To_" + GetName(m_board)));
    btn_EnterGame->onClick = [this] {
        PointsBoard::Of(m_board)->EnterGame(m_board);
        Close();
    };
}

bool UIPanel_ActiveReward::IsOnOffer() const
{
    // A board may have no PointsBoard; that counts as not on offer, so OnShowUI can dereference it
    // after its check.
    const auto* fair = PointsBoard::Of(m_board);
    return fair && fair->IsOpen(m_board) && !fair->HasClaimAllReward(m_board);
}

Steps UIPanel_ActiveReward::OnShowUI()
{
    // It also stops here when all is claimed, before the current index is used to look up a step.
    if (!IsOnOffer()) { // the season has ended
        Close();
        co_return;
    }
    auto& fair = *PointsBoard::Of(m_board);
    const auto& track = fair.Track(m_board);
    const auto& next = track.steps[fair.GetCurrentIndex(m_board)];
    for (const auto& reward : next.rewards[RewardLadder::Free])
        qobject_cast<Item_GiftBag*>(AssetSystem::Instance().Instantiate("Item_GiftBag", transform_Content))
            ->SetData(reward);
    const bool canReward = track.Of(next.key, RewardLadder::Free) == RewardLadder::Ready;
    btn_GetReward->setVisible(canReward);
    // The key is copied, so a later tap does not depend on the reference into the track.
    btn_GetReward->onClick = [this, &fair, goalPoint = next.key] {
        fair.ClaimReward(m_board, goalPoint, RewardLadder::Free, FlyTargets::MiddleOf(transform_Content));
        Close();
    };
    btn_EnterGame->setVisible(!canReward);
    co_await OfferPanel::OnShowUI();
}
