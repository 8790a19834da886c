/*
 * Keeps a time that is fixed to a base at an accepted answer and then grows with the program's
 * running time. RequestTime() makes the answer and ParseServerUtc() judges it: accept() sets the
 * base and tells the waiting callers of success, while refuse() starts a delayed retry and, after
 * enough of them, tells the callers of failure. All this can happen within a single call of
 * TryExcuteWithServerUtc(), so callbacks may run before it returns.
 */
#include "sdk/core/time/ServerClock.h"
#include "engine/data/Json.h"
#include "engine/run/Clock.h"
#include "engine/run/Loop.h"
#include "engine/run/Pace.h"
#include "sdk/core/reports/LogUtils.h"
#include "sdk/core/run/Error.h"

namespace Quelto {

// The wait before each retry, by m_retryCount. The last one repeats, so the requests go on every
// half hour.
static constexpr double retryTimes[] { 1, 1, 2, 3, 5, 10, 15, 30, 60, 300, 1800 }; // seconds
static constexpr size_t patientRetries = 3;                                        // after these, waiting callers fail

ServerClock& ServerClock::Instance() { return single<ServerClock>(); }

qint64 ServerClock::Now() const
{
    if (clocks().server.isSet()) // a developer has set another time, and all that waits should notice
        return clocks().server.now();
    // With a base of 1,000,000 ms taken 5 seconds after the start, the time at 7.5 seconds is
    // 1,002,500.
    return m_hasBase ? m_base + qRound64((pace().sinceStart() - m_baseSeconds) * 1000) : clocks().device.now();
}

void ServerClock::TryExcuteWithServerUtc(Action successedCB, Action failedCB)
{
    if (m_hasBase) {
        if (successedCB)
            successedCB();
        return;
    }
    // Must come before the request, which may answer at once and tells only those who are already
    // in the list.
    if (successedCB || failedCB)
        m_callers.push_back({ std::move(successedCB), std::move(failedCB) });
    RequestTime();
}

void ServerClock::RequestTime()
{
    const Json answer = Json::Object { { "result", "ok" }, { "value", clocks().device.now() } };
    ParseServerUtc(QByteArray::fromStdString(answer.write()));
}

static qint64 timeIn(const Json& answer) // 0: none
{
    const Json& value = answer["value"];
    // The value may come as a number or as text. A text that is no number gives 0 and is refused
    // like a missing time.
    return answer["result"].toText() != "ok" ? 0 : value.isText() ? value.toQString().toLongLong() : value.toInt();
}

void ServerClock::ParseServerUtc(const QByteArray& json)
{
    Json::Fault fault;
    const qint64 ms = timeIn(Json::parse(json, &fault));
    if (ms > 0)
        return accept(ms);
    refuse();
    // An empty answer, or a well-formed one without a usable time, is refused without a log entry.
    if (!json.isEmpty() && !fault.what.empty())
        LogUtils::LogErrorToSDK("[TimerSystem.ParseServerUtc]  error!", Error(QString::fromStdString(fault.what)));
}

void ServerClock::accept(qint64 ms)
{
    // The base is complete before the callers are told, because they may ask for Now() at once. A
    // later answer replaces it.
    m_hasBase = true;
    m_baseSeconds = pace().sinceStart();
    m_base = ms;
    tellCallers(&Caller::success, "[TimerSystem.ParseServerUtc] successCB error!");
}

void ServerClock::refuse()
{
    // With retries alone, the count is above 3 at the fifth refusal, after waits of 1, 1, 2 and 3
    // seconds. Callers who come later fail at the next refusal.
    if (m_retryCount > patientRetries)
        tellCallers(&Caller::fail, "[TimerSystem.ParseServerUtc] FailCB error!");
    // One waiting retry is enough: refusals that come in the meantime don't start a second.
    if (!m_inRetry)
        retry();
}

void ServerClock::tellCallers(Action Caller::*which, const char* fault)
{
    // Whoever asks during the walk lands in a new list, so the walk isn't disturbed and nobody is
    // told twice.
    const auto callers = std::exchange(m_callers, {}); // a caller may ask again at once
    for (auto caller = callers.rbegin(); caller != callers.rend(); ++caller)
        try {
            // An absent callback is passed over, and one that throws is logged without keeping the
            // others from their turn.
            if (const Action& action = (*caller).*which)
                action();
        } catch (const std::exception& error) {
            LogUtils::LogErrorToSDK(fault, error);
        }
}

void ServerClock::retry()
{
    m_inRetry = true;
    loop().startSteps(&m_host, [this]() -> Steps {
        co_await WaitSeconds { retryTimes[m_retryCount], true };
        // Has to be cleared before RequestTime(), or a refusal there would see a retry still
        // waiting and the chain would end.
        m_inRetry = false;
        // Another request may have brought the time during the wait.
        if (m_hasBase)
            co_return;
        m_retryCount = std::min(m_retryCount + 1, std::size(retryTimes) - 1);
        RequestTime();
    });
}

}
