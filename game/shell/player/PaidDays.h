// What is sold for a number of days, as a ticket for a month is. Bought while one runs, the next one follows it.
//
// It ends by the calendar. The game also counts the days on which it sees it run, so that a clock that was wrong neither
// ends it too early nor lets it go on for ever.
#pragma once
#include "base/Saved.h"

class PaidDays {
public:
    PaidDays(int days, Saved<QDateTime>& last, Saved<int>& left, Saved<int>& seen)
        : days(days), m_last(last), m_left(left), m_seen(seen)
    {
    }
    const int days;
    void Count() const;                                 // at each start: also where nobody asks for them today
    bool IsFirst() const { return !m_last->isValid(); } // none was ever bought
    QDateTime End() const;                              // of the last one; no date: none was ever bought
    void Add() const;

private:
    QDateTime EndByCalendar() const { return m_last->toUTC().addDays(days); }

    Saved<QDateTime>& m_last; // when the last one began, or begins
    Saved<int>& m_left;       // on so many more days it may be seen
    Saved<int>& m_seen;       // the last one on which it was; 0: an older game didn't count
};
