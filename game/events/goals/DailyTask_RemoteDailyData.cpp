/*
 * Reads the numbered remote sets of daily goals and picks the one whose time window holds the
 * present. Each record passes through the constructor, which reads window, chest and goals, and
 * empties the goal list if any part can't be used. Such a set keeps its number and window, and
 * DailyTaskSystem falls back to the catalogue's goals when it is picked.
 */
#include "game/events/goals/DailyTask_RemoteDailyData.h"
#include "base/GameConfig.h"
#include "base/TimeManager.h"
#include "game/items/RewardText.h"
#include "game/mainline/orders/MainlineDynamicRewardManager.h"
#include "game/shell/GameManager.h"
#include "sdk/core/reports/LogUtils.h"

// An unknown objective gives none, the enum's first value, and isSound then turns the whole set
// down.
static dailyTaskType typeOf(const QString& objective)
{
    static const QMap<QString, dailyTaskType> types { { "SpendCoin", dailyTaskType::spendCoin },
        { "SpendGem", dailyTaskType::spendGem }, { "Merge", dailyTaskType::merge },
        { "SpendEnergy", dailyTaskType::spendEnergy } };
    return types.value(objective);
}

static DailyTaskData readGoal(const TableRow& row)
{
    // A reward that can't be read becomes an empty one. isSound lets a goal without a reward's
    // name pass, as it may still be worth points.
    DailyTaskData goal { .taskID = row.Text("GoalID"),
        .taskType = typeOf(row.Text("Objective_Type")),
        .mergeTarget = row.Text("Target_Category"),
        .taskReward = RewardText::TryParseMergeRewardItem(row.Text("Reward")).value_or(MergeRewardItem()),
        .desc_Key = row.Text("Desc") };
    row.Read("Count", goal.needCount);
    row.Read("Points", goal.weekScore);
    row.Read("ishide", goal.ishide);
    return goal;
}

// A goal that nobody can reach would keep the chest and all later goals shut.
static bool isSound(const DailyTaskData& goal)
{
    return !goal.taskID.isEmpty() && goal.taskType != dailyTaskType::none
        && (goal.taskReward.name.isEmpty() || MainlineDynamicRewardManager::CanGive(goal.taskReward));
}

DailyTask_RemoteDailyData::DailyTask_RemoteDailyData(const Json& set, const QString& name)
{
    const QDateTime never({ 9999, 12, 31 }, {}, Qt::UTC);
    // Starts with a window far in the future, so a record without a start isn't taken for today's.
    window = { .start = never, .end = never, .withEdges = false };
    const TableRow row(set);
    row.Read("start", window.start, Qt::LocalTime);
    row.Read("end", window.end, Qt::LocalTime);
    row.Read("cycle", window.cycleDays);
    // Chest and goals are JSON written as text inside the JSON record, so each is parsed a second
    // time.
    const Json chest = Json::parse(row.Text("final_reward").toUtf8()), goals = Json::parse(row.Text("Goals").toUtf8());
    final_reward = { TableRow(chest).Text("name"), 1 };
    TableRow(chest).Read("num", final_reward.num);

    for (const Json& cells : goals.array()) {
        const auto goal = readGoal(TableRow(cells));
        // IDs have to be unique, since claims are kept by ID. A repeated one replaces the earlier
        // goal but keeps its place in the list.
        const auto same = std::ranges::find(dailyTaskDic, goal.taskID, &DailyTaskData::taskID);
        if (same == dailyTaskDic.end())
            dailyTaskDic << goal;
        else
            *same = goal;
    }
    // One unsound goal is enough to give up the whole set.
    if (!dailyTaskDic.isEmpty() && std::ranges::all_of(dailyTaskDic, isSound) && final_reward.IsValidReward()
        && GameManager::Instance().CanGive(final_reward))
        return;
    Quelto::LogUtils::LogErrorToSDK("[" + name + "] has no goals, no chest, or what can't be reached or given");
    dailyTaskDic.clear();
}

DailyTask_RemoteDailyData::Sets DailyTask_RemoteDailyData::Init(int config_Count)
{
    Sets sets;
    // Starts at 1, which leaves 0 for the game's own goals, and stops at 366 however large the
    // configured count is. Numbers without a record are left out.
    for (int i = 1; i <= std::min(config_Count, 366); ++i) {
        const QString key = "daily_goals_" + QString::number(i);
        if (const auto set = GameConfig::GetRemote(key))
            sets.insert(i, DailyTask_RemoteDailyData(*set, key));
    }
    return sets;
}

int DailyTask_RemoteDailyData::GetTodayDailyData(const Sets& sets)
{
    const QDateTime now = TimeManager::ServerUtcNow();
    for (auto set = sets.begin(); set != sets.end(); ++set)
        if (set->window.Holds(now))
            return set.key();
    // If no window holds the present, set 1 is used. Where windows overlap, the lowest number
    // wins, since the map is sorted by key.
    return sets.isEmpty() ? -1 : 1;
}
