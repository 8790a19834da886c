#include "game/shell/prizes/Item_Show.h"
#include "game/items/MergeRewardItem.h"

REGISTER(Item_Show)

void Item_Show::SetData(const MergeRewardItem& reward)
{
    itemRoot->Show(reward.ShowRewardPrefabName());
    text_Count->SetText(reward.num > 1 ? "x" + reward.ShowRewardCountTxt() : "");
    btn_info->RefreshPrefabName(reward.name, { .isTipUI = true });
}
