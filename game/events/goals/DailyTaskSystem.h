// The day's goals: spend and merge, collect for it, fill the day's chest and the week's track of points.
//
//   const auto& goals = DailyTaskSystem::Instance();
//   for (const DailyTaskData& goal : goals.Goals())
//       show(goal, goals.CountOf(goal), goals.GetDailyTaskState(goal.taskID));
//
// A new day begins at midnight, UTC, even while the game runs. What was reached and not collected is kept, and given
// when the player looks at the goals again.
#pragma once
#include "base/Saved.h"
#include "engine/wiring/Signal.h"
#include "engine/wiring/Single.h"
#include "game/events/goals/DailyTask_RemoteDailyData.h"
#include "game/events/goals/DailyTask_RemoteWeekData.h"
#include "game/items/MergeRewardItem.h"
#include <QPointF>

class DailyTaskSystem {
public:
    static DailyTaskSystem& Instance();
    void TryInitSystem(); // called once, when the menu stands

    bool IsDailyTaskOpen() const; // the player has reached StartLv
    int StartLv() const { return m_weeks.startLv; }

    enum DailyTaskState { None, InProgress, CanClaim, Claimed };

    // ---- The day
    const QList<DailyTaskData>& Goals() const { return m_goals; } // all of today's, even those that don't show yet
    int CountOf(const DailyTaskData& goal) const;                 // may be more than it needs
    DailyTaskState GetDailyTaskState(const QString& taskId) const;
    int GetShowDailyIndex() const; // goals of this tier and below show; 100: all were claimed
    bool IsHideTask() const;       // more goals will come
    int GetLeftTaskCount() const;  // goals to claim before the next ones come
    int CompletedGoals() const;
    bool TryClaimDailyReward(const QString& taskId, QPointF from);

    // ---- The day's chest, for so many completed goals
    int GetNextNotClaimStage() const;
    const MergeRewardItem& StageReward() const { return m_chest; }
    DailyTaskState GetStageTaskState() const;
    bool TryClaimStageReward(QPointF from);

    QDateTime DayEnd() const; // by the server's clock

    // ---- The week: a reward at each threshold of points
    const DailyTask_RemoteWeekData::Track& WeekRewards() const { return m_track; } // empty: there are none this week
    int WeekPoint() const { return m_state.weekPoint; }
    DailyTaskState GetWeekTaskState(int score) const;
    bool TryClaimWeekReward(int score, QPointF from);
    QDateTime GetWeekEndTime() const;

    const Rewards& Left() const { return m_state.left; } // what past days still owe
    void ClaimLeft();

    bool HasRewardToClaim() const;
    Signal<bool> HasRewardCanClaim; // something was counted, claimed, or a new day has begun

    Json GetSaveDataToFirestore() const; // for the cloud copy
    void SetSaveDataFromFirestore(const Json& data);

private:
    struct State {
        QDateTime dayStart, weekStart; // midnights
        QMap<dailyTaskType, int> counts;
        int weekPoint = 0;
        QStringList claimedGoals;
        QList<int> claimedChests, claimedWeekRewards;
        QString dailyOpenID, weekOpenID; // numbers of the day's goals and the week's track, among those set from afar
        Rewards left;                    // reached on past days, and not collected

        void Members(auto& member);
    };

    void InitSystem();
    void CheckIsSameDay();
    QDateTime WeekStart(const QDateTime& now) const;
    MergeRewardItem Claim(const DailyTaskData& goal); // only marks the goal: the caller gives the reward, and saves
    bool IsReady(const DailyTaskData& goal) const;
    void KeepWhatIsLeft(bool isWeekOver);
    void BeginDay(const QDateTime& now);
    void BeginWeek(const QDateTime& now);
    void TakeGoals();
    void Count(dailyTaskType type, int count);
    void CheckHasTaskComplete() { HasRewardCanClaim(HasRewardToClaim()); }
    void SaveData() const;

    bool m_isInit = false;
    DailyTask_RemoteWeekData m_weeks;
    DailyTask_RemoteDailyData::Sets m_days;
    State m_state;

    QList<DailyTaskData> m_goals;
    MergeRewardItem m_chest;
    DailyTask_RemoteWeekData::Track m_track;
    std::unique_ptr<QObject> m_today;
};

inline DailyTaskSystem& goals() { return DailyTaskSystem::Instance(); }
