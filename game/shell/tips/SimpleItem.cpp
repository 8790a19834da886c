/*
 * Fills the cell in one go, with each part switched on or off by the caller.
 */
#include "game/shell/tips/SimpleItem.h"
#include "game/items/MergeRewardItem.h"

REGISTER(SimpleItem)

void SimpleItem::RefreshItem(const MergeRewardItem& reward, const Parts& parts)
{
    go_bg->setVisible(parts.showBG);
    go_gou->setVisible(parts.showYes);
    t_count->SetText(parts.hasCount ? reward.ShowRewardCountTxt() : "");
    trans_icon->Show(reward.ShowRewardPrefabName());
    // RefreshPrefabName() sets the button's visibility itself, so it is hidden here just when that
    // isn't called.
    if (parts.hasInfo && !reward.IsCurrency() && !reward.IsCollectCardItem() && !reward.IsActiveItem())
        m_info->RefreshPrefabName(reward.name, { .isTipUI = true });
    else
        m_info->setVisible(false);
    setVisible(true);
}
