/*
 * A clock that was set counts on from that moment by the pace's seconds, held-up time included;
 * any other reads the system's clock.
 */
#include "engine/run/Clock.h"
#include "engine/run/Pace.h"
#include "engine/wiring/Single.h"

Clocks& clocks() { return single<Clocks>(); }

qint64 WallClock::now() const
{
    return m_set ? *m_set + qRound64((pace().sinceStart() - m_since) * 1000) : QDateTime::currentMSecsSinceEpoch();
}

void WallClock::set(qint64 ms)
{
    m_set = ms;
    m_since = pace().sinceStart();
}

void WallClock::release() { m_set.reset(); }

QDateTime timeFrom(const QString& text)
{
    auto time = QDateTime::fromString(text, Qt::ISODateWithMs);
    // Only the label changes, not the digits: 10:00 without a zone becomes 10:00 UTC, whatever the
    // device's zone.
    if (time.timeSpec() == Qt::LocalTime)
        time.setTimeSpec(Qt::UTC);
    return time;
}
