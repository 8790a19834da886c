#include "game/shell/prizes/SimpleItem.h"
#include "base/AssetSystem.h"
#include "game/items/MergeRewardItem.h"
#include "game/shell/rewards/Item_Reward.h"

REGISTER(SimpleItem)

QString SimpleItem::PictureOf(const MergeRewardItem& reward, MergeLevelType board)
{
    const QString wallpaper = "Wallpapers[" + GetName(board) + "]";
    const bool isWallpaper = reward.name == "MainBG_F01" && AssetSystem::Instance().ContainsKey(wallpaper);
    return isWallpaper ? wallpaper : reward.ShowRewardPrefabName();
}

void SimpleItem::RefreshItem(const MergeRewardItem& reward, const Parts& parts)
{
    go_bg->setVisible(parts.showBG);
    plate->setVisible(parts.hasPlate);
    plate->SetRamp(Item_Reward::RampOf(reward));
    const QString picture = PictureOf(reward, parts.board);
    // A newer table may name goods that this version has no picture of.
    const bool isKnown = AssetSystem::Instance().ContainsKey(picture);
    plate->SetIcon(isKnown ? "" : "1f381");
    go_gou->setVisible(parts.showYes);
    go_Star->setVisible(parts.showStar);
    const bool hasCount = parts.hasCount && (reward.num > 1 || !parts.hidesOne);
    t_count->SetText(hasCount ? (parts.times ? "x" : "") + reward.ShowRewardCountTxt() : "");
    trans_icon->Show(isKnown ? picture : "");
    if (parts.hasInfo && !reward.IsCurrency() && !reward.IsCollectCardItem() && !reward.IsActiveItem())
        m_info->RefreshPrefabName(reward.name, { .skinType = parts.board, .isTipUI = true });
    else
        m_info->setVisible(false);
    setVisible(true);
}
