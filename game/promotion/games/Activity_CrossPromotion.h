// Other games of ours: their list, and the one that the player is thanked for having a look at. Everything comes from
// afar; without a list the game shows nothing of this.
//
//   if (Activity_CrossPromotion::Instance().HasGames()) …         a place that leads to them may be there
#pragma once
#include "engine/wiring/Single.h"
#include "game/promotion/games/CrossPromotionGames.h"
#include "sdk/cloud/activity/ActivityBase.h"
#include "sdk/core/data/RewardPack.h"

struct ActivityConfig_CrossPromotion : Quelto::Activity::ActivityConfigBase {
    explicit ActivityConfig_CrossPromotion(const QString& config = {});
    int Duration = 0; // seconds that a promotion lasts
    Quelto::RewardPackContainer InstalledRewards { "CrossPromotion" };
    CrossPromotionList Games;
};

struct ActivityData_CrossPromotion : Quelto::Activity::ActivityDataBase {
    QString PackageID; // the game that is promoted, until EndDate
    bool Claimed = false;

    int DataVersion() const override { return 1; }
    void LoadFromLocal() override;
    void SaveToLocal() override;
    void Clear() override;
};

class Activity_CrossPromotion : public Quelto::Activity::ActivityBase, public CrossPromotionGames {
public:
    static Activity_CrossPromotion& Instance();
    void InitActivity(const QString& config) override;
    Json GetLocalDataForCloudData() const override;
    void SetCloudDataToLocalData(const Json& block) override;

    const ActivityConfig_CrossPromotion& ActivityConfig() const { return m_config; }
    const ActivityData_CrossPromotion& ActivityData() const { return m_data; }

    QString IconOf(const QString& package); // empty until the icon has come

    // The promotion.
    bool HasPromotion() const; // a promotion runs, and its game is still on the list
    bool IsPromotionAppID(const QString& package) const { return Find(package); }
    void SaveNewPromotion(const QString& package); // begins now, in place of the last promotion
    bool CheckInstalled() const;
    // Gives the rewards; false: the game isn't installed, the promotion is over, or they were claimed before.
    bool TryClaimRewards();
    using CrossPromotionGames::OpenCrossPromoteUrl;
    void OpenCrossPromoteUrl() const { OpenCrossPromoteUrl(m_data.PackageID); }
    QString GetPackageName() const { return NameOf(m_data.PackageID); }

private:
    const CrossPromotionList* List() const override { return IsOpen() ? &m_config.Games : nullptr; }

    ActivityConfig_CrossPromotion m_config;
    ActivityData_CrossPromotion m_data;
    QHash<QString, QString> m_icons;
    QObject m_waits; // requests for icons end with this object
};
