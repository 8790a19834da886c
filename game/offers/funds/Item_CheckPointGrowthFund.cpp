/*
 * Shows one row of the town fund: a piece of stem, a flower with the level's number, two leaves
 * and one button that claims both. SetData ties the cell to a level and to a row counted from the
 * ground. Grow must follow it, because it opens the flower on which Refresh makes the button
 * depend.
 */
#include "game/offers/funds/Item_CheckPointGrowthFund.h"
#include "base/Localization.h"
#include "game/offers/funds/GrowthFundManager.h"
#include "game/shell/rewards/FlyTargets.h"

REGISTER(Item_CheckPointGrowthFund)

using enum RewardLadder::Side;

void Item_CheckPointGrowthFund::onCreated()
{
    btn_claim->SetText(Localization::Translate("Obj/Chain/Level_Button"));
    btn_claim->onClick = [this] { BTNClaimClickEvent(); };
}

void Item_CheckPointGrowthFund::SetData(const RewardLadder::Step& step, int row)
{
    m_lv = step.key;
    m_row = row;
    stem->SetOdd(row % 2);
    flower->SetText(QString::number(m_lv));
    leaf_Free->SetData(step.rewards[Free], row % 2 ? -3 : 4);
    leaf_Vip->SetData(step.rewards[Paid], row % 2 ? 4 : -3);
    Refresh();
}

void Item_CheckPointGrowthFund::Refresh()
{
    const auto& fund = GrowthFundManager::Instance().CheckPointFund();
    const auto free = fund.Of(m_lv, Free), paid = fund.Of(m_lv, Paid);
    const auto* group = fund.GroupOf(m_lv);
    leaf_Free->Refresh(free, false);
    leaf_Vip->Refresh(paid, group && !fund.IsBought(group->group));
    btn_claim->setVisible(flower->open() && fund.IsReady(m_lv));
}

void Item_CheckPointGrowthFund::Grow(double reached)
{
    constexpr double row = 250, above = .28; // the vine ends just above the last flower
    const double ground = height() - row;    // the lowest row's stem goes on down to the ground
    stem->setHeight(height());
    // A row 380 high has 130 of ground, which counts as grown from the start: in row 0 at
    // `reached` .78 the stem gets (130 + 250 * .5) / 380 = .67.
    stem->SetGrown((ground + row * std::clamp(reached - above - m_row, 0., 1.)) / height());
    flower->SetOpen(reached >= m_row + 1);
    flower->SetNext(!flower->open() && reached >= m_row);
    leaf_Free->face->SetGrown(flower->open());
    leaf_Vip->face->SetGrown(flower->open());
    Refresh();
}

void Item_CheckPointGrowthFund::BTNClaimClickEvent()
{
    // Read before the claim, which may change the state that decides whether the golden leaf nods.
    const bool hasPaid = GrowthFundManager::Instance().CheckPointFund().Of(m_lv, Paid) == RewardLadder::Ready;
    if (!GrowthFundManager::Instance().TryClaimCheckPointReward(
            m_lv, FlyTargets::MiddleOf(leaf_Free), FlyTargets::MiddleOf(leaf_Vip)))
        return;
    Refresh();
    leaf_Free->Nod();
    if (hasPaid)
        leaf_Vip->Nod();
}
