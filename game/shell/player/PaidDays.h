// What is sold for a number of days, like a ticket for a month. Days bought while others run follow those.
//
// They end by the calendar. The game also counts the days on which it sees them run, so that a clock that was wrong
// neither ends them too early nor lets them go on for ever.
#pragma once
#include "base/Saved.h"

class PaidDays {
public:
    PaidDays(int days, Saved<QDateTime>& last, Saved<int>& left, Saved<int>& seen)
        : days(days), m_last(last), m_left(left), m_seen(seen)
    {
    }
    const int days;
    void Count() const; // called at each start, so that no day on which the player plays is missed
    bool IsFirst() const { return !m_last->isValid(); } // no days were ever bought
    QDateTime End() const; // when the last of the days bought ends; no date: none was ever bought
    void Add() const;

private:
    QDateTime EndByCalendar() const { return m_last->toUTC().addDays(days); }

    Saved<QDateTime>& m_last; // when the last purchase began to run, or will begin
    Saved<int>& m_left;       // on how many more days the purchase may be seen running
    Saved<int>& m_seen;       // the last Julian day on which the game saw it running; 0: an older game didn't count
};
