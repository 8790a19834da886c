// What is sold for a week lasts a week, whatever becomes of the phone's clock.
#include "game/shell/player/PaidDays.h"
#include "engine/run/Clock.h"
#include "engine/run/Random.h"
#include "tests/support/SavedGame.h"

struct PaidWeek : SavedGameTest {
    struct Visit {
        const char* now;
        const char* end; // the end that the player is told then
        bool buys = false;
    };
    // Builds PaidDays anew for every visit, as a fresh start of the game would, so all that it
    // knows of earlier visits is in the three saved values. The clock must be set before.
    static QDateTime endAt(const QDateTime& now, bool buys = false)
    {
        setClocks(now.toMSecsSinceEpoch());
        Saved<QDateTime> last { "last" };
        Saved<int> left { "left" }, seen { "seen" };
        const PaidDays week(7, last, left, seen);
        if (buys)
            week.Add();
        return week.End();
    }
    // The visits of one story build on each other. The values are deleted only at the end, so a
    // test may save something before its story begins.
    void look(const char* name, const QList<Visit>& visits)
    {
        SCOPED_TRACE(name);
        for (const auto& [now, end, buys] : visits)
            EXPECT_EQ(endAt(timeFrom(now), buys), timeFrom(end)) << now;
        SaveUtils::DeleteAll();
    }
};

TEST_F(PaidWeek, LastsAWeekWhateverTheClockSays)
{
    // Once the clock is right, the seven days count from the first visit with it, 5 January, and
    // not from 2036.
    look("ahead as it was bought",
        { { "2036-01-05T10:00:00Z", "2036-01-12T10:00:00Z", true }, { "2026-01-05T10:00:00Z", "2026-01-12T10:00:00Z" },
            { "2026-01-07T10:00:00Z", "2026-01-12T10:00:00Z" }, { "2026-02-01T10:00:00Z", "2026-01-12T10:00:00Z" } });
    look("behind as it was bought",
        { { "1970-01-02T10:00:00Z", "1970-01-09T10:00:00Z", true }, { "2026-01-05T10:00:00Z", "2026-01-12T10:00:00Z" },
            { "2026-01-09T10:00:00Z", "2026-01-12T10:00:00Z" }, { "2026-01-13T10:00:00Z", "2026-01-12T10:00:00Z" } });
    // Two days passed on the wrong clock, from the 2nd to the 4th, so five are left when it jumps
    // to 7 January: the end is the 12th.
    look("behind for two of its days",
        { { "1970-01-02T10:00:00Z", "1970-01-09T10:00:00Z", true }, { "1970-01-03T10:00:00Z", "1970-01-09T10:00:00Z" },
            { "1970-01-04T10:00:00Z", "1970-01-09T10:00:00Z" }, { "2026-01-07T10:00:00Z", "2026-01-12T10:00:00Z" },
            { "2026-01-13T10:00:00Z", "2026-01-12T10:00:00Z" } });
    // Six days are left on 6 January. The leap of a year uses up none of them, so the purchase
    // makes 6 + 7 = 13 days, and with the clock put back the end is the 19th.
    look("ahead by a year, as another is bought",
        { { "2026-01-05T10:00:00Z", "2026-01-12T10:00:00Z", true }, { "2026-01-06T10:00:00Z", "2026-01-12T10:00:00Z" },
            { "2027-01-06T10:00:00Z", "2027-01-19T10:00:00Z", true },
            { "2026-01-07T10:00:00Z", "2026-01-19T10:00:00Z" } });
    // On the 10th two days are left. The clock then stands beyond the end, but the purchase still
    // adds to them: 2 + 7 = 9 days, up to the 24th.
    look("ahead by some days, as another is bought",
        { { "2026-01-05T10:00:00Z", "2026-01-12T10:00:00Z", true }, { "2026-01-10T10:00:00Z", "2026-01-12T10:00:00Z" },
            { "2026-01-15T10:00:00Z", "2026-01-24T10:00:00Z", true },
            { "2026-01-10T11:00:00Z", "2026-01-19T10:00:00Z" } });
    // Put back to 31 December, the six days left are told from there. A day later five are left
    // and seven are added, 12 in all; with the right clock, both weeks together end on the 19th.
    look("behind, as another is bought",
        { { "2026-01-05T10:00:00Z", "2026-01-12T10:00:00Z", true }, { "2026-01-06T10:00:00Z", "2026-01-12T10:00:00Z" },
            { "2025-12-31T10:00:00Z", "2026-01-06T10:00:00Z" },
            { "2026-01-01T10:00:00Z", "2026-01-13T10:00:00Z", true },
            { "2026-01-08T10:00:00Z", "2026-01-19T10:00:00Z" } });
}

TEST_F(PaidWeek, TurningTheClockBackAndForthGainsOneDayAtMost)
{
    for (int player = 0; player < 60; ++player) {
        QDateTime now = timeFrom("2026-01-05T10:00:00Z");
        endAt(now, true);
        QDate last = now.date(); // the last day on which the player has seen the week run
        int days = 1;
        for (int turn = 0; turn < 60; ++turn) {
            // Odd players turn the clock by less than 40 hours, even ones by up to some weeks.
            // Player 0 turns it only back, and the higher the number, the more often it goes
            // forward.
            const int hours = chance().below(player % 2 ? 40 : 1000);
            now = now.addSecs(3600 * (chance().below(60) < player ? hours : -hours));
            // A day counts again whenever its date differs from that of the last one counted, so
            // going back and forth between two days would pay if the week allowed it.
            if (now <= endAt(now) && now.date() != last) {
                last = now.date();
                ++days;
            }
        }
        // From ten o'clock to ten o'clock a week later, the 5th to the 12th, touches eight dates;
        // the ninth is the one day that may be gained.
        EXPECT_LE(days, 9) << "a week has eight mornings";
        SaveUtils::DeleteAll();
    }
}

TEST_F(PaidWeek, OfAnOlderGameLosesNoDay)
{
    struct Case {
        const char *last, *end;
    };
    for (const auto& [last, end] : { Case { "2025-12-31T10:00:00Z", "2026-01-07T10:00:00Z" },
             { "2025-12-01T10:00:00Z", "2025-12-08T10:00:00Z" },     // long over
             { "2026-01-26T10:00:00Z", "2026-02-02T10:00:00Z" } }) { // the fourth week in a row
        // An older game saved only this date, without the days left. Its end is seven days after
        // it, even where it lies ahead: 26 January stands for weeks bought in advance and ends on
        // 2 February.
        SaveUtils::SetDate("last", timeFrom(last));
        look(last, { { "2026-01-05T10:00:00Z", end }, { "2026-01-06T10:00:00Z", end } });
    }
    SaveUtils::SetDate("last", timeFrom("2036-01-05T10:00:00Z")); // bought while the clock was ahead
    // A date ten years ahead isn't believed as it stands: the end is told as 367 days from now and
    // not as January 2036.
    look("ahead", { { "2026-01-05T10:00:00Z", "2027-01-07T10:00:00Z" } });
}
