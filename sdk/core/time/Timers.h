// What TimerSystem::AddTimer() gives: keep it only to remove the timer again.
#pragma once
#include "engine/wiring/Bond.h"
#include <QDateTime>
#include <functional>
#include <memory>

namespace Quelto {

class TimerBase {
public:
    TimerBase(QObject* host, std::function<void()> finishCB);
    virtual ~TimerBase() = default;
    Q_DISABLE_COPY_MOVE(TimerBase)

    const QString TimerID;
    virtual bool IsFinish() const = 0;
    virtual void OnUpdate(float) {}
    virtual void OnFinish();

private:
    friend class TimerSystem;
    const Bond m_host;
    const std::function<void()> m_finishCB;
    bool m_leaves = false;
};

class Timer_CountDown : public TimerBase { // in game time
public:
    Timer_CountDown(float interval, QObject* host, std::function<void()> finishCB);
    const float Interval;
    float remaim; // seconds left
    bool IsFinish() const override { return remaim <= 0; }
    void OnUpdate(float seconds) override;
};

class Timer_DeadTime : public TimerBase { // on the corrected clock
public:
    Timer_DeadTime(const QDateTime& deadTime, QObject* host, std::function<void()> finishCB);
    const QDateTime DeadTime;
    bool IsFinish() const override;

private:
    const qint64 m_deadMs; // DeadTime as a number, since a thousand timers may ask every frame
};

}
