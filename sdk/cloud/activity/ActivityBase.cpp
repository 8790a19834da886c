#include "sdk/cloud/activity/ActivityBase.h"
#include "sdk/cloud/activity/ActivitySystem.h"

namespace Quelto::Activity {
ActivityModuleState ActivityBase::InitState() const
{
    const auto all = ActivitySystem::Instance().InitState();
    return all == ActivityModuleState::Success ? m_state : all;
}

void ActivityBase::SetInitState(ActivityModuleState state)
{
    m_state = state;
    OnActivityStateChanged();
}
}
