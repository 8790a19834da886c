/*
 * Checks countdown texts, the limits of days and what the game does when they pass. The tests set
 * the clocks themselves and let time go by with run(), so they don't depend on the real time of
 * day. Two kinds of day occur: one that ends at midnight UTC, and a player's day that begins at
 * three.
 */
#include "base/EventManager.h"
#include "base/ExtensionTool.h"
#include "base/MyTimer.h"
#include "base/PlayGameTimeManager.h"
#include "base/SaveUtils.h"
#include "base/TimeManager.h"
#include "engine/run/Clock.h"
#include "tests/support/SavedGame.h"

using namespace std::chrono_literals;

struct TimeTest : SavedGameTest {};

TEST_F(TimeTest, CountdownsShowTwoUnits)
{
    // 90061 seconds are a day, an hour, a minute and a second, of which the two largest units
    // remain. The second unit is shown even when it is 0, fractions are cut off, and what is over
    // shows "0".
    const std::pair<double, const char*> cases[] = { { 90061, "1d 1h" }, { 86400, "1d 0h" }, { 3661, "1h 1m" },
        { 61, "1m 1s" }, { 59.9, "59s" }, { .5, "0" }, { 0, "0" }, { -5, "0" }, { -90000, "0" } };
    for (const auto& [seconds, text] : cases)
        EXPECT_EQ(MyTimer::ReturnTextUntilSecond_MaxShowTwo(seconds), text);
    EXPECT_EQ(MyTimer::ReturnTextUntilSecond_MaxShowTwo(25h), "1d 1h");
}

TEST_F(TimeTest, ShortFormShowsWhatIsThere)
{
    // Units that are 0 are skipped here, so a day and five minutes give "1d5m". Seconds are left
    // out once there are days, and a span that is over gives an empty text rather than "0".
    const std::pair<std::chrono::milliseconds, const char*> cases[] = { { 24h + 2h + 3min + 4s, "1d2h" },
        { 24h + 5min, "1d5m" }, { 24h + 30s, "1d" }, { 2h + 10s, "2h10s" }, { 2h + 3min + 10s, "2h3m" },
        { 5min + 30s, "5m30s" }, { 45s, "45s" }, { 0s, "" }, { -90s, "" }, { -50h, "" } };
    for (const auto& [span, text] : cases)
        EXPECT_EQ(ExtensionTool::GetFormatTime(span), text);
}

TEST_F(TimeTest, DaysEndAtMidnightUTC)
{
    setClocks("2024-12-31T23:59:30Z");
    EXPECT_EQ(TimeManager::GetTomorrowRefreshTimeSpan(), 30s);
    EXPECT_EQ(TimeManager::TomorrowUtc(), timeFrom("2025-01-01T00:00:00Z"));
    EXPECT_EQ(ExtensionTool::TodayZeroUtcTime(), timeFrom("2024-12-31T00:00:00Z"));
    // The present moment itself already counts as past.
    EXPECT_TRUE(ExtensionTool::IsDateSmallerThanNow(TimeManager::UtcNow()));
    EXPECT_EQ(ExtensionTool::RemainTime(timeFrom("2024-12-31T23:59:00Z")), -30s);
    setClocks("2025-01-01T00:00:00Z");
    // At midnight a whole new day lies ahead, not 0 seconds.
    EXPECT_EQ(TimeManager::GetTomorrowRefreshTimeSpan(), 24h);
}

TEST_F(TimeTest, APlayersDayBeginsAtThree)
{
    struct Case {
        const char *last, *now;
        // `changedEitherWay` is the answer when the third argument is true, which lets a step back
        // in time count, too.
        bool changed, changedEitherWay;
    };
    // One minute can be enough for a new day, from 2:59 to 3:00, while almost 24 hours from 3:00
    // on aren't. The last case goes from day 366 to day 1, which mustn't be taken for a step back.
    const Case cases[] = {
        { "2024-05-01T02:59:00Z", "2024-05-01T03:00:00Z", true, true },
        { "2024-05-01T03:00:00Z", "2024-05-02T02:59:00Z", false, false },
        { "2024-05-01T03:00:00Z", "2024-05-01T02:59:00Z", false, true }, // the clock was set back
        { "2024-12-31T12:00:00Z", "2025-01-01T12:00:00Z", true, true },  // days of a leap year
    };
    for (const auto& [last, now, changed, changedEitherWay] : cases) {
        EXPECT_EQ(TimeManager::IsCrossDay(timeFrom(last), timeFrom(now)), changed) << last;
        EXPECT_EQ(TimeManager::IsCrossDay(timeFrom(last), timeFrom(now), true), changedEitherWay) << last;
    }
}

TEST_F(TimeTest, TheGameHearsOnceThatAPlayersDayBegins)
{
    struct Ear : QObject {
        void hear() { ++heard; }
        int heard = 0;
    } ear;
    // A QDateTime without a zone is local time, so this is ten seconds before three where the test
    // runs. After 9 seconds nothing may have been heard, after 29 exactly one call.
    setClocks(QDateTime(QDate(2024, 5, 1), QTime(2, 59, 50)).toMSecsSinceEpoch());
    TimeManager::Instance();
    Kovrel::EventManager::RegisterEvent(TimeManager::LocalCrossDayEvent, &ear, &Ear::hear);
    run(9);
    EXPECT_EQ(ear.heard, 0);
    run(20);
    EXPECT_EQ(ear.heard, 1);
}

TEST_F(TimeTest, TheServersTimeIsAskedForAfterTheWait)
{
    int answers = 0;
    TimeManager::TryExcuteWithServerUtc([&] { ++answers; });
    EXPECT_EQ(answers, 1);
    // The wait is in milliseconds: nothing after .4 seconds, the answer by .6. Without a wait it
    // came before the call returned.
    TimeManager::TryExcuteWithServerUtc([&] { ++answers; }, {}, 500);
    run(.4);
    EXPECT_EQ(answers, 1);
    run(.2);
    EXPECT_EQ(answers, 2);
}

TEST_F(TimeTest, TheFirstDayIsFreeOfAdverts)
{
    auto& playTime = PlayGameTimeManager::Instance();
    playTime.Init();
    EXPECT_FALSE(playTime.IsIgnoreAD()); // no first day: it wasn't saved when this player began
    setClocks("2024-05-01T12:00:00Z");
    playTime.SetFirstGame();
    EXPECT_EQ(SaveUtils::GetString("GameData_FirstGame"), "5/1/2024 12:00:00 PM +00:00");

    // The new start has to find the first day among the saved values. The manager is fetched
    // again, as the old reference belongs to the game before.
    restart();
    auto& later = PlayGameTimeManager::Instance();
    later.Init();
    // The first day lasts 24 hours from the first game, not until midnight: a second before noon
    // it still holds, at noon it is over.
    setClocks("2024-05-02T11:59:59Z");
    EXPECT_TRUE(later.IsIgnoreAD());
    setClocks("2024-05-02T12:00:00Z");
    EXPECT_FALSE(later.IsIgnoreAD());
}
