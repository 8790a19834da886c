// A pass with tasks that is set from afar. No feature uses it: the month's pass is BattlePassSystem.
// Tasks have up to three stars each, whose points open the steps of the pass: some for everybody, some for players
// who have bought it. The caller counts what is done, and gives what was claimed.
#pragma once
#include "engine/wiring/Single.h"
#include "sdk/cloud/activity/ActivityBase.h"
#include "sdk/core/data/RewardPack.h"
#include <QMap>

struct TaskConfig {
    struct StarInfo {
        int targetCount = 0, point = 0;
    };
    QString TaskID, Type, Target, Icon, Description; // no Target: any target counts
    QList<StarInfo> Stars;                           // three, or none
    int MaxStar = 0;                                 // the highest star that is set
};

struct PassConfig {
    int Position = 0;
    bool IsPayReward = false;
    int Need_points = 0, Tier_points = 0; // points from the start, and from the step before
    Quelto::RewardPackContainer Rewards;
};

struct ActivityConfig_TaskPass : Quelto::Activity::ActivityConfigBase {
    explicit ActivityConfig_TaskPass(const QString& config = {});
    const TaskConfig* FindTask(const QString& id) const; // null: there is none
    const PassConfig* FindPass(int position) const;

    int PayID = 0;
    QList<TaskConfig> Tasks;
    QList<PassConfig> Passes;
};

struct ActivityData_TaskPass : Quelto::Activity::ActivityDataBase {
    struct TaskData {
        QString id;
        int progress = 0, finishStar = 0;
        void Members(auto& member)
        {
            member("id", id);
            member("progress", progress);
            member("star", finishStar);
        }
    };
    int totalPayCount = 0; // passes bought since the last free one
    bool isPay = false;
    int points = 0;
    QMap<QString, TaskData> taskDatas; // by id; a task without progress is missing
    QList<int> collectedPass;

    int DataVersion() const override { return 1; }
    void LoadFromLocal() override;
    void SaveToLocal() override;
    void Clear() override; // the count of bought passes stays
    static void SavePayPass();
};

struct TaskInfo { // a task, and what its next star needs
    QString TaskID;
    int progress = 0, finishStar = 0, targetStar = 1, targtCount = 0, targetRewardPoint = 0;
    bool CanClaim = false, IsFinish = false;
};

class Activity_TaskPass : public Quelto::Activity::ActivityBase {
public:
    static Activity_TaskPass& Instance();
    void InitActivity(const QString& config) override;
    Json GetLocalDataForCloudData() const override;
    void SetCloudDataToLocalData(const Json& block) override;

    const ActivityConfig_TaskPass& ActivityConfig() const { return m_config; }
    const ActivityData_TaskPass& ActivityData() const { return m_data; }
    QList<TaskInfo> CurrentTasks() const;
    bool HasTaskCanClaim() const;
    bool HasPassCanClaim() const;

    // False: the activity isn't open, or has nothing of this name to count or to claim.
    bool AddTaskFinishCount(const QString& type, const QString& target, int count);
    bool AddTaskFinishCount(const QString& taskID, int count);
    bool ClaimTaskReward(const QString& taskID); // claims the task's next star
    bool TryClaimPassReward(int position);

    void OnBuyPassComplete();      // after the pass has ended, the purchase counts towards the next free one
    bool CanClaimFreePass() const; // after four bought passes, the next one is free
    bool TryClaimFreePass();

private:
    TaskInfo InfoOf(const TaskConfig& task) const;
    bool CanClaimPass(const PassConfig& pass) const;

    ActivityConfig_TaskPass m_config;
    ActivityData_TaskPass m_data;
};
