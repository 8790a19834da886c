// An older holder of the server's time. No feature uses it: the game asks TimerSystem.
// Its server is the device as well.
#pragma once
#include "engine/wiring/Signal.h"
#include "engine/wiring/Single.h"
#include <QDateTime>

namespace Quelto {

class TimerService {
public:
    static TimerService& Instance();
    Signal<bool> OnGetServerTime; // whether the remote time is still dirty

    bool IsRemoteTimeDirty() const { return m_isDirty; }
    void MarkRemoteTimeDirty();
    void MarkRemoteTimeClear() { m_isDirty = false; }
    void AssertTimeUnDirty(bool run);
    void UpdateRemoteTime();

    QDateTime UtcNow() const;
    double RemoteLastUpdatedTime() const { return m_remoteSeconds; } // since 1970
    QDateTime RemoteLastUpdatedLocalTime() const { return m_localTime; }
    double RemoteLocalTimeDelta() const { return m_delta; } // seconds

private:
    bool m_isDirty = false;
    double m_remoteSeconds = 0, m_delta = 0;
    QDateTime m_localTime;
};

}
