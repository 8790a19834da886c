#include "game/shell/prizes/UINovicePackageItem.h"
#include "game/shell/tips/ItemTips.h"

REGISTER(UINovicePackageItem)

void UINovicePackageItem::SetData(const MergeRewardItem& reward)
{
    const auto [name, amount] = WordsOf(reward);
    text_kind->SetText(name);
    text_count->SetText(reward.num > 1 ? "x" + reward.ShowRewardCountTxt() : amount);
    itemContainer->Show(reward.ShowRewardPrefabName());
    btn_InfoTips->RefreshPrefabName(reward.name, { .isTipUI = true });
    setVisible(true);
}
