/*
 * Shows one gift of a step: its icon, its amount, with an "x" before it unless it is a currency,
 * and its info button.
 */
#include "game/seasons/branch/BranchRedeemRewardItem.h"
#include "game/items/MergeRewardItem.h"

REGISTER(BranchRedeemRewardItem)

void BranchRedeemRewardItem::SetData(const MergeRewardItem& reward, bool isRare, MergeLevelType board)
{
    // A rare gift takes row 0 of the card's picture, others row 1.
    bg->SetRow(!isRare);
    bgBetter->setVisible(isRare);
    itemRoot->Show(reward.ShowRewardPrefabName());
    textCount->SetText((reward.IsCurrency() ? "" : "x") + reward.ShowRewardCountTxt());
    btnInfo->RefreshPrefabName(reward.name, { .skinType = board, .isTipUI = true });
}
