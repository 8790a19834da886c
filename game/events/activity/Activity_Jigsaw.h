// A picture in pieces that is set from afar. No feature uses it: Benjamin's easel is JigsawActiveManager.
// Pieces that the player has earned go to free places of the picture by chance. The caller says when a reward is
// due, and gives it.
#pragma once
#include "engine/wiring/Single.h"
#include "sdk/cloud/activity/ActivityBase.h"
#include "sdk/core/data/RewardPack.h"
#include <QMap>

struct ActivityConfig_Jigsaw : Quelto::Activity::ActivityConfigBase {
    explicit ActivityConfig_Jigsaw(const QString& config = {});
    int TotalJigsaw = 0; // places of the picture, numbered from 1
    QMap<int, Quelto::RewardPackContainer> Rewards;
};

struct ActivityData_Jigsaw : Quelto::Activity::ActivityDataBase {
    int JigsawCount = 0;  // pieces earned
    QList<int> UnlockPos; // places where a piece lies
    QList<int> ClaimedReward;

    int DataVersion() const override { return 2; }
    void LoadFromLocal() override;
    void SaveToLocal() override;
    void Clear() override;
};

class Activity_Jigsaw : public Quelto::Activity::ActivityBase {
public:
    static Activity_Jigsaw& Instance();
    void InitActivity(const QString& config) override;
    Json GetLocalDataForCloudData() const override;
    void SetCloudDataToLocalData(const Json& block) override;

    const ActivityConfig_Jigsaw& ActivityConfig() const { return m_config; }
    const ActivityData_Jigsaw& ActivityData() const { return m_data; }

    // All of these are false while the activity isn't open.
    bool TryAddJigsawCount(int count);
    bool TryUnlockJigsaw(int& position); // false, and 0: no piece is left, or no place
    bool TryClaimReward(int key);        // false: there is no such reward, or it was claimed before

private:
    ActivityConfig_Jigsaw m_config;
    ActivityData_Jigsaw m_data;
};
