/*
 * Turns a bag's contents or a list of rewards into rows for the bubble. Both ways go through
 * Add(), which just appends, and filled() is sent once at the end, when the list is complete. A
 * second call would add to the rows of the first.
 */
#include "game/shell/tips/ShowBagReward.h"
#include "game/items/MergeItemDefinition.h"
#include "game/items/RewardText.h"
#include "game/shell/tips/ItemTips.h"
#include "ui/widgets/paint/UiPalette.h"

REGISTER(ShowBagReward)

void ShowBagReward::SetReward(const QString& bag)
{
    // `bag` must be the name of a defined item. A range from 2 to 5 reads "2 - 5", one from 3 to 3
    // just "3".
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
    const MergeRewardItem reward { name };
    const auto& c = palette();
    const QColor color = reward.IsRewardEnergy() ? c.sunLow : reward.IsRewardGems() ? c.blue.light : Qt::white;
    m_infoItems << QVariantMap { { "icon", reward.ShowRewardPrefabName() }, { "count", count },
        { "name", WordsOf(reward).name }, { "color", color } };
}
