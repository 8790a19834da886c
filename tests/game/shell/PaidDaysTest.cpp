// What is sold for a week lasts a week, whatever becomes of the phone's clock.
#include "game/shell/player/PaidDays.h"
#include "engine/Clock.h"
#include "tests/support/SavedGame.h"

struct PaidWeek : SavedGameTest {
    struct Visit {
        const char* now;
        const char* end; // as the player is told then
        bool buys = false;
    };
    void look(const char* name, const QList<Visit>& visits)
    {
        SCOPED_TRACE(name);
        for (const auto& [now, end, buys] : visits) {
            restart();
            setClocks(now);
            Saved<QDateTime> last { "last" }, sure { "sure" };
            Saved<int> row { "row" };
            const PaidDays week(7, last, row, sure);
            if (buys)
                week.Add();
            EXPECT_EQ(week.End(), timeFrom(end)) << now;
        }
        SaveUtils::DeleteAll();
    }
};

TEST_F(PaidWeek, LastsAWeekWhateverTheClockSays)
{
    look("ahead as it was bought",
        { { "2036-01-05T10:00:00Z", "2036-01-12T10:00:00Z", true }, { "2026-01-05T10:00:00Z", "2026-01-12T10:00:00Z" },
            { "2026-01-07T10:00:00Z", "2026-01-12T10:00:00Z" }, { "2026-02-01T10:00:00Z", "2026-01-12T10:00:00Z" } });
    look("ahead for days",
        { { "2036-01-05T10:00:00Z", "2036-01-12T10:00:00Z", true }, { "2036-01-07T10:00:00Z", "2036-01-12T10:00:00Z" },
            { "2026-01-05T10:00:00Z", "2026-01-12T10:00:00Z" }, { "2026-02-01T10:00:00Z", "2026-01-12T10:00:00Z" } });
    look("behind as it was bought",
        { { "1970-01-02T10:00:00Z", "1970-01-09T10:00:00Z", true }, { "2026-01-05T10:00:00Z", "2026-01-12T10:00:00Z" },
            { "2026-01-06T10:00:00Z", "2026-01-12T10:00:00Z" }, { "2026-02-01T10:00:00Z", "2026-01-12T10:00:00Z" } });
    look("ahead in the middle",
        { { "2026-01-05T10:00:00Z", "2026-01-12T10:00:00Z", true }, { "2026-01-06T10:00:00Z", "2026-01-12T10:00:00Z" },
            { "2027-01-06T10:00:00Z", "2026-01-12T10:00:00Z" }, { "2026-01-07T10:00:00Z", "2026-01-12T10:00:00Z" } });
    look("behind in the middle, as another is bought",
        { { "2026-01-05T10:00:00Z", "2026-01-12T10:00:00Z", true }, { "2026-01-06T10:00:00Z", "2026-01-12T10:00:00Z" },
            { "2025-12-31T10:00:00Z", "2026-01-07T10:00:00Z" },
            { "2026-01-01T10:00:00Z", "2026-01-14T10:00:00Z", true },
            { "2026-01-07T10:00:00Z", "2026-01-19T10:00:00Z" } });
}

TEST_F(PaidWeek, OfAnOlderGameLosesNoDay)
{
    struct Case {
        const char *last, *end;
    };
    for (const auto& [last, end] : { Case { "2025-12-31T10:00:00Z", "2026-01-07T10:00:00Z" },
             { "2025-12-01T10:00:00Z", "2025-12-08T10:00:00Z" },     // long over
             { "2026-01-26T10:00:00Z", "2026-02-02T10:00:00Z" } }) { // the fourth in a row
        SaveUtils::SetDate("last", timeFrom(last));
        look(last, { { "2026-01-05T10:00:00Z", end }, { "2026-01-06T10:00:00Z", end } });
    }
    SaveUtils::SetDate("last", timeFrom("2036-01-05T10:00:00Z")); // the clock was ahead
    look("ahead", { { "2026-01-05T10:00:00Z", "2027-01-11T10:00:00Z" } });
}
