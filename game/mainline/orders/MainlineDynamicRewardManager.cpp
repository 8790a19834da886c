#include "game/mainline/orders/MainlineDynamicRewardManager.h"
#include "base/SaveUtils.h"
#include "game/items/MergeItemChain.h"
#include "game/items/MergeItemDefinition.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/shell/GameManager.h"
#include "sdk/core/data/JsonUtil.h"
#include "sdk/core/data/RandomUtil.h"

static constexpr auto choicesKey = "dr_namedict";
static const MergeRewardItem defaultRewardItem { "energy", 10 }; // if the orders lack nothing

MainlineDynamicRewardManager::MainlineDynamicRewardManager()
{
    Quelto::JsonUtil::TryDeserialize(SaveUtils::GetString(choicesKey), RewardNameDict);
}

MainlineDynamicRewardManager& MainlineDynamicRewardManager::Instance()
{
    return single<MainlineDynamicRewardManager>();
}

void MainlineDynamicRewardManager::Save() const
{
    SaveUtils::SetString(choicesKey, Quelto::JsonUtil::Serialize(RewardNameDict));
}

static QString chooseItem(int index)
{
    const auto* item = MergeItemDefinition::Find(
        Quelto::RandomUtil::RandomElement(TaskGoalsManager::Instance().GetLackTaskItemList()));
    if (item && item->ChainObj && index != -1)
        item = item->ChainObj->At(std::clamp(index, 1, item->ChainObj->ChainSize()));
    return item ? item->PrefabName : defaultRewardItem.name;
}

static bool isDynamic(const MergeRewardItem& reward) { return reward.name.startsWith("DynamicReward"); }
static std::optional<int> indexOf(const MergeRewardItem& dynamic)
{
    return Quelto::ConvertExtensions::Parse<int>(dynamic.name.section('_', 1));
}

MergeRewardItem MainlineDynamicRewardManager::Choose(const QString& id, const MergeRewardItem& reward)
{
    return isDynamic(reward) ? TryGetDynamicRewardName(id, indexOf(reward).value_or(-1), reward.num) : reward;
}

bool MainlineDynamicRewardManager::CanGive(const MergeRewardItem& reward)
{
    return reward.IsValidReward()
        && (isDynamic(reward) ? indexOf(reward).has_value() : GameManager::Instance().CanGive(reward));
}

MergeRewardItem MainlineDynamicRewardManager::TryGetDynamicRewardName(const QString& id, int index, int num)
{
    if (id.isEmpty())
        return defaultRewardItem;
    if (!RewardNameDict.contains(id)) {
        RewardNameDict[id] = chooseItem(index);
        Save();
    }
    const QString& name = RewardNameDict[id];
    return name == defaultRewardItem.name ? defaultRewardItem : MergeRewardItem { name, num };
}

void MainlineDynamicRewardManager::TryRemoveDynamicRewardName(const QString& id)
{
    if (RewardNameDict.remove(id))
        Save();
}

void MainlineDynamicRewardManager::TryRemoveByStartWithName(const QString& starName)
{
    if (RewardNameDict.removeIf([&](const auto& slot) { return slot.key().startsWith(starName); }))
        Save();
}

Json MainlineDynamicRewardManager::GetSaveDataToFirestore() const
{
    return Json::Object { { "namedict", Quelto::JsonUtil::Serialize(RewardNameDict) } };
}

void MainlineDynamicRewardManager::SetSaveDataFromFirestore(const Json& data)
{
    QMap<QString, QString> names;
    if (!Quelto::JsonUtil::TryDeserialize(data["namedict"].toQString(), names) || names.isEmpty())
        return;
    RewardNameDict = names;
    Save();
}
