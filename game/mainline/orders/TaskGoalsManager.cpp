#include "game/mainline/orders/TaskGoalsManager.h"
#include "base/AnalyticsUtil.h"
#include "engine/run/Random.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/mainline/orders/MergeChapterRewardDefinition.h"
#include "game/mainline/orders/MergeStarRewardDefinition.h"
#include "game/mainline/orders/Openings.h"
#include "game/mainline/orders/TaskGoalsDefinition.h"
#include "game/shell/player/AchievementManager.h"
#include "game/shell/player/PlayerData.h"
#include "sdk/bridge/BraxoSdk.h"
#include "sdk/core/content/Asset.h"
#include "sdk/core/data/JsonUtil.h"
#include "ui/actions/UI_Manager.h"
#include "ui/panels/UISystem.h"

using Quelto::AnalyticsUtils, Quelto::Asset;
using namespace Quelto::ConvertExtensions;

static constexpr auto ordersKey = "GoalsTask";

static void refresh(const char* group) { UI_Manager::InvokeRefreshEvent("", group); }

TaskGoalsManager& TaskGoalsManager::Instance() { return single<TaskGoalsManager>(); }

// ---- Saving

void TaskGoalsManager::LoadData()
{
    if (auto& openings = Openings::Instance(); !openings.kept.exists())
        openings.KeepAt(PlayerData::Instance().curLevelIndex);
    const auto limit = Asset::Find("PlayerMaxLevelSO", Asset::TextAsset);
    m_maxLevel = limit ? int(Json::parse(limit->Bytes())["playeMaxLevel"].toInt()) : 0;
    if (!SaveUtils::HasKey(ordersKey))
        return InitData();

    const QString saved = SaveUtils::GetString(ordersKey);
    m_state = {};
    try {
        m_state = Quelto::FromJson<State>(Quelto::JsonUtil::Parse(saved));
    } catch (const Quelto::Error& error) {
        Quelto::LogUtils::LogErrorToSDK("[ TaskGoalsManager loadData error]", error);
        SaveUtils::SetAside(ordersKey);
    }
    if (m_state.curLevelIndex < 1)
        m_state.curLevelIndex = std::max<int>(1, PlayerData::Instance().curLevelIndex);
    if (m_state.IsCompleteAllChapter && m_state.curLevelIndex < m_maxLevel) { // the game has got new levels since
        m_state.IsCompleteAllChapter = false;
        ++m_state.curLevelIndex;
    }
    FitToTable();
}

void TaskGoalsManager::InitData()
{
    // PlayerData may still know the level, even if the orders are lost.
    m_state = { .curLevelIndex = std::max<int>(1, PlayerData::Instance().curLevelIndex) };
    const QString group = chance().below(2) ? "B" : "A";
    if (TaskGoalsDefinition::ChangeABTestDefinition(group))
        TaskABTestTag = group;
    AddTaskToList();
}

// A new version may have other orders for this level than the saved game.
void TaskGoalsManager::FitToTable()
{
    const auto* level = TaskLevelData::Find(curLevelIndex());
    if (level && m_state.finalTaskId != level->finalTaskId) // the level's orders haven't been opened yet
        return AddTaskToList();
    if (level) // orders that the table no longer has could never be delivered
        m_state.leftTaskIdList.removeIf([&](auto& id) { return !level->taskIdList.contains(id); });
    SaveData();
}

void TaskGoalsManager::AddTaskToList()
{
    m_state.leftTaskIdList.clear();
    if (const auto* level = TaskLevelData::Find(curLevelIndex())) {
        m_state.leftTaskIdList = level->taskIdList;
        m_state.finalTaskId = level->finalTaskId;
    }
    SaveData();
}

void TaskGoalsManager::SaveData()
{
    SaveUtils::SetString(ordersKey, Quelto::JsonUtil::Serialize(m_state));
    PlayerData::Instance().curLevelIndex = curLevelIndex();
}

Json TaskGoalsManager::GetSaveDataToFirestore() const
{
    return Json::Object { { "level", m_state.curLevelIndex }, { "finalTask", m_state.finalTaskId },
        { "starNum", m_state.YellowStarNum }, { "idList", Quelto::JsonUtil::Serialize(m_state.leftTaskIdList) },
        { "completeAll", m_state.IsCompleteAllChapter }, { "abTest", TaskABTestTag.get() },
        { "keptOpen", Openings::Instance().kept->join(',') } };
}

void TaskGoalsManager::SetSaveDataFromFirestore(const Json& data)
{
    if (!data.isObject())
        return;
    const auto has = [&](const char* member) { return !data[member].isNull(); };
    m_state.curLevelIndex = std::max(1, Int(data["level"], curLevelIndex()));
    m_state.YellowStarNum = Int(data["starNum"], YellowStarNum());
    if (has("finalTask"))
        m_state.finalTaskId = Text(data["finalTask"]);
    if (QStringList open; Quelto::JsonUtil::TryDeserialize(Text(data["idList"]), open))
        m_state.leftTaskIdList = open;
    if (has("completeAll"))
        m_state.IsCompleteAllChapter = Bool(data["completeAll"]);
    if (has("keptOpen"))
        Openings::Instance().kept = Text(data["keptOpen"]).split(',', Qt::SkipEmptyParts);
    else
        Openings::Instance().KeepAt(curLevelIndex()); // a cloud copy from an earlier version lacks "keptOpen"
    if (has("abTest")) {
        TaskABTestTag = Text(data["abTest"]);
        TaskGoalsDefinition::ChangeABTestDefinition(TaskABTestTag);
    }
    FitToTable();
}

// ---- Orders

int TaskGoalsManager::curLevelIndex() const { return m_state.curLevelIndex; }

static bool isHeld(const MergeRewardItem& item)
{
    return MergeLevelManager::Instance().ReturnItemNumByPrefabName(item.name, MergeLevelType::mainLine) >= item.num;
}

const QStringList& TaskGoalsManager::ReturnSortTask()
{
    const auto rank = [](const QString& id) {
        const auto* task = TaskGoalsDefinition::Find(id);
        const Rewards items = task ? task->needItemList : Rewards();
        const auto held = std::count_if(items.begin(), items.end(), isHeld);
        return held == items.size() ? 0 : held ? 1 : 2;
    };
    std::stable_sort(m_state.leftTaskIdList.begin(), m_state.leftTaskIdList.end(),
        [&](auto& a, auto& b) { return rank(a) < rank(b); });
    return m_state.leftTaskIdList;
}

// What open orders need, in the sequence of the orders.
static Rewards neededBy(const QStringList& orders)
{
    Rewards items;
    for (const auto& id : orders)
        if (const auto* task = TaskGoalsDefinition::Find(id))
            items << task->needItemList;
    return items;
}

bool TaskGoalsManager::HasTaskCanClaim() const
{
    const auto items = neededBy(leftTaskIdList());
    return std::any_of(items.begin(), items.end(), isHeld);
}

static bool hasAll(const TaskGoalsDefinition& order)
{
    return std::all_of(order.needItemList.begin(), order.needItemList.end(), isHeld);
}

const TaskGoalsDefinition* TaskGoalsManager::ReadyOrder() const
{
    for (const auto& id : leftTaskIdList())
        if (const auto* order = TaskGoalsDefinition::Find(id); order && hasAll(*order))
            return order;
    return nullptr;
}

QStringList TaskGoalsManager::GetLackTaskItemList() const
{
    QStringList lacking;
    for (const auto& item : neededBy(leftTaskIdList()))
        if (!isHeld(item))
            lacking << item.name;
    return lacking;
}

QStringList TaskGoalsManager::Guests() const
{
    QStringList pictures;
    const auto* level = TaskLevelData::Find(curLevelIndex());
    for (const auto& id : level ? level->taskIdList : QStringList())
        if (const QString figure = BoardOrder::FigureOf(TaskGoalsDefinition::Find(id)->PictureName);
            !pictures.contains(figure))
            pictures << figure;
    return pictures;
}

QList<BoardOrder> TaskGoalsManager::Open(MergeLevelType) const
{
    QList<BoardOrder> orders;
    for (const auto& id : leftTaskIdList())
        if (const auto* task = TaskGoalsDefinition::Find(id))
            orders << BoardOrder { id, task->PictureName, task->CharacterPic, task->Text, task->needItemList,
                task->GetMyReward() };
    return orders;
}

void TaskGoalsManager::ShowPanel(MergeLevelType)
{
    UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_Task", UIShowLayer::Popup));
}

// The rewards belong to the player at once, even if a screen shows them later.
static void give(const Rewards& rewards, const QString& reason, bool isShownLater = true)
{
    GameManager::Instance().GiveRewardItem(
        rewards, reason, {}, { .needFlyCurrency = false, .needRefresh = !isShownLater });
}

// `taskId` is a copy, since the caller's may lie in leftTaskIdList, which loses it here.
std::optional<TaskGoalsManager::Delivered> TaskGoalsManager::CompleteTask(QString taskId)
{
    const auto* task = leftTaskIdList().contains(taskId) ? TaskGoalsDefinition::Find(taskId) : nullptr;
    if (!task || !hasAll(*task))
        return {};

    m_state.leftTaskIdList.removeOne(taskId);
    ++m_state.YellowStarNum;
    SaveData();
    const Delivered delivered { MergeLevelManager::Instance().RemoveDateFromMap(
                                    MergeLevelType::mainLine, task->needItemList),
        task->GetMyReward() };
    give(delivered.rewards, "CompleteTask:" + taskId);
    TaskGoalsDefinition::RemoveTaskRandomReward(taskId);

    AnalyticsUtils::TrackEvent(
        "complete_orders", { { "label", QString::number(task->levelIndex) }, { "catalog", taskId } });
    AnalyticsUtil::recordCoreAction("order", 1);
    AnalyticsUtil::commitCoreAction("order");
    AnalyticsUtil::trackMainLine("star", YellowStarNum());
    refresh("page_Play_RefreshStarChest");
    refresh("refreshBanner");
    return delivered;
}

// ---- Levels

bool TaskGoalsManager::CanCompleteLevel() const
{
    const auto* level = TaskLevelData::Find(curLevelIndex());
    return level && level->finalTaskId == m_state.finalTaskId && leftTaskIdList().isEmpty() && !IsCompleteAllChapter();
}

bool TaskGoalsManager::CompleteLevel(const RewardPopup& popup)
{
    const auto* last = CanCompleteLevel() ? TaskGoalsDefinition::Find(m_state.finalTaskId) : nullptr;
    if (!last)
        return false;
    const QString level = QString::number(curLevelIndex()), reason = "Complete:Level" + level;
    const Rewards rewards = last->GetMyReward();
    AnalyticsUtils::TrackEvent("finish_level", { { "label", level } });
    if (popup.isDouble)
        give(rewards, reason);
    if (!last->ChapterRewardList.isEmpty()) {
        give(last->ChapterRewardList, "CompleteChapter", false);
        AnalyticsUtils::TrackEvent("phase_unlock_" + QString::number(curLevelIndex() / 15 + 1));
    }
    levelCompleted(curLevelIndex());
    ChangeToNextLevel();
    GameManager::Instance().GiveRewardItem(rewards, popup.isDouble ? "TaskDoubleReward" : reason, popup);
    return true;
}

// "level_7_end", or "level_7_end_A" for players in group A.
QString TaskGoalsManager::LevelEvent(const char* moment) const
{
    const QString group = TaskABTestTag->isEmpty() ? "" : "_" + TaskABTestTag;
    return QString("level_%1_%2").arg(curLevelIndex()).arg(moment) + group;
}

void TaskGoalsManager::TrackLevelStart()
{
    auto& tracked = PlayerData::Instance().CurrentPlayLevel;
    if (tracked == curLevelIndex())
        return;
    tracked = curLevelIndex();
    AnalyticsUtils::TrackEvent(LevelEvent("start"));
}

void TaskGoalsManager::ChangeToNextLevel()
{
    if (curLevelIndex() >= m_maxLevel) {
        m_state.IsCompleteAllChapter = true;
        return SaveData();
    }
    AnalyticsUtils::TrackEventWithTypes(
        LevelEvent("end"), { { "engagement", GameManager::Instance().GetOnlineSeconds() } });
    PlayerData::Instance().CurrentPlayLevel = 0; // lets TrackLevelStart report the next level
    AchievementManager::Instance().UpdateAchievement(AchievementType::chapter, curLevelIndex());
    ++m_state.curLevelIndex;
    AddTaskToList();
    AnalyticsUtil::trackMainLine("taskLv", curLevelIndex());
    Quelto::BraxoSdk::Instance().SetUserProperty("user_level", QString::number(curLevelIndex()));
    changeLevelAction(curLevelIndex());
    refresh("refreshBanner");
}

// ---- Chests

const MergeStarRewardDefinition* TaskGoalsManager::StarChest() const
{
    return MergeStarRewardDefinition::Find(StarRewardLastGotID + 1);
}

const MergeChapterRewardDefinition* TaskGoalsManager::LevelChest() const
{
    return MergeChapterRewardDefinition::Find(ChapterRewardLastGotId + 1);
}

bool TaskGoalsManager::CanOpenStarChest() const
{
    const auto* chest = StarChest();
    return chest && YellowStarNum() >= chest->StarCount;
}

bool TaskGoalsManager::CanOpenLevelChest() const
{
    const auto* chest = LevelChest();
    return chest && curLevelIndex() + IsCompleteAllChapter() > chest->Chapter;
}

static Rewards open(const auto& chest, Saved<int>& lastOpened, const char* event, const char* group)
{
    lastOpened = chest.Id;
    give(chest.rewardItemList, "OpenLevelRewardBox");
    AnalyticsUtils::TrackEvent(event, { { "label", QString::number(chest.Id) } });
    refresh(group);
    return chest.rewardItemList;
}

std::optional<Rewards> TaskGoalsManager::OpenStarChest()
{
    if (!CanOpenStarChest())
        return {};
    const auto& chest = *StarChest();
    m_state.YellowStarNum -= chest.StarCount;
    SaveData();
    return open(chest, StarRewardLastGotID, "claim_star_chest", "page_Play_RefreshStarChest");
}

std::optional<Rewards> TaskGoalsManager::OpenLevelChest()
{
    if (!CanOpenLevelChest())
        return {};
    return open(*LevelChest(), ChapterRewardLastGotId, "claim_level_chest", "page_Play_RefreshChapterChest");
}
