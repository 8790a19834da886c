#include "game/shell/player/PaidDays.h"
#include "base/TimeManager.h"

static constexpr int longestRow = 366; // days; of an older game, which didn't save how many there are

bool PaidDays::Holds(const QDateTime& start) const
{
    const QDateTime now = TimeManager::ServerUtcNow();
    return start.isValid() && start <= now && now <= start.addDays(days * m_row);
}

void PaidDays::LookAtClock() const
{
    const QDateTime now = TimeManager::ServerUtcNow();
    if (m_row < 1) {
        m_row = 1;
        while (Start() > now && days * m_row < longestRow)
            m_row = m_row + 1;
        m_sure = Start();
    }
    if (Start() != m_sure && Holds(m_sure)) // the clock is right again
        BeginAt(m_sure);
    else if (Start() > now || (!Holds(Start()) && !m_sure->isValid()))
        BeginAt(now);
    const bool isSecondDay = !m_sure->isValid() && Start().date() != now.date();
    if (isSecondDay || (!Holds(Start()) && Start() != m_sure)) // or it is over for good
        m_sure = Start();
}

QDateTime PaidDays::End() const
{
    if (IsFirst())
        return {};
    LookAtClock();
    return m_last->addDays(days);
}

void PaidDays::Add() const
{
    const QDateTime now = TimeManager::ServerUtcNow(), end = End();
    const bool follows = end.isValid() && now <= end;
    m_last = follows ? end : now;
    m_row = follows ? m_row + 1 : 1;
    if (!follows)
        m_sure = QDateTime();
}
