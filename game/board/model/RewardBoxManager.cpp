#include "game/board/model/RewardBoxManager.h"
#include "base/SaveUtils.h"
#include "engine/Upstairs.h"
#include "game/items/CardSeason.h"
#include "game/items/MergeItemDefinition.h"
#include "sdk/core/reports/LogUtils.h"
#include <QRegularExpression>

static constexpr auto key = "RewardBox_Reward";

// Of a damaged text every name counts, whatever stands between them. One that is damaged itself is never shown.
static Json wholeNames(const QString& text)
{
    Json boxes = Json::Object();
    std::string board = GetName(MergeLevelType::mainLine).toStdString();
    for (const auto& name : text.split(QRegularExpression("\\W+"), Qt::SkipEmptyParts))
        if (GetLevelType(name))
            board = name.toStdString();
        else {
            Json items = boxes[board];
            items.add(name);
            boxes.set(board, std::move(items));
        }
    return boxes;
}

RewardBoxManager::RewardBoxManager()
{
    const QString text = SaveUtils::GetString(key);
    Json::Fault fault;
    Read(Json::parse(text.toUtf8(), &fault));
    if (text.isEmpty() || fault.what.empty())
        return;
    Quelto::LogUtils::LogErrorToSDK("[RewardBoxManager]LoadData error!" + QString::fromStdString(fault.what));
    SaveUtils::SetAside(key);
    Read(wholeNames(text));
    Save();
}

// Packs of cards were once named for their season.
static QString presentName(const QString& name)
{
    const auto parts = name.split('_');
    const QString present = "Season_" + parts.value(1);
    return name.startsWith("Season") && parts.size() == 2 && MergeItemDefinition::Find(present) ? present : name;
}

void RewardBoxManager::Read(const Json& boxes)
{
    rewardItemDic.clear();
    waitItemDic.clear();
    for (const auto& [board, items] : boxes.object())
        if (const auto type = GetLevelType(QString::fromStdString(board)))
            for (const auto& item : items.array())
                rewardItemDic[*type] << presentName(item.toQString());
}

Json RewardBoxManager::GetSaveDataToFirestore() const
{
    Json boxes = Json::Object();
    for (const auto& [type, items] : rewardItemDic.toStdMap())
        boxes.set(GetName(type).toStdString(), Json::Array(items.begin(), items.end()));
    return boxes;
}

void RewardBoxManager::SetSaveDataFromFirestore(const Json& data)
{
    if (!data.isObject())
        return;
    Read(data);
    Save();
}

void RewardBoxManager::Save() const
{
    SaveUtils::SetString(key, QString::fromStdString(GetSaveDataToFirestore().write()));
}

void RewardBoxManager::AddRewardItem(MergeLevelType type, const MergeRewardItem& reward, bool waits)
{
    if (!reward.IsValidReward())
        return;
    const QStringList items(reward.num, reward.name);
    rewardItemDic[type] << items;
    if (waits)
        waitItemDic[type] << items;
    Save();
    changed(type);
}

static bool remove(QStringList& items, const MergeRewardItem& reward)
{
    bool wasThere = false;
    for (int i = 0; i < reward.num; ++i)
        wasThere |= items.removeOne(reward.name);
    return wasThere;
}

bool RewardBoxManager::ReduceRewardItem(MergeLevelType type, const MergeRewardItem& reward)
{
    const bool wasThere = remove(rewardItemDic[type], reward);
    remove(waitItemDic[type], reward);
    Save();
    changed(type);
    return wasThere;
}

void RewardBoxManager::RemoveWaitReward(MergeLevelType type, const MergeRewardItem& reward)
{
    remove(waitItemDic[type], reward);
    changed(type);
}

void RewardBoxManager::RemoveWaitTypeReward(MergeLevelType type)
{
    waitItemDic.remove(type);
    changed(type);
}

QStringList RewardBoxManager::ItemsToShow(MergeLevelType type) const
{
    QStringList items = rewardItemDic.value(type);
    std::reverse(items.begin(), items.end());
    for (const auto& name : waitItemDic.value(type))
        items.removeOne(name);
    const auto isOf = [](const QString& name, auto... kinds) {
        const auto* item = MergeItemDefinition::Find(name);
        return item && ((item->CategoryType == kinds) || ...);
    };
    items.removeIf([&](const QString& name) {
        return !MergeItemDefinition::Find(name)
            || (isOf(name, MergeItemDefinition::cardpack) && !upstairs<CardSeason>().IsRunning());
    });
    std::stable_partition(items.begin(), items.end(),
        [&](const QString& name) { return isOf(name, MergeItemDefinition::cardpack, MergeItemDefinition::bag); });
    return items;
}

void RewardBoxManager::ChearCollectCardItemOnChangeSeason()
{
    for (auto* boxes : { &rewardItemDic, &waitItemDic })
        for (auto& items : *boxes)
            items.removeIf([](const QString& name) { return MergeRewardItem { name, 1 }.IsCollectCardItem(); });
    Save();
    for (const auto type : rewardItemDic.keys())
        changed(type);
}
