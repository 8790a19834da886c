// Other games of ours: their list, and the one that the player is thanked for having a look at. Everything comes from
// afar; without a list nothing of it is to be seen anywhere.
//
//   if (Activity_CrossPromotion::Instance().HasGames()) …         a place that leads to them may be there
#pragma once
#include "engine/Single.h"
#include "sdk/cloud/activity/ActivityBase.h"
#include "sdk/core/data/JsonUtil.h"
#include "sdk/core/data/RewardPack.h"

struct CrossPromotionInfo { // one game
    QString Android_ID, IOS_ID;
    QString name, promotion_url;
    QString bg, icon, banner; // picture files

    bool Is(const QString& package) const { return !package.isEmpty() && (package == Android_ID || package == IOS_ID); }
    void Members(auto& member)
    {
        member("android", Android_ID);
        member("ios", IOS_ID);
        member("name", name);
        member("promotion_url", promotion_url);
        member("bg", bg);
        member("icon", icon);
        member("banner", banner);
    }
};

struct ActivityConfig_CrossPromotion : Quelto::Activity::ActivityConfigBase {
    explicit ActivityConfig_CrossPromotion(const QString& config = {});
    int Duration = 0; // of a promotion, in seconds
    Quelto::RewardPackContainer InstalledRewards { "CrossPromotion" };
    QString Texture_url;
    QList<CrossPromotionInfo> CrossPromotionInfos;
};

struct ActivityData_CrossPromotion : Quelto::Activity::ActivityDataBase {
    QString PackageID; // the game that is promoted, until EndDate
    bool Claimed = false;

    int DataVersion() const override { return 1; }
    void LoadFromLocal() override;
    void SaveToLocal() override;
    void Clear() override;
};

class Activity_CrossPromotion : public Quelto::Activity::ActivityBase {
public:
    static Activity_CrossPromotion& Instance() { return single<Activity_CrossPromotion>(); }
    void InitActivity(const QString& config) override;
    Json GetLocalDataForCloudData() const override;
    void SetCloudDataToLocalData(const Json& block) override;

    const ActivityConfig_CrossPromotion& ActivityConfig() const { return m_config; }
    const ActivityData_CrossPromotion& ActivityData() const { return m_data; }

    bool HasGames() const { return IsOpen(); }
    QString NameOf(const QString& package) const; // as players know it; empty: there is none
    void GetMoreGameApp(const QString& package, const QString& trackLabel = "unknow"); // its page in the store

    // The promotion.
    bool HasPromotion() const; // of a game that is still on the list
    bool IsPromotionAppID(const QString& package) const { return Find(package); }
    void SaveNewPromotion(const QString& package); // from now on, in place of the one before
    bool CheckInstalled() const;
    bool TryClaimRewards(); // and they are the player's; false: the game isn't there, it's too late, or he had them
    void OpenCrossPromoteUrl();
    QString GetPackageName() const { return NameOf(m_data.PackageID); }

    // The address of a picture: this game's own of that name, or else the server's, once it has come. Without either, or
    // without the host, it isn't called.
    enum class Art { Background, Icon, Banner };
    void LoadPicture(
        const QString& package, Art art, QObject* host, std::function<void(const QString& picture)> callback) const;
    QString IconOf(const QString& package);                            // the same for its icon; empty until it has come
    QString GetCrossPromoteUrl(const QString& package, Art art) const; // on the server; empty: none

private:
    const CrossPromotionInfo* Find(const QString& package) const; // null while there is no list
    void RefreshTimer();

    ActivityConfig_CrossPromotion m_config;
    ActivityData_CrossPromotion m_data;
    std::unique_ptr<QObject> m_window; // the promotion's timer ends with it
    QHash<QString, QString> m_icons;
    QObject m_waits; // for icons
};
