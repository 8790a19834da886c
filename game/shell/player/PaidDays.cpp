#include "game/shell/player/PaidDays.h"
#include "base/TimeManager.h"

static constexpr int longestOfOld = 366; // days; if an older game has more of them left, its clock was ahead
// Days that may come twice, because a clock was turned back, before the player loses one.
static constexpr int spare = 1;

static int dayOf(const QDateTime& time) { return int(time.date().toJulianDay()); }

void PaidDays::Count() const
{
    const QDateTime now = TimeManager::ServerUtcNow(), end = EndByCalendar();
    const int today = dayOf(now), away = today - m_seen;
    if (IsFirst() || !away)
        return;
    if (now > end) {
        const bool ranOutUnseen = m_seen && m_seen < dayOf(end);
        if (!ranOutUnseen || away < days)
            return;
        m_last = m_last->addDays(away); // the clock was behind, or nobody has played for `days`: the rest begins now
    }
    const bool wasAhead = dayOf(end) > today + m_left; // the clock was ahead at the purchase: only m_left tells the end
    const int gone = wasAhead ? std::max(1, away) : 1;
    m_left = m_seen ? m_left - gone : std::min(dayOf(end) - today, longestOfOld) + spare;
    m_seen = today;
}

QDateTime PaidDays::End() const
{
    Count();
    const QDateTime end = EndByCalendar();
    return m_seen ? end.addDays(std::min(0, m_seen + m_left - dayOf(end))) : end;
}

void PaidDays::Add() const
{
    const QDateTime now = TimeManager::ServerUtcNow(), end = End();
    const bool runs = !IsFirst() && now <= end;
    // Days of an earlier purchase on which nobody played are given again.
    const int unseen = m_seen ? std::max(0, dayOf(end) - m_seen) : 0;
    m_last = runs ? EndByCalendar() : now.addDays(unseen);
    m_left = days + (runs ? m_left : unseen + spare);
    m_seen = dayOf(now);
}
