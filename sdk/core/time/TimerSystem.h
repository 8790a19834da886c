// Time for everything that lasts: a tick every second, timers, the corrected clock and the turn of the day (UTC).
//
//   TimerSystem::Instance().AddTimer(2.5f, this, [this] { open(); });      seconds of game time; or a QDateTime
//   TimerSystem::Instance().OnUpdatePerSecond.listen(this, &Panel::RefreshCountdown);
//
// A timer begins with the frame after the one it was added in, and only then it can be removed. It ends with its host,
// and without a word when it throws.
#pragma once
#include "engine/run/Service.h"
#include "engine/wiring/Signal.h"
#include "sdk/core/time/ServerClock.h"
#include "sdk/core/time/Timers.h"

namespace Quelto {

class TimerSystem : public Service {
    Q_OBJECT
public:
    static TimerSystem& Instance();

    // Once a second of game time, at most once a frame: what a long frame left over comes with the next ones.
    Signal<> OnFixedUpdatePerSecond, OnUpdatePerSecond, OnLateUpdatePerSecond;
    Signal<> RefreshOnNextDay;

    void InitSystem(); // once, at start-up

    std::shared_ptr<Timer_CountDown> AddTimer(float interval, QObject* host, std::function<void()> finishCB);
    std::shared_ptr<Timer_DeadTime> AddTimer(const QDateTime& deadTime, QObject* host, std::function<void()> finishCB);
    bool RemoveTimer(const QString& timerID); // false: no such timer runs
    bool RemoveTimer(const std::shared_ptr<TimerBase>& timer);
    void RemoveAllTimer();
    static QString GenerateUniqueID();

    static QDateTime UtcNow(); // the device's clock
    static QDateTime ServerUtcNow();
    static bool IsGetServerUtcSuccess() { return ServerClock::Instance().IsGetServerUtcSuccess(); }
    static void TryExcuteWithServerUtc(std::function<void()> successedCB, std::function<void()> failedCB = {});

    void onFixed() override;
    void onTick(double seconds) override;
    void onLate(double seconds) override;

private:
    class Second { // adds up frames
    public:
        bool Passes(double seconds);
        double Left() const { return 1 - m_sum; }

    private:
        double m_sum = 0;
    };
    void updateTimers(float seconds);
    void dropRemoved();
    void lookForNextDay();

    Second m_fixed, m_update, m_late;
    std::vector<std::shared_ptr<TimerBase>> m_timers, m_added;
    bool m_isInit = false;
    QDate m_day;
};

}
