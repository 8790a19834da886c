// A chain of gifts that a message starts: from then on it runs for some hours, and each of its packs can be taken once,
// in their order. The settings come with the message. If the message names their key among the remote values, later
// changes count, too.
#pragma once
#include "engine/wiring/Single.h"
#include "sdk/cloud/activity/ActivityBase.h"
#include "sdk/core/data/RewardPack.h"

struct CyclePack {
    QString type; // how the pack is taken
    int payID = 0;
    QString pack_id = "cycle_pack";
    int cost = 0;
    Quelto::RewardPackContainer rewards { "cycle_pack" };
};

struct ActivityConfig_CycleGift : Quelto::Activity::ActivityConfigBase {
    explicit ActivityConfig_CycleGift(const QString& config = {});
    int duration = 0; // seconds
    QString title;
    QList<CyclePack> GiftPacks;
};

struct ActivityData_CycleGift : Quelto::Activity::ActivityDataBase {
    int currentIndex = 0; // the next pack
    QString remoteConfigKey, remoteConfig, displayName;

    int DataVersion() const override { return 4; }
    void LoadFromLocal() override;
    void SaveToLocal() override;
    void Clear() override;
};

class Activity_CycleGift : public Quelto::Activity::ActivityBase {
public:
    static Activity_CycleGift& Instance();
    void InitActivity(const QString&) override; // continues the chain that was saved; the text isn't used
    Json GetLocalDataForCloudData() const override;
    void SetCloudDataToLocalData(const Json& block) override;

    const ActivityConfig_CycleGift& ActivityConfig() const { return m_config; }
    const ActivityData_CycleGift& ActivityData() const { return m_data; }

    // Replaces a chain that still runs.
    void SaveNewCycleGiftPack(const QString& remoteConfig, const QString& remoteConfigKey);
    void CleanCycleGiftPack();
    bool HasCycleGift() const;
    bool CanBuy(int index) const;
    bool ClaimReward(int index); // only moves on to the next pack: the caller gives the rewards

private:
    ActivityConfig_CycleGift m_config;
    ActivityData_CycleGift m_data;
};
