#include "base/TimeManager.h"
#include "base/EventManager.h"
#include "engine/run/Loop.h"

TimeManager& TimeManager::Instance() { return service<TimeManager>(); }

void TimeManager::TryExcuteWithServerUtc(
    std::function<void()> successedCB, std::function<void()> failedCB, int waitMilliseconds)
{
    if (waitMilliseconds <= 0)
        return Quelto::TimerSystem::TryExcuteWithServerUtc(std::move(successedCB), std::move(failedCB));
    loop().after(waitMilliseconds / 1000., &Instance(),
        [=] { Quelto::TimerSystem::TryExcuteWithServerUtc(successedCB, failedCB); });
}

QDateTime TimeManager::TomorrowUtc() { return QDateTime(UtcNow().date().addDays(1), QTime(0, 0), Qt::UTC); }

std::chrono::milliseconds TimeManager::GetTomorrowRefreshTimeSpan() { return TomorrowUtc() - UtcNow(); }

bool TimeManager::IsCrossDay(const QDateTime& last, const QDateTime& now, bool couldBackCross, int hour)
{
    const auto dayOf
        = [hour](const QDateTime& date) { return date.date().toJulianDay() + (date.time().hour() >= hour); };
    return couldBackCross ? dayOf(last) != dayOf(now) : dayOf(last) < dayOf(now);
}

bool TimeManager::IsCrossDayLocal(const QDateTime& last, bool couldBackCross)
{
    return IsCrossDay(last.toLocalTime(), UtcNow().toLocalTime(), couldBackCross);
}

void TimeManager::onTick(double seconds)
{
    constexpr double checkInterval = 5;
    m_sinceTest += seconds;
    if (m_sinceTest <= checkInterval)
        return;
    m_sinceTest = 0;
    if (IsCrossDayLocal(std::exchange(m_lastTest, UtcNow())))
        Kovrel::EventManager::ExecuteEvent(LocalCrossDayEvent);
}
