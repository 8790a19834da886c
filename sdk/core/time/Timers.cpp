#include "sdk/core/time/Timers.h"
#include "engine/run/Loop.h"
#include "sdk/core/time/TimerSystem.h"

namespace Quelto {

TimerBase::TimerBase(QObject* host, std::function<void()> finishCB)
    : TimerID(TimerSystem::GenerateUniqueID()), m_host(host), m_finishCB(std::move(finishCB))
{
}

void TimerBase::OnFinish()
{
    if (m_finishCB)
        m_finishCB();
}

Timer_CountDown::Timer_CountDown(float interval, QObject* host, std::function<void()> finishCB)
    : TimerBase(host, std::move(finishCB)), Interval(interval), remaim(interval)
{
}

void Timer_CountDown::OnUpdate(float seconds)
{
    remaim -= seconds;
    loop().expect(remaim);
}

Timer_DeadTime::Timer_DeadTime(const QDateTime& deadTime, QObject* host, std::function<void()> finishCB)
    : TimerBase(host, std::move(finishCB)), DeadTime(deadTime), m_deadMs(deadTime.toMSecsSinceEpoch())
{
}

bool Timer_DeadTime::IsFinish() const { return ServerClock::Instance().Now() >= m_deadMs; }

}
