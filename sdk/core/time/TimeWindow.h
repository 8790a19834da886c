// A time from a start to an end that may come again, as offers, events and seasons have one:
//
//   const TimeWindow weekend { .start = saturday, .end = saturday.addDays(2), .cycleDays = 7 };
//   weekend.Holds(now)                any of them
//   weekend.At(weekend.Round(now))    the one that runs, or comes next
//
// Dates are in UTC. No date is the earliest one: without a start it has run for ever, without an end it is over.
#pragma once
#include <QDateTime>

namespace Quelto {

struct TimeWindow {
    QDateTime start, end;
    int cycleDays = 0;     // the window comes again after so many; 0: never
    int lastRound = 9'999; // the window doesn't come again after this round
    bool withEdges = true; // the window already holds at `start`, and still at `end`

    int Round(const QDateTime& now) const; // the first one that isn't over, from 0; -1: none
    TimeWindow At(int round) const;        // that round alone; for -1 a window that is over
    bool Holds(const QDateTime& now) const;
};

}
