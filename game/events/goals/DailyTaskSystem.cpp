/*
 * Turns spending and merging into progress on the day's goals, and keeps the saved state of the
 * day and the week. TryInitSystem loads that state, hooks up the listeners and runs InitSystem,
 * which a timer repeats when the day ends. There CheckIsSameDay first closes what is over; then
 * TakeGoals builds goals, chest and track from the saved set numbers. The listeners raise the
 * counts in m_state, and whether something can be claimed is worked out from them on demand. The
 * TryClaim methods mark, save, give and then signal, in that order.
 */
#include "game/events/goals/DailyTaskSystem.h"
#include "base/Localization.h"
#include "base/TimeManager.h"
#include "engine/data/Catalogue.h"
#include "engine/wiring/Upstairs.h"
#include "game/board/model/MergeActionSystem.h"
#include "game/events/goals/PassPoints.h"
#include "game/items/RewardText.h"
#include "game/mainline/orders/MainlineDynamicRewardManager.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/shell/wallet/Currencies.h"
#include "sdk/core/data/DateTimeExtensions.h"
#include "sdk/core/data/JsonUtil.h"
#include "sdk/core/reports/AnalyticsUtils.h"

using DateText = Quelto::DateTimeOffsetString2JsonConverter;
using Quelto::ConvertExtensions::Int, Quelto::ConvertExtensions::Text;

// The two slots are prefixes: TakeGoals appends a goal's ID or a threshold, so 50 points give
// "dailytask_week_50", and a new day or week removes its entries by the bare prefix.
static constexpr auto key = "SaveKey_DailyTaskData", daySlot = "dailytask_day_", weekSlot = "dailytask_week_";
static constexpr int dailyLastTime = 1, weekLastTime = 7; // days

// ---- What is saved: every member is a text

namespace {
struct NumberText {
    static Json Write(int value) { return QString::number(value); }
    // A negative number reads as 0, so neither a count nor the week's points can start below zero.
    static int Read(const Json& value) { return std::max(0, Int(value)); }
};
template <class T> struct ListText {
    static Json Write(const QList<T>& list) { return Quelto::JsonUtil::Serialize(list); }
    static QList<T> Read(const Json& value) // a damaged list is an Error, since nobody knows what was paid
    {
        return Quelto::FromJson<QList<T>>(Quelto::JsonUtil::Parse(Text(value)));
    }
};
struct RewardsText {
    static Json Write(const Rewards& rewards) { return RewardText::WriteList(rewards); }
    static Rewards Read(const Json& value) { return RewardText::ParseList(Text(value)); }
};
}

// These names are the keys of the save: a changed one no longer matches what players have stored.
// The third argument turns a value into text and back; the two open IDs are texts already and need
// none.
void DailyTaskSystem::State::Members(auto& member)
{
    member("dailyTime", dayStart, DateText());
    member("weekTime", weekStart, DateText());
    member("spendGems", counts[dailyTaskType::spendGem], NumberText());
    member("spendCoins", counts[dailyTaskType::spendCoin], NumberText());
    member("spendEnergy", counts[dailyTaskType::spendEnergy], NumberText());
    member("mergeCount", counts[dailyTaskType::merge], NumberText());
    member("weekPoint", weekPoint, NumberText());
    member("claimDaily", claimedGoals, ListText<QString>());
    member("claimStage", claimedChests, ListText<int>());
    member("claimWeek", claimedWeekRewards, ListText<int>());
    member("dailyOpenID", dailyOpenID);
    member("weekOpenID", weekOpenID);
    member("left", left, RewardsText());
}

DailyTaskSystem& DailyTaskSystem::Instance() { return single<DailyTaskSystem>(); }

void DailyTaskSystem::SaveData() const { SaveUtils::SetString(key, Quelto::JsonUtil::Serialize(m_state)); }

Json DailyTaskSystem::GetSaveDataToFirestore() const { return SaveUtils::GetString(key); }
// Replaces the stored text but not m_state, which takes it in when TryInitSystem reads the key. It
// has to come before that, or the next SaveData writes the old state over it.
void DailyTaskSystem::SetSaveDataFromFirestore(const Json& data) { SaveUtils::SetString(key, data.toQString()); }

// ---- Days and weeks

void DailyTaskSystem::TryInitSystem()
{
    // A second call would add all listeners again, and each coin spent would count twice.
    if (std::exchange(m_isInit, true))
        return;
    const QString saved = SaveUtils::GetString(key);
    if (!saved.isEmpty() && !Quelto::JsonUtil::TryDeserialize(saved, m_state))
        SaveUtils::SetAside(key);

    Currencies::Instance().spent.listen(nullptr, [this](CurrencyID currency, int cost) {
        static const QMap<CurrencyID, dailyTaskType> types { { CurrencyID::Coins, dailyTaskType::spendCoin },
            { CurrencyID::Gems, dailyTaskType::spendGem }, { CurrencyID::Energy, dailyTaskType::spendEnergy } };
        if (types.contains(currency) && IsDailyTaskOpen()) {
            Count(types[currency], cost);
            SaveData();
        }
    });
    MergeActionSystem::Instance().merged.listen(nullptr, [this](MergeLevelType board) {
        if (!IsOrderQuickly(board) && IsDailyTaskOpen())
            Count(dailyTaskType::merge, 1); // saved with what comes next, or when the player leaves
    });
    GameManager::Instance().paused.listen(nullptr, [this](bool leaves) {
        if (leaves && IsDailyTaskOpen())
            SaveData();
    });
    // Below StartLv, InitSystem stops before it takes any goals, so reaching that level has to run
    // it again.
    TaskGoalsManager::Instance().changeLevelAction.listen(nullptr, [this](int level) {
        if (level == StartLv())
            InitSystem();
    });
    InitSystem();
}

bool DailyTaskSystem::IsDailyTaskOpen() const { return TaskGoalsManager::Instance().curLevelIndex() >= StartLv(); }

// Rebuilds everything that isn't saved, so it can run at the start, at the opening level and at
// each day's end. Goals and track are emptied first, so a player below StartLv has none.
void DailyTaskSystem::InitSystem()
{
    m_goals.clear();
    m_track.clear();
    m_today = std::make_unique<QObject>(); // yesterday's timer ends with yesterday's object
    m_weeks.Init();
    if (m_weeks.dailyConfig_count > 0)
        m_days = DailyTask_RemoteDailyData::Init(m_weeks.dailyConfig_count);
    if (!IsDailyTaskOpen())
        return;
    // This may change the open IDs, by which TakeGoals then looks up the goals and the track.
    CheckIsSameDay();
    TakeGoals();
    CheckHasTaskComplete();
    // isOver wants the end to lie strictly before now. A timer at the exact end could find the day
    // still running; one millisecond later it is over.
    Quelto::TimerSystem::Instance().AddTimer(DayEnd().addMSecs(1), m_today.get(), [this] { InitSystem(); });
}

QDateTime DailyTaskSystem::DayEnd() const { return m_state.dayStart.addDays(dailyLastTime); }
QDateTime DailyTaskSystem::GetWeekEndTime() const { return m_state.weekStart.addDays(weekLastTime); }

static QDateTime midnight(const QDateTime& now) { return Quelto::DateTimeExtensions::GetDayStart(now); }

// Weeks begin on the weekday of the date that is set for them. Before that date, a first week may be as long as two.
QDateTime DailyTaskSystem::WeekStart(const QDateTime& now) const
{
    // With a set date of the 15th, the 24th is 9 days on, 9 % 7 = 2, and the week began on the
    // 22nd. On the 10th the distance is -5, the remainder keeps its sign, and the week starts
    // ahead, on the 15th.
    return midnight(now).addDays(-(m_weeks.startTime.date().daysTo(now.date()) % weekLastTime));
}

static bool isOver(const QDateTime& start, int days, const QDateTime& now)
{
    // An invalid start means that no day or week was ever begun, which counts as over, so that the
    // first one begins.
    return !start.isValid() || start.addDays(days) < now;
}

void DailyTaskSystem::CheckIsSameDay()
{
    const QDateTime now = TimeManager::ServerUtcNow();
    const bool isDayOver = isOver(m_state.dayStart, dailyLastTime, now);
    const bool isWeekOver = isOver(m_state.weekStart, weekLastTime, now);
    // Has to run before BeginDay and BeginWeek, which clear the counts, claims and points that it
    // reads. On the very first start there is no earlier day to keep anything from.
    if ((isDayOver || isWeekOver) && m_state.dayStart.isValid())
        KeepWhatIsLeft(isWeekOver);
    if (isDayOver)
        BeginDay(now);
    if (isWeekOver)
        BeginWeek(now);
    // Stands after both Begin calls, since to them an empty number means the first day or week
    // ever. It fills the gap for a save whose day or week still runs but has no number.
    for (auto* set : { &m_state.dailyOpenID, &m_state.weekOpenID })
        if (set->isEmpty())
            *set = "1";

    // The clock was set back. Nobody has to wait for the day that it had shown: today takes its place, with all that
    // was claimed on that day.
    const bool isDayFar = m_state.dayStart > now.addDays(dailyLastTime);
    // WeekStart may lie up to 6 days ahead before the set date, so only a start more than 7 days
    // ahead speaks for a clock that was set back.
    const bool isWeekFar = m_state.weekStart > now.addDays(weekLastTime);
    if (isDayFar)
        m_state.dayStart = midnight(now);
    if (isWeekFar)
        m_state.weekStart = WeekStart(now);
    if (isDayFar || isWeekFar)
        SaveData();
}

// Players who have just begun get the goals that come with the game.
static QString idOf(int set)
{
    constexpr int firstLevels = 3;
    // Number 0 is free for this: the remote sets are counted from 1, so TakeGoals finds none under
    // 0 and reads the goals from the catalogue.
    return QString::number(TaskGoalsManager::Instance().curLevelIndex() > firstLevels ? set : 0);
}

// What was reached but not collected by midnight is kept, and given with the next page of goals.
void DailyTaskSystem::KeepWhatIsLeft(bool isWeekOver)
{
    // InitSystem has emptied the goals, and the open IDs are still the old ones, so this brings
    // back the page that is about to end.
    TakeGoals();
    Rewards& left = m_state.left;
    // Searches from the front after each claim, because IsReady depends on what is claimed. The
    // loop ends because Claim marks the goal, which is then no longer ready.
    const auto next = [this] { return std::ranges::find_if(m_goals, [this](auto& goal) { return IsReady(goal); }); };
    for (auto goal = next(); goal != m_goals.end(); goal = next())
        left << Claim(*goal); // claiming a goal may open the next tier, with more to claim
    if (GetStageTaskState() == CanClaim) {
        m_state.claimedChests << GetNextNotClaimStage();
        left << m_chest;
    }
    // Comes after the goals, whose points may just have reached another threshold: 45 points and a
    // goal worth 10 open the reward at 50. While the week still runs, its rewards stay on the
    // track to be claimed there.
    for (const auto& [score, reward] : m_track)
        if (isWeekOver && GetWeekTaskState(score) == CanClaim)
            left << reward;
}

void DailyTaskSystem::ClaimLeft()
{
    if (m_state.left.isEmpty() || !IsDailyTaskOpen())
        return;
    // The debt is emptied and saved before anything is given, so a call made during the giving
    // finds nothing left to give again.
    const Rewards left = std::exchange(m_state.left, {});
    SaveData();
    GameManager::Instance().GiveRewardItem(
        left, "dailyTask_Left", RewardPopup { .desc = Localization::Translate("DailyChallenge/LeftOver") });
    CheckHasTaskComplete();
}

void DailyTaskSystem::BeginDay(const QDateTime& now)
{
    // Has to be read before the number is set. The first day takes set 1, whatever the dates of
    // the sets say; later days go by their windows.
    const bool isFirst = m_state.dailyOpenID.isEmpty();
    m_state.dailyOpenID = idOf(isFirst ? 1 : DailyTask_RemoteDailyData::GetTodayDailyData(m_days));
    m_state.dayStart = midnight(now);
    m_state.counts.clear();
    m_state.claimedGoals.clear();
    m_state.claimedChests.clear();
    // Drops what was chosen for the old day's goals, so that a goal with the same ID gets a new
    // choice in TakeGoals.
    MainlineDynamicRewardManager::Instance().TryRemoveByStartWithName(daySlot);
    SaveData();
}

void DailyTaskSystem::BeginWeek(const QDateTime& now)
{
    const int tracks = int(m_weeks.totalWeekDataDict.size());
    const bool isFirst = m_state.weekOpenID.isEmpty();
    // The tracks take turns: with 4 of them, 3 leads to 4, and 4 % 4 + 1 leads back to 1. Without
    // tracks the number is 0, which also avoids a remainder by zero.
    m_state.weekOpenID = idOf(isFirst ? 1 : tracks ? m_state.weekOpenID.toInt() % tracks + 1 : 0);
    m_state.weekStart = WeekStart(now);
    m_state.weekPoint = 0;
    m_state.claimedWeekRewards.clear();
    MainlineDynamicRewardManager::Instance().TryRemoveByStartWithName(weekSlot);
    SaveData();
}

void DailyTaskSystem::TakeGoals()
{
    const auto set = m_days.find(m_state.dailyOpenID.toInt());
    // A set that is absent, or that was emptied because it is damaged, gives way to the goals in
    // the catalogue.
    const bool isThere = set != m_days.end() && !set->dailyTaskDic.isEmpty();
    static constexpr auto own = "daily_goals_new";
    const auto today = isThere ? *set : DailyTask_RemoteDailyData(Json::parse(catalogue().read(own)), own);
    m_goals = today.dailyTaskDic;
    m_chest = today.final_reward;
    m_track = m_weeks.totalWeekDataDict.value(m_state.weekOpenID.toInt());

    auto& chosen = MainlineDynamicRewardManager::Instance();
    // m_goals and m_track are copies, so the chosen rewards replace the configured ones here
    // without changing m_days or m_weeks.
    for (auto& goal : m_goals)
        goal.taskReward = chosen.Choose(daySlot + goal.taskID, goal.taskReward);
    for (auto& [score, reward] : m_track)
        reward = chosen.Choose(weekSlot + QString::number(score), reward);
}

// ---- Goals

void DailyTaskSystem::Count(dailyTaskType type, int count)
{
    m_state.counts[type] += count;
    CheckHasTaskComplete();
}

int DailyTaskSystem::CountOf(const DailyTaskData& goal) const { return m_state.counts.value(goal.taskType); }

// Goes by the counts and not by claims, and takes in goals of all tiers, even those that don't
// show yet.
int DailyTaskSystem::CompletedGoals() const
{
    return int(std::ranges::count_if(m_goals, [this](auto& goal) { return CountOf(goal) >= goal.needCount; }));
}

DailyTaskSystem::DailyTaskState DailyTaskSystem::GetDailyTaskState(const QString& taskId) const
{
    // Asked first, so a claimed goal stays claimed whatever its count is. An unknown ID ends up as
    // InProgress. The tier plays no part here; IsReady adds it.
    if (m_state.claimedGoals.contains(taskId))
        return Claimed;
    const auto goal = std::ranges::find(m_goals, taskId, &DailyTaskData::taskID);
    return goal != m_goals.end() && CountOf(*goal) >= goal->needCount ? CanClaim : InProgress;
}

// The lowest tier that still has an unclaimed goal: with tier 0 claimed and tiers 1 and 2 open, it
// is 1.
int DailyTaskSystem::GetShowDailyIndex() const
{
    int lowest = 100;
    for (const auto& goal : m_goals)
        if (GetDailyTaskState(goal.taskID) != Claimed)
            lowest = std::min(lowest, goal.ishide);
    return lowest;
}

bool DailyTaskSystem::IsHideTask() const
{
    return std::ranges::any_of(m_goals, [shown = GetShowDailyIndex()](auto& goal) { return goal.ishide > shown; });
}

int DailyTaskSystem::GetLeftTaskCount() const
{
    return int(std::ranges::count_if(m_goals, [this, shown = GetShowDailyIndex()](auto& goal) {
        return goal.ishide == shown && GetDailyTaskState(goal.taskID) != Claimed;
    }));
}

bool DailyTaskSystem::TryClaimDailyReward(const QString& taskId, QPointF from)
{
    const auto goal = std::ranges::find(m_goals, taskId, &DailyTaskData::taskID);
    if (!IsDailyTaskOpen() || goal == m_goals.end() || GetDailyTaskState(taskId) != CanClaim)
        return false;
    // Marked and saved before the reward is given, so the same goal can't be claimed again
    // meanwhile. The signal comes last, since the goal's points may have opened a week reward or
    // its claim the next tier.
    const MergeRewardItem reward = Claim(*goal);
    SaveData();
    GameManager::Instance().GiveRewardItem(reward, "dailyTask_Daily", from);
    CheckHasTaskComplete();
    return true;
}

// Doesn't check that the goal was reached or is unclaimed: callers do that first, since a second
// call would add the points again.
MergeRewardItem DailyTaskSystem::Claim(const DailyTaskData& goal)
{
    m_state.claimedGoals << goal.taskID;
    m_state.weekPoint += goal.weekScore;
    guard("the month's pass", [&] { upstairs<PassPoints>().AddExpByCompleteDailyTask(goal.weekScore); });
    Quelto::AnalyticsUtils::TrackEventWithTypes("dailyTask", { { "label", goal.taskID } });
    return goal.taskReward;
}

// ---- The chest

int DailyTaskSystem::GetNextNotClaimStage() const
{
    // The chest's price is the number of goals in tier 0: with 3 of them and 2 in tier 1, it asks
    // for 3 completed goals.
    return int(std::ranges::count(m_goals, 0, &DailyTaskData::ishide));
}

DailyTaskSystem::DailyTaskState DailyTaskSystem::GetStageTaskState() const
{
    if (!m_state.claimedChests.isEmpty()) // one chest a day, even if other goals are set meanwhile
        return Claimed;
    // Without goals, 0 completed of 0 needed would open the chest, hence the test for an empty
    // list.
    return !m_goals.isEmpty() && CompletedGoals() >= GetNextNotClaimStage() ? CanClaim : InProgress;
}

bool DailyTaskSystem::TryClaimStageReward(QPointF from)
{
    if (!IsDailyTaskOpen() || GetStageTaskState() != CanClaim)
        return false;
    m_state.claimedChests << GetNextNotClaimStage();
    SaveData();
    GameManager::Instance().GiveRewardItem(m_chest, "dailyTask_Stage", from);
    CheckHasTaskComplete();
    return true;
}

// ---- The week

DailyTaskSystem::DailyTaskState DailyTaskSystem::GetWeekTaskState(int score) const
{
    if (m_state.claimedWeekRewards.contains(score))
        return Claimed;
    // Points are compared, not spent: with 40 points, the reward at 30 can be claimed and the one
    // at 50 can't, and claiming takes nothing away.
    return m_state.weekPoint >= score ? CanClaim : InProgress;
}

bool DailyTaskSystem::TryClaimWeekReward(int score, QPointF from)
{
    const auto step = std::ranges::find(m_track, score, &DailyTask_RemoteWeekData::Track::value_type::first);
    if (!IsDailyTaskOpen() || step == m_track.end() || GetWeekTaskState(score) != CanClaim)
        return false;
    m_state.claimedWeekRewards << score;
    SaveData();
    GameManager::Instance().GiveRewardItem(step->second, "dailyTask_Week", from);
    CheckHasTaskComplete();
    return true;
}

bool DailyTaskSystem::IsReady(const DailyTaskData& goal) const
{
    return goal.ishide <= GetShowDailyIndex() && GetDailyTaskState(goal.taskID) == CanClaim;
}

// Uses IsReady for the goals, so one that is reached but still hidden behind a lower tier doesn't
// raise the signal.
bool DailyTaskSystem::HasRewardToClaim() const
{
    return !m_state.left.isEmpty() || GetStageTaskState() == CanClaim
        || std::ranges::any_of(m_goals, [this](auto& goal) { return IsReady(goal); })
        || std::ranges::any_of(m_track, [&](auto& step) { return GetWeekTaskState(step.first) == CanClaim; });
}
