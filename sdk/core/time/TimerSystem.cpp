/*
 * Runs countdowns and deadlines, and signals full seconds for the fixed, the normal and the late
 * update. New timers wait in m_added and removed ones are only marked, so that m_timers keeps its
 * shape while updateTimers() walks it and callbacks run. onLate() does the real dropping and
 * adding around that walk, and once a second it compares the server's date with the remembered
 * day.
 */
#include "sdk/core/time/TimerSystem.h"
#include "engine/run/Clock.h"
#include "engine/run/Loop.h"

namespace Quelto {

TimerSystem& TimerSystem::Instance() { return service<TimerSystem>(); }

void TimerSystem::InitSystem()
{
    if (std::exchange(m_isInit, true))
        return;
    // Set at once so that the day is known even while the server's time is still awaited, and set
    // again when it has come.
    m_day = ServerUtcNow().date();
    TryExcuteWithServerUtc([this] { m_day = ServerUtcNow().date(); });
}

std::shared_ptr<Timer_CountDown> TimerSystem::AddTimer(float interval, QObject* host, std::function<void()> finishCB)
{
    auto timer = std::make_shared<Timer_CountDown>(interval, host, std::move(finishCB));
    // Finish callbacks may add timers during the walk, so a new one goes to a list of its own and
    // isn't counted down in the frame that takes it over.
    m_added.push_back(timer);
    return timer;
}

std::shared_ptr<Timer_DeadTime> TimerSystem::AddTimer(
    const QDateTime& deadTime, QObject* host, std::function<void()> finishCB)
{
    auto timer = std::make_shared<Timer_DeadTime>(deadTime, host, std::move(finishCB));
    m_added.push_back(timer);
    return timer;
}

bool TimerSystem::RemoveTimer(const QString& timerID)
{
    const auto timer
        = std::find_if(m_timers.begin(), m_timers.end(), [&](auto& one) { return one->TimerID == timerID; });
    if (timer == m_timers.end())
        return false;
    (*timer)->m_leaves = true;
    // The timer stays in the list, marked, until onLate() drops it, since a callback may call this
    // during the walk.
    return true;
}

bool TimerSystem::RemoveTimer(const std::shared_ptr<TimerBase>& timer)
{
    // A null timer or one that has finished gives false.
    return timer && !timer->IsFinish() && RemoveTimer(timer->TimerID);
}

void TimerSystem::RemoveAllTimer()
{
    for (const auto& timer : m_timers)
        timer->m_leaves = true;
}

QString TimerSystem::GenerateUniqueID()
{
    // A type of its own gives single() one counter that belongs to these IDs alone.
    struct Count {
        quint32 last = 0;
    };
    auto& count = single<Count>().last;
    // 0 is passed over when the counter overflows: after 4,294,967,295 comes 1.
    if (++count == 0)
        count = 1;
    constexpr qint64 yearOneToUnix = 62'135'596'800'000; // milliseconds
    // The device's time in steps of 100 nanoseconds since the year 1, with the counter's digits
    // put behind it. The counter tells apart IDs made within the same millisecond.
    return QString::number((clocks().device.now() + yearOneToUnix) * 10'000) + QString::number(count);
}

static QDateTime utc(qint64 ms) { return QDateTime::fromMSecsSinceEpoch(ms, Qt::UTC); }
QDateTime TimerSystem::UtcNow() { return utc(clocks().device.now()); }
QDateTime TimerSystem::ServerUtcNow() { return utc(ServerClock::Instance().Now()); }

void TimerSystem::TryExcuteWithServerUtc(std::function<void()> successedCB, std::function<void()> failedCB)
{
    ServerClock::Instance().TryExcuteWithServerUtc(std::move(successedCB), std::move(failedCB));
}

bool TimerSystem::Second::Passes(double seconds)
{
    m_sum += seconds;
    const bool isFull = m_sum >= 1 - 1e-9; // sixty frames are a second
    // The rest is carried over: 0.7 and then 0.5 seconds make 1.2, which is full and leaves 0.2.
    // One call gives one second at most, so after a frame of 3 seconds the other two come with the
    // next calls.
    if (isFull)
        m_sum -= 1;
    return isFull;
}

void TimerSystem::onFixed()
{
    // The three updates keep sums of their own, so their seconds needn't fall into the same frame.
    if (m_fixed.Passes(Loop::fixedStep))
        OnFixedUpdatePerSecond();
}

void TimerSystem::onTick(double seconds)
{
    if (m_update.Passes(seconds))
        OnUpdatePerSecond();
    loop().expect(m_update.Left()); // else a countdown would skip seconds while the game has few frames
}

void TimerSystem::onLate(double seconds)
{
    // Timers removed since the last frame go before they are counted down again; the second call
    // drops those that ended or were removed during the walk.
    dropRemoved();
    updateTimers(seconds);
    dropRemoved();
    m_timers.insert(m_timers.end(), m_added.begin(), m_added.end());
    m_added.clear();
    if (m_late.Passes(seconds)) {
        OnLateUpdatePerSecond();
        lookForNextDay();
    }
}

// A timer that is removed by another timer's end still has its turn in this frame.
void TimerSystem::updateTimers(float seconds)
{
    for (const auto& timer : m_timers)
        try {
            // With its host gone, a timer leaves without its finish callback.
            if (timer->m_host.isBroken()) {
                timer->m_leaves = true;
                continue;
            }
            timer->OnUpdate(seconds);
            if (!timer->IsFinish())
                continue;
            timer->m_leaves = true;
            timer->OnFinish();
        } catch (...) {
            // A timer that throws is dropped, and the ones after it still have their turn.
            timer->m_leaves = true;
        }
}

void TimerSystem::dropRemoved()
{
    std::erase_if(m_timers, [](const auto& timer) { return timer->m_leaves; });
}

void TimerSystem::lookForNextDay()
{
    // Any other date counts, an earlier one too, and a jump over several days gives one signal.
    if (ServerUtcNow().date() == m_day)
        return;
    // While the listeners run, m_day still holds the old day.
    RefreshOnNextDay();
    m_day = ServerUtcNow().date();
}

}
