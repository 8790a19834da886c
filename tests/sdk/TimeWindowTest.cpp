/*
 * Checks when a repeating time window is open and which round a moment belongs to. Round() gives
 * the running round, the next one if the moment lies before or between windows, or -1 if none is
 * left. At() turns a round into a window of its own, and Holds() tells whether a moment lies
 * inside.
 */
#include "sdk/core/time/TimeWindow.h"
#include "engine/run/Clock.h"
#include <gtest/gtest.h>

using Quelto::TimeWindow;

static const QDateTime monday = timeFrom("2024-01-01T00:00:00Z");

static TimeWindow twoDays(int cycleDays, bool withEdges = true)
{
    return {
        .start = monday, .end = monday.addDays(2), .cycleDays = cycleDays, .lastRound = 100, .withEdges = withEdges
    };
}

TEST(TimeWindow, ItsRoundsFollowEachOther)
{
    // Round n begins n times cycleDays after the start: with 7 days, round 100 begins 700 days
    // after 2024-01-01, on 2025-12-01. A cycle of 0 or less means a single window. The billion
    // days must not overflow on the way to round 1.
    const struct {
        const char* now;
        int cycleDays, round;
        bool holds;
    } cases[] {
        { "2023-12-31T23:59:59Z", 7, 0, false }, // before the first window
        { "2024-01-02T12:00:00Z", 7, 0, true },
        { "2024-01-05T00:00:00Z", 7, 1, false }, // between two windows
        { "2024-01-09T12:00:00Z", 7, 1, true },
        { "2024-01-02T12:00:00Z", 0, 0, true },
        { "2024-01-09T12:00:00Z", 0, -1, false },
        { "2025-12-01T12:00:00Z", 7, 100, true }, // the last window
        { "2025-12-08T12:00:00Z", 7, -1, false },
        { "2024-01-02T12:00:00Z", 1, 0, true }, // the first window still runs, though the next has begun
        { "2024-01-09T12:00:00Z", -7, -1, false },
        { "2024-01-09T12:00:00Z", 1'000'000'000, 1, false },
    };
    for (const auto& [text, cycleDays, round, holds] : cases) {
        const auto now = timeFrom(text);
        const auto window = twoDays(cycleDays);
        EXPECT_EQ(window.Round(now), round) << text << " every " << cycleDays;
        EXPECT_EQ(window.Holds(now), holds) << text << " every " << cycleDays;
        // For round -1, At() has to give a window that doesn't hold the moment.
        EXPECT_EQ(window.At(round).Holds(now), holds) << text << " every " << cycleDays;
    }
    EXPECT_EQ(twoDays(7).At(1).start, monday.addDays(7));
    // Day 15 lies in round 2 of the whole series, from day 14 to 16, but At(1) has dropped the
    // cycle.
    EXPECT_EQ(twoDays(7).At(1).Round(monday.addDays(15)), -1) << "one round doesn't come again";
}

TEST(TimeWindow, ItsEdgesBelongToItOrNot)
{
    for (const int round : { 0, 1 })
        for (const bool withEdges : { true, false }) {
            const auto window = twoDays(7, withEdges);
            const auto start = window.At(round).start, end = window.At(round).end;
            EXPECT_EQ(window.Holds(start), withEdges);
            EXPECT_TRUE(window.Holds(start.addMSecs(1)) && window.Holds(end.addMSecs(-1)));
            EXPECT_EQ(window.Holds(end), withEdges);
            // At the very end the round still runs if edges belong to it; otherwise the next one
            // is already named.
            EXPECT_EQ(window.Round(end), withEdges ? round : round + 1);
            EXPECT_FALSE(window.Holds(end.addMSecs(1)));
        }
    EXPECT_TRUE(twoDays(2).Holds(monday.addDays(2)));
    EXPECT_FALSE(twoDays(2, false).Holds(monday.addDays(2))) << "one has ended, the next not begun";
}

TEST(TimeWindow, NoDateIsTheEarliest)
{
    // A missing date counts as earlier than the others. Without a start the window reaches back
    // without limit; without an end it is over before it begins, even if it has a cycle.
    for (const bool withEdges : { true, false }) {
        EXPECT_TRUE((TimeWindow { .end = monday, .withEdges = withEdges }).Holds(monday.addDays(-1)));
        EXPECT_FALSE((TimeWindow { .start = monday, .cycleDays = 1, .withEdges = withEdges }).Holds(monday.addDays(1)));
    }
}
