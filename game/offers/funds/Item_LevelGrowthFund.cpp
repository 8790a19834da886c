/*
 * Shows one star level as a piece of vine with a flower, two leaves and a button for each leaf.
 * SetData gives the cell its level, Grow sets how far the vine has come and hides the buttons
 * while it moves, and Refresh reads the fund's state into leaves and buttons. A tap claims the
 * prize, or hands the level to `onBuy` if the golden side is still unpaid.
 */
#include "game/offers/funds/Item_LevelGrowthFund.h"
#include "base/AudioManager.h"
#include "base/Localization.h"
#include "game/offers/funds/GrowthFundManager.h"
#include "game/shell/rewards/FlyTargets.h"
#include "ui/tutorial/UI_TutorManager.h"
#include "ui/widgets/motion/Nudge.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(Item_LevelGrowthFund)

using Side = RewardLadder::Side;

void Item_LevelGrowthFund::onCreated()
{
    btn_claimFree->onClick = [this] { BTNClaimClickEvent(Side::Free); };
    btn_claimVip->onClick = [this] { BTNClaimClickEvent(Side::Paid); };
    btn_claimFree->SetText(Localization::Translate("Obj/Chain/Level_Button"));
}

void Item_LevelGrowthFund::SetData(const RewardLadder::Step& step, int row)
{
    m_lv = step.key;
    // Starts as open so that the first Grow after binding doesn't play the bloom for a level that
    // was open already.
    m_isOpen = true;
    m_row = row;
    stem->SetOdd(row % 2);
    flower->SetText(QString::number(m_lv));
    leaf_Free->SetData(step.rewards[Side::Free], row % 2 ? -3 : 4);
    leaf_Vip->SetData(step.rewards[Side::Paid], row % 2 ? 4 : -3);
}

void Item_LevelGrowthFund::Refresh()
{
    using enum RewardLadder::State;
    const auto& fund = funds().LevelFund();
    const auto free = fund.Of(m_lv, Side::Free), paid = fund.Of(m_lv, Side::Paid);
    const auto* group = fund.GroupOf(m_lv);
    leaf_Free->Refresh(free, false);
    leaf_Vip->Refresh(paid, group && !fund.IsBought(group->group));
    btn_claimFree->setVisible(!isBtnHidding && free == Ready);
    btn_claimVip->setVisible(!isBtnHidding && (paid == Ready || paid == Unpaid));
    btn_claimVip->costs = paid == Unpaid; // this button leads to the store, and must not look like a gift
    btn_claimVip->SetIcon(paid == Unpaid ? "1f451" : "");
    btn_claimVip->SetText(Localization::Translate(paid == Unpaid ? "SignIn/Get" : "Obj/Chain/Level_Button"));
    btn_claimVip->quick = !btn_claimVip->costs;
}

// ---- The vine

void Item_LevelGrowthFund::Grow(double reached, bool isGrowing)
{
    constexpr double bud = .28; // share of a row: the vine ends just above its last bud
    stem->SetGrown(std::clamp(reached + bud - m_row, 0., 1.));
    const bool isOpen = reached > m_row + .3;
    flower->SetOpen(isOpen);
    // With `reached` at 3, rows 0 to 2 are open and row 3 is next (4 > 3), with .28 of its stem
    // grown; row 4 is not (4 > 4 fails).
    flower->SetNext(!isOpen && reached + 1 > m_row);
    leaf_Free->face->SetGrown(isOpen);
    leaf_Vip->face->SetGrown(isOpen);
    if (isOpen && !std::exchange(m_isOpen, isOpen) && isGrowing)
        Bloom();
    // The exchange above is skipped while the flower is shut, so this line is what clears the
    // flag.
    m_isOpen = isOpen;
    // Refreshes only when the hiding flag flips; a caller that has just changed the level must
    // call Refresh itself.
    if (isGrowing != std::exchange(isBtnHidding, isGrowing))
        Refresh();
}

void Item_LevelGrowthFund::Bloom()
{
    AudioManager::PlayEffect(&AudioClipSO::Get_Good);
    const auto pop = [nudge = Nudge::Of(flower)](double share) {
        nudge->scale = .5 + .5 * share;
        nudge->update();
    };
    motion::play(tw::value(.3, pop, QEasingCurve::OutBack), flower);
    leaf_Free->SwingOut();
    leaf_Vip->SwingOut();
}

void Item_LevelGrowthFund::ShowAllBtn()
{
    Refresh();
    // Hidden buttons are scaled too, so they have their full size if they are shown later.
    for (auto* button : { btn_claimFree.get(), btn_claimVip.get() }) {
        button->setScale(0);
        motion::play(tw::scale(button, 1, .3, QEasingCurve::OutBack), button);
    }
}

// ---- Picking

void Item_LevelGrowthFund::BTNClaimClickEvent(Side side)
{
    const auto& fund = funds().LevelFund();
    auto* leaf = (side == Side::Free ? leaf_Free : leaf_Vip).get();
    if (fund.Of(m_lv, side) == RewardLadder::Unpaid)
        return onBuy(m_lv);
    if (!funds().TryClaimLevelReward(m_lv, side, FlyTargets::MiddleOf(leaf)))
        return;
    leaf->Nod();
    UI_TutorManager::SetKnown("YurnLevelReward1"); // the player has found the way without the lesson
}
