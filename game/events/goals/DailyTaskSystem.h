// The day's goals: spend and merge, collect for it, fill the day's chest and the week's track of points.
//
//   const auto& goals = DailyTaskSystem::Instance();
//   for (const DailyTaskData& goal : goals.Goals())
//       show(goal, goals.CountOf(goal), goals.GetDailyTaskState(goal.taskID));
#pragma once
#include "base/Saved.h"
#include "engine/Signal.h"
#include "engine/Single.h"
#include "game/events/goals/DailyTaskData.h"
#include <QPointF>

class DailyTaskSystem {
public:
    static DailyTaskSystem& Instance() { return single<DailyTaskSystem>(); }
    void TryInitSystem(); // once in a run, when the menu stands

    bool IsDailyTaskOpen() const; // from this level on
    int StartLv() const;

    enum DailyTaskState { None, InProgress, CanClaim, Claimed };

    // ---- The day
    const QList<DailyTaskData>& Goals() const;    // all of today's, also those that don't show yet
    int CountOf(const DailyTaskData& goal) const; // may be more than it needs
    DailyTaskState GetDailyTaskState(const QString& taskId) const;
    int GetShowDailyIndex() const; // goals of this tier and below show
    bool IsHideTask() const;       // there are more
    int GetLeftTaskCount() const;  // to claim before they come
    int CompletedGoals() const;
    bool TryClaimDailyReward(const QString& taskId, QPointF from);

    // ---- Its chest, for so many completed goals
    int GetNextNotClaimStage() const;
    MergeRewardItem StageReward() const;
    DailyTaskState GetStageTaskState() const;
    bool TryClaimStageReward(QPointF from);

    QDateTime DayEnd() const; // by the server's clock

    // ---- The week: a reward at each threshold of points
    const QList<QPair<int, MergeRewardItem>>& WeekRewards() const; // empty: this week has no track
    int WeekPoint() const;
    DailyTaskState GetWeekTaskState(int score) const;
    bool TryClaimWeekReward(int score, QPointF from);
    QDateTime GetWeekEndTime() const;

    bool HasRewardToClaim() const;
    Signal<bool> HasRewardCanClaim; // something was counted, claimed, or a new day has begun

    Json GetSaveDataToFirestore() const; // for the cloud copy
    void SetSaveDataFromFirestore(const Json& data);
};
