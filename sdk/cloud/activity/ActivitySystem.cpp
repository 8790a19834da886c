#include "sdk/cloud/activity/ActivitySystem.h"

namespace Quelto::Activity {
ActivityModuleState ActivityBase::InitState() const { return m_state; }
void ActivityBase::SetInitState(ActivityModuleState state) { m_state = state; }
void ActivitySystem::InitSystemAsync(const QList<ActivityConfigKey>&, CallBack, CallBack) {}
void ActivitySystem::RefreshActivity(bool) {}
void ActivitySystem::DownloadCloudDataToLocalAsync(CallBack, CallBack) {}
void ActivitySystem::UploadLocalDataToCloudAsync(CallBack, CallBack) {}
}
