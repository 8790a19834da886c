// What is sold for a number of days, as a ticket for a month is. Bought while one runs, the next one follows it.
//
// It lasts as long as it was sold for, also where the phone's clock was wrong as it was bought, or is wrong for a while: where
// it would begin later than now, it begins now; so does what was over before the game saw a second day of it.
#pragma once
#include "base/Saved.h"

class PaidDays {
public:
    // `row`: so many follow each other. `sure`: then the row began, as was to be seen on its second day.
    PaidDays(int days, Saved<QDateTime>& last, Saved<int>& row, Saved<QDateTime>& sure)
        : days(days), m_last(last), m_row(row), m_sure(sure)
    {
    }
    const int days;
    bool IsFirst() const { return !m_last->isValid(); } // none was ever bought
    QDateTime End() const;                              // of the last one; no date: none was ever bought
    void Add() const;

private:
    QDateTime Start() const { return m_last->addDays(-days * (m_row - 1)); } // of the row
    bool Holds(const QDateTime& start) const;
    void BeginAt(const QDateTime& start) const { m_last = start.addDays(days * (m_row - 1)); }
    void LookAtClock() const;

    Saved<QDateTime>& m_last; // when the last one began, or begins
    Saved<int>& m_row;
    Saved<QDateTime>& m_sure;
};
