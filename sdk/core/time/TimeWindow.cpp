/*
 * Finds the repetition of a window that counts at a given moment. Round() works from the end date
 * alone, At() shifts both dates to that round, and Holds() joins them to check that the round has
 * also begun.
 */
#include "sdk/core/time/TimeWindow.h"

namespace Quelto {

int TimeWindow::Round(const QDateTime& now) const
{
    if (!end.isValid())
        return -1;
    // Exactly at the end this is 0 with edges, so the window still holds, and 1 without them, so
    // it is over.
    const qint64 late = end.msecsTo(now) + !withEdges; // 1: it has just ended
    if (late < 1)
        return 0;
    if (cycleDays < 1)
        return -1;
    constexpr qint64 day = 86'400'000;
    // The 1 taken off keeps the last moment in its round. With 7 days and edges, being late by
    // exactly 7 days is still round 1, and one millisecond more is round 2.
    const qint64 round = (late - 1) / (cycleDays * day) + 1;
    return round <= lastRound ? int(round) : -1;
}

TimeWindow TimeWindow::At(int round) const
{
    const qint64 days = qint64(round) * std::max(cycleDays, 0);
    return { .start = start.addDays(days), .end = end.addDays(days), .withEdges = withEdges };
}

bool TimeWindow::Holds(const QDateTime& now) const
{
    const int round = Round(now);
    // With edges the start itself counts; without them at least one millisecond must have passed.
    return round >= 0 && (!start.isValid() || At(round).start.msecsTo(now) >= !withEdges);
}

}
