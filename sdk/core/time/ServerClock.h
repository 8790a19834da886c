// The corrected clock: the device's time at the first answer, carried on by the real time that passed since. A player
// who turns the phone's clock while the game runs gains nothing by it. A server's clock set by hand counts first.
//
// The answer has the shape of a server's, with waiting callers and retries, but the device gives it at once.
#pragma once
#include "engine/wiring/Single.h"
#include <QObject>
#include <functional>

namespace Quelto {

class ServerClock {
public:
    static ServerClock& Instance();
    using Action = std::function<void()>;

    qint64 Now() const; // milliseconds since 1970, UTC; the device's own until there was an answer
    bool IsGetServerUtcSuccess() const { return m_hasBase; }
    void TryExcuteWithServerUtc(Action successedCB, Action failedCB); // both may be absent

    void RequestTime();
    void ParseServerUtc(const QByteArray& json); // {"result": "ok", "value": milliseconds}

private:
    struct Caller {
        Action success, fail;
    };
    void accept(qint64 ms);
    void refuse();
    void tellCallers(Action Caller::*which, const char* fault); // the last caller first
    void retry();

    bool m_hasBase = false, m_inRetry = false;
    qint64 m_base = 0;
    double m_baseSeconds = 0;
    std::vector<Caller> m_callers;
    size_t m_retryCount = 0;
    QObject m_host;
};

}
