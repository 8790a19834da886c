/*
 * Takes the device's time as the remote one and stores how far it lies from the local side;
 * UtcNow() adds that distance to the current time. UpdateRemoteTime() clears the dirty mark before
 * it signals, so listeners already see a clean state.
 */
#include "sdk/core/time/TimerService.h"
#include "sdk/core/time/TimerSystem.h"

namespace Quelto {

TimerService& TimerService::Instance() { return single<TimerService>(); }

void TimerService::MarkRemoteTimeDirty()
{
    m_isDirty = true;
    UpdateRemoteTime();
}

void TimerService::AssertTimeUnDirty(bool run)
{
    if (run && m_isDirty)
        UpdateRemoteTime();
}

void TimerService::UpdateRemoteTime()
{
    m_localTime = TimerSystem::UtcNow();
    m_remoteSeconds = m_localTime.toMSecsSinceEpoch() / 1000.;
    // What is left is the part below a second: 12.345 against 12 gives about 0.345.
    m_delta = m_remoteSeconds - m_localTime.toSecsSinceEpoch(); // the local side counts whole seconds
    m_isDirty = false;
    OnGetServerTime(false);
}

QDateTime TimerService::UtcNow() const { return TimerSystem::UtcNow().addMSecs(qRound64(m_delta * 1000)); }

}
