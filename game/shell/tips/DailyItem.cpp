/*
 * Fills the cell with the picture and count text that the reward itself supplies.
 */
#include "game/shell/tips/DailyItem.h"
#include "game/items/MergeRewardItem.h"

REGISTER(DailyItem)

void DailyItem::SetData(const MergeRewardItem& reward)
{
    partentTF->Show(reward.ShowRewardPrefabName());
    textCount->SetText(reward.num > 1 ? reward.ShowRewardCountTxt() : "");
}
