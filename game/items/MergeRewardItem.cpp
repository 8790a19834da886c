#include "game/items/MergeRewardItem.h"
#include "base/Localization.h"
#include "game/items/MergeItemDefinition.h"

// A saved game lists each item that the player has: a typing error in a table must not fill it.
int MergeRewardItem::MostAtOnce() const
{
    const auto* item = MergeItemDefinition::Find(name);
    return item && item->IsForBoards() ? 999 : std::numeric_limits<int>::max();
}

bool MergeRewardItem::IsCurrency() const
{
    return IsRewardCoins() || IsRewardEnergy() || IsRewardExp() || IsRewardGems() || IsInfiniteEnergyTime();
}

bool MergeRewardItem::IsActiveItem() const
{
    static const QStringList goods { "InfiniteLife", "matchLife", "Random", "Remove", "Undo", "matchJigsawItem" };
    return goods.contains(name);
}

bool MergeRewardItem::IsRewardPrefab() const { return name.isEmpty() || ShowRewardPrefabName() == name; }

QString MergeRewardItem::ShowRewardPrefabName() const
{
    for (const char* word : { "Gems", "Coins", "Exp", "Energy", "Love", "Points" })
        if (Is(word))
            return QString("Icon_Reward_") + word;
    return IsRewardSubEXP() ? "SubEXP_1" : name; // the first badge stands for points of a season
}

QString MergeRewardItem::ShowRewardCountTxt() const
{
    const bool isTime = IsInfiniteEnergyTime() || name == "InfiniteLife";
    return isTime ? Localization::Translate("Obj/Time/Minutes", { QString::number(num / 60) }) : QString::number(num);
}
