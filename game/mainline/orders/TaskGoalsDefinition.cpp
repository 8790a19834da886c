#include "game/mainline/orders/TaskGoalsDefinition.h"
#include "base/GameConfig.h"
#include "base/SaveUtils.h"
#include "engine/run/Random.h"
#include "engine/wiring/Single.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/items/MergeItemChain.h"
#include "game/items/MergeItemDefinition.h"
#include "game/items/RewardText.h"
#include "game/shell/player/PlayerData.h"
#include "sdk/core/config/ConfigService.h"
#include "sdk/core/data/JsonUtil.h"

using Quelto::ConvertExtensions::Parse;

namespace {
struct OrderTable {
    std::map<QString, TaskGoalsDefinition> tasks;
    std::map<int, TaskLevelData> levels;
    QList<ChapterData> chapters;
};

// Which producers were chosen for "Con_…" rewards, by order.
class ChosenRewards {
public:
    ChosenRewards() { Quelto::JsonUtil::TryDeserialize(SaveUtils::GetString(key), names); }
    void Save() const { SaveUtils::SetString(key, Quelto::JsonUtil::Serialize(names)); }

    QMap<QString, QStringList> names;

private:
    static constexpr auto key = "Goals_main_MainTaskRandomReward";
};
}

// ---- Reading

static void addToChapter(QList<ChapterData>& chapters, const TaskGoalsDefinition& last)
{
    const auto isIts = [&](const ChapterData& chapter) { return chapter.picture == last.previewChapterPic; };
    auto chapter = std::find_if(chapters.begin(), chapters.end(), isIts);
    if (chapter == chapters.end())
        chapter = chapters.insert(chapter, { .picture = last.previewChapterPic, .minLevel = last.levelIndex });
    chapter->title = last.Text;
    chapter->taskIdList << last.taskId;
    chapter->maxLevel = last.levelIndex;
}

// If two cells of an order name the same item, the order wants both counts together.
static Rewards joined(const Rewards& items)
{
    Rewards joined;
    for (const auto& item : items)
        if (const auto same
            = std::find_if(joined.begin(), joined.end(), [&](auto& one) { return one.name == item.name; });
            same != joined.end())
            same->num += item.num;
        else
            joined << item;
    return joined;
}

static void load(const QString& table)
{
    auto& orders = single<OrderTable>() = {};
    orders.chapters << ChapterData { .picture = "chapter00_Skin" };
    for (const TableRow row : GameConfig::GetTable(table)) {
        const TaskGoalsDefinition task(row);
        if (!orders.tasks.try_emplace(task.taskId, task).second) {
            GameConfig::ReportRepeatedKey(table, task.taskId);
            continue;
        }
        const auto parts = task.taskId.split('_');
        auto& level = orders.levels[task.levelIndex];
        if (parts.size() != 2 || parts[1].isEmpty())
            continue;
        if (parts[1] == "final") {
            level.finalTaskId = task.taskId;
            addToChapter(orders.chapters, task);
        } else
            level.taskIdList << task.taskId;
    }
}

TaskGoalsDefinition::TaskGoalsDefinition(const TableRow& row)
    : taskId(row.Text("Goal_ID")),
      levelIndex(Parse<int>(taskId.section('_', 0, 0)).value_or(0)),
      needItemList(RewardText::ReadCells(row, "TargetPrefab_", 3)),
      rewardItemList(RewardText::ReadCells(row, "Rewards_", 4)),
      PictureName(row.Text("PictureName")),
      CharacterPic(row.Text("CharacterPic")),
      Text(row.Text("Text")),
      ChapterRewardList(RewardText::ParseList(row.Text("ChapterRewards"))),
      previewChapterPic(row.Text("PreviewPic"))
{
    for (auto& item : needItemList)
        if (!MergeItemDefinition::Find(item.name)) { // nobody could deliver this item, and the level would never end
            qWarning() << "template not found" << item.name;
            item = { "Candy_9", 1 };
        }
    needItemList = joined(needItemList);
    for (const auto& part : row.Parts("Index"))
        if (const auto piece = Parse<int>(part))
            UnLockAreaIndexList << *piece;
}

bool TaskGoalsDefinition::ChangeABTestDefinition(const QString& testID)
{
    const QString table = "Goals_Main" + testID;
    const bool exists = (testID == "A" || testID == "B") && Quelto::ConfigService::TryGetValue(table);
    if (exists)
        load(table);
    return exists;
}

void TaskGoalsDefinition::Init()
{
    if (!ChangeABTestDefinition(SaveUtils::GetString("TaskABTest")))
        load("Goals_Main");
}

// ---- Asking

const TaskGoalsDefinition* TaskGoalsDefinition::Find(const QString& taskId)
{
    const auto& tasks = single<OrderTable>().tasks;
    const auto found = tasks.find(taskId);
    return found == tasks.end() ? nullptr : &found->second;
}

const TaskLevelData* TaskLevelData::Find(int level)
{
    const auto& levels = single<OrderTable>().levels;
    const auto found = levels.find(level);
    return found == levels.end() ? nullptr : &found->second;
}

const QList<ChapterData>& ChapterData::All() { return single<OrderTable>().chapters; }

// ---- Random rewards

static const MergeRewardItem fallback { "energy", 10 }; // if no producer fits

static bool isRandom(const MergeRewardItem& reward) { return reward.name.startsWith("Con_"); }

// A producer of this level, from a chain that the player has reached and not yet merged to its end.
static QString randomProducer(int chainLevel)
{
    QList<const MergeItemChain*> chains;
    for (const auto* item : MergeItemDefinition::OfCategory(MergeItemDefinition::container))
        if (const int from = item->ContainerChainLevel; from > 0 && from <= PlayerData::Instance().curLevelIndex
            && item->ChainObj && item->ChainObj->At(chainLevel) && !chains.contains(item->ChainObj))
            chains << item->ChainObj;
    const auto isGrown = [](const MergeItemChain* chain) {
        const QString last = chain->Items().last()->PrefabName;
        return MergeLevelManager::Instance().ReturnItemNumByPrefabName(last, MergeLevelType::mainLine) > 0;
    };
    for (qsizetype i = chains.size() - 1; i > 0; --i)
        if (isGrown(chains[i]))
            chains.removeAt(i);
    return chains.isEmpty() ? fallback.name : chains[chance().below(int(chains.size()))]->At(chainLevel)->PrefabName;
}

Rewards TaskGoalsDefinition::GetMyReward() const
{
    if (std::none_of(rewardItemList.begin(), rewardItemList.end(), isRandom))
        return rewardItemList;
    auto& chosen = single<ChosenRewards>();
    auto& names = chosen.names[taskId];
    if (names.isEmpty()) {
        for (const auto& reward : rewardItemList)
            names << (isRandom(reward) ? randomProducer(std::max(1, reward.name.section('_', 1).toInt()))
                                       : reward.name);
        chosen.Save();
    }
    Rewards rewards;
    for (const auto& name : names) {
        const auto isIt = [&](auto& reward) { return reward.name == name; };
        const auto fixed = std::find_if(rewardItemList.begin(), rewardItemList.end(), isIt);
        rewards << (fixed != rewardItemList.end() ? *fixed
                : name == fallback.name           ? fallback
                                                  : MergeRewardItem { name, 1 });
    }
    return rewards;
}

void TaskGoalsDefinition::RemoveTaskRandomReward(const QString& taskId)
{
    if (auto& chosen = single<ChosenRewards>(); chosen.names.remove(taskId))
        chosen.Save();
}
