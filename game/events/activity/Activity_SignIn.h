// A sign-in calendar that is set from afar. No feature uses it: the tailor's seven days are SignInSystem.
// Either each day of a cycle has its own place, and only a few may be missed, or any days fill the cycle. Signed days
// are also counted over several cycles, for rewards of their own. The caller gives the rewards.
#pragma once
#include "engine/wiring/Single.h"
#include "sdk/cloud/activity/ActivityBase.h"
#include "sdk/core/data/RewardPack.h"
#include <QMap>

enum class DailySignInType { None, Consecutive, Cumulative };

struct ActivityConfig_SignIn : Quelto::Activity::ActivityConfigBase {
    explicit ActivityConfig_SignIn(const QString& config = {});
    DailySignInType SignInType = DailySignInType::None;
    int MaxMissDay = 0, DailyCycle = 0, CumulativeCycle = 0;
    QMap<int, Quelto::RewardPackContainer> DailyRewardsDic, CumulativeRewardsDic; // by the day, from 1
};

struct ActivityData_SignIn : Quelto::Activity::ActivityDataBase {
    QDateTime resetDate, lastSignInDate; // first day of this cycle; last sign-in
    QList<QDateTime> signInDates;        // one for each day of the cycle; no date: not signed
    int cumulativeDays = 0;
    QList<int> collectCumulativeReward;

    int SignedDays() const;
    int DataVersion() const override { return 1; }
    void LoadFromLocal() override;
    void SaveToLocal() override;
    void Clear() override;
};

class Activity_SignIn : public Quelto::Activity::ActivityBase {
public:
    static Activity_SignIn& Instance();
    void InitActivity(const QString& config) override;
    Json GetLocalDataForCloudData() const override;
    void SetCloudDataToLocalData(const Json& block) override;

    const ActivityConfig_SignIn& GetCurrentInfo() const { return m_config; }
    const ActivityData_SignIn& ActivityData() const { return m_data; }
    int CurrentDay() const; // day of the cycle, from 1
    bool IsToday(int day) const { return day == CurrentDay(); }

    // All of these are false while the activity isn't open.
    bool HasSignedInToday() const;
    bool TrySignInNow();
    bool HasSignedInAtDay(int day) const;
    bool TrySignInAtMissDay(int day); // makes up for a missed day, where days must be consecutive

    bool HasCollcetedCumulativeRewardAtDay(int day) const;
    bool CanCollcetCumulativeRewardAtDay(int day) const;
    bool TryCollectCumulativeReward(int day);

private:
    void ProgressData();

    ActivityConfig_SignIn m_config;
    ActivityData_SignIn m_data;
};
