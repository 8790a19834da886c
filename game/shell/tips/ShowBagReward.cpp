#include "game/shell/tips/ShowBagReward.h"
#include "game/items/MergeItemDefinition.h"
#include "game/items/RewardText.h"

REGISTER(ShowBagReward)

void ShowBagReward::SetReward(const QString& bag)
{
    for (const auto& [name, min, max] : RewardText::GetBagDefinitionsWithRange(MergeItemDefinition::Find(bag)->PondId))
        Add(name, min == max ? QString::number(max) : QString("%1 - %2").arg(min).arg(max));
    emit filled();
}

void ShowBagReward::SetReward(const Rewards& rewards)
{
    for (const auto& reward : rewards)
        Add(reward.name, reward.ShowRewardCountTxt());
    emit filled();
}

void ShowBagReward::Add(const QString& name, const QString& count)
{
    m_infoItems << QVariantMap { { "icon", MergeRewardItem { name }.ShowRewardPrefabName() }, { "count", count } };
}
