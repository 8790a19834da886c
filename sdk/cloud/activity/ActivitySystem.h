// The timed activities that there are: opens each when the server's time is known, again when its round has ended, and
// carries what they have saved to the cloud and back. Their list comes from app/start/ActivitySystemOpenConfig.h.
#pragma once
#include "engine/run/Service.h"
#include "sdk/cloud/activity/ActivityBase.h"
#include <QMap>

namespace Quelto::Activity {
// Activities open in this order.
enum class ActivityType { None, SignIn, CrossPromotion, TaskPass, Jigsaw, CycleGift, CycleGift2 };

struct ActivityConfigKey {
    ActivityType activityType;
    // Without a collection, what the activity saves stays on the phone.
    QString remoteConfigKey, cloudDataCollection, cloudDataKey;
    ActivityBase* activity;
};

class ActivitySystem : public Service {
    Q_OBJECT
public:
    using CallBack = std::function<void()>;
    static constexpr const char* CloudDataCollection_Default = "activities";
    static constexpr const char* DownloadedKeys = "ACTIVITY_FIRESTORE_"; // how the keys begin that hold a download

    static ActivitySystem& Instance();
    void InitSystemAsync(const QList<ActivityConfigKey>& configs, CallBack success = {}, CallBack failure = {});
    void RefreshActivity(bool isInit); // false: only activities whose round has ended
    ActivityModuleState InitState() const { return m_state; }

    // Saves what the cloud has, to be applied at the next start: `success` is called in the same go. Waits for the
    // activities to be ready first, and gives up after 10 s; so it does with a cloud that is silent for 30 s.
    void DownloadCloudDataToLocalAsync(CallBack success, CallBack failure);
    void ForgetDownload(); // drops the download: the activities stay as they are
    void UploadLocalDataToCloudAsync(CallBack success = {}, CallBack failure = {});

private:
    struct Exchange;
    QSet<QString> Collections() const;
    void ApplyDownload();

    ActivityModuleState m_state = ActivityModuleState::None;
    QMap<ActivityType, ActivityConfigKey> m_kinds;
};
}
