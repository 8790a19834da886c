// The timed activities that there are (ActivityKinds, docs/stairs.md): opens each when the server's time is known, again
// when its round has ended, and carries what they have saved to the cloud and back.
#pragma once
#include "engine/Service.h"
#include "sdk/cloud/activity/ActivityBase.h"

namespace Quelto::Activity {
enum class ActivityType { None, SignIn, CrossPromotion, TaskPass, Jigsaw, CycleGift, CycleGift2 };

struct ActivityConfigKey {
    ActivityType activityType;
    QString remoteConfigKey, cloudDataCollection, cloudDataKey; // no collection: it stays on the phone
    ActivityBase* activity;
};

class ActivitySystem : public Service {
    Q_OBJECT
public:
    using CallBack = std::function<void()>;
    static constexpr const char* CloudDataCollection_Default = "activities";

    static ActivitySystem& Instance() { return service<ActivitySystem>(); }
    void InitSystemAsync(const QList<ActivityConfigKey>& configs, CallBack success = {}, CallBack failure = {});
    void RefreshActivity(bool isInit);
    ActivityModuleState InitState() const { return m_state; }

    // Saves what the cloud has, to be applied at the next start: `success` is called in the same go. Waits for the
    // activities to be ready first; who waits 30 s in vain hears of a failure.
    void DownloadCloudDataToLocalAsync(CallBack success, CallBack failure);
    void UploadLocalDataToCloudAsync(CallBack success = {}, CallBack failure = {});

private:
    ActivityModuleState m_state = ActivityModuleState::None;
};
}
