/*
 * Checks the date helpers with the clocks held at known times. The fixture turns service time off,
 * releases the server's clock and sets the device clock to a Tuesday, so that questions about
 * today, this week or this month have fixed answers. One test then switches to the server's clock,
 * others compare two given instants without asking for now, and the last ones read dates and
 * seconds from text. Expected dates are written in ISO form and turned into values by at.
 */
#include "engine/run/Clock.h"
#include "sdk/core/data/ConvertExtensions.h"
#include "sdk/core/data/DataExtensions.h"
#include "sdk/core/data/DateTimeExtensions.h"
#include "sdk/core/time/ServerClock.h"
#include "tests/support/Game.h"

using namespace Quelto;
using namespace DateTimeExtensions;

static QDateTime at(const char* text) { return QDateTime::fromString(text, Qt::ISODate); }

struct Dates : GameTest {
    Dates()
    {
        // This setting is shared by all tests and one of them turns it on, so each test has to
        // start by turning it off.
        useServiceTime() = false;
        clocks().server.release();
        clocks().device.set(at("2024-03-05T08:09:10.500Z").toMSecsSinceEpoch()); // a Tuesday
    }
};

TEST_F(Dates, ComparesWithNow)
{
    struct Case {
        const char* date;
        bool year, month, week, today;
    };
    // The device's week runs from Monday 4 to Sunday 10 March. The third date is one second before
    // it, in the same month but the week before.
    const Case cases[] = {
        { "2024-03-05T23:59:59Z", true, true, true, true },
        { "2024-03-04T00:00:00Z", true, true, true, false }, // Monday
        { "2024-03-03T23:59:59Z", true, true, false, false },
        { "2024-03-10T12:00:00Z", true, true, true, false }, // Sunday
        { "2024-04-05T12:00:00Z", true, false, false, false },
        { "2023-03-05T12:00:00Z", false, false, false, false },
    };
    for (const auto& [date, year, month, week, today] : cases) {
        EXPECT_EQ(IsYear(at(date)), year) << date;
        EXPECT_EQ(IsMonth(at(date)), month) << date;
        EXPECT_EQ(IsWeek(at(date)), week) << date;
        EXPECT_EQ(IsToday(at(date)), today) << date;
    }
    EXPECT_EQ(GetUTCNowTimestamp(false), 1709626150500);
    EXPECT_EQ(GetUTCNowTimestamp(true), 1709626150); // half a second goes to the even neighbour
    EXPECT_EQ(GetDayStart(at("2024-03-05T08:09:10Z")), at("2024-03-05T00:00:00Z"));
    // The end of a day is its last full second, not the start of the next day.
    EXPECT_EQ(GetDayEnd(at("2024-03-05T08:09:10Z")), at("2024-03-05T23:59:59Z"));
}

TEST_F(Dates, TheServersClockCountsUnlessToldOtherwise)
{
    ServerClock::Instance().ParseServerUtc(R"({"result": "ok", "value": 1710028800000})"); // Sunday, 10 March
    // The server says Sunday, but the device's Tuesday counts until service time is turned on.
    EXPECT_FALSE(IsToday(at("2024-03-10T12:00:00Z")));
    useServiceTime() = true;
    EXPECT_TRUE(IsToday(at("2024-03-10T12:00:00Z")));
    // Sunday is day 7 in these lists; 0 doesn't stand for it.
    EXPECT_TRUE(DataExtensions::IsConfigWeeksContainToday({ 2, 7 }));
    EXPECT_FALSE(DataExtensions::IsConfigWeeksContainToday({ 0, 1 }));
}

TEST_F(Dates, CountsWeeksFromMonday)
{
    // Week 1 starts on 1 January, however short it is, and each Monday begins the next. 1 January
    // 2023 was a Sunday, so week 2 starts a day later. 2024 began on a Monday, so its 53rd week
    // starts on 30 December.
    const std::pair<const char*, int> cases[] = { { "2024-01-01T00:00:00Z", 1 }, { "2024-01-08T00:00:00Z", 2 },
        { "2023-01-01T00:00:00Z", 1 }, { "2023-01-02T00:00:00Z", 2 }, { "2024-12-31T00:00:00Z", 53 } };
    for (const auto& [date, week] : cases)
        EXPECT_EQ(GetWeekOfYear(at(date)), week) << date;
}

TEST_F(Dates, ComparesInstants)
{
    using namespace DateTimeOffsetExtensions;
    const QDateTime none, saturday = at("2024-03-09T23:00:00Z"), sunday = at("2024-03-10T01:00:00Z");
    // Weeks start on Sunday here, unlike in IsWeek: these instants are two hours apart but in
    // different weeks, while the Saturday after still belongs to the second.
    EXPECT_FALSE(IsTheSameWeek(saturday, sunday));
    EXPECT_TRUE(IsTheSameWeek(sunday, at("2024-03-16T01:00:00Z")));
    // An invalid date shares no week or month with anything, not even with itself, yet below it
    // counts as before today.
    EXPECT_FALSE(IsTheSameWeek(none, none));
    EXPECT_TRUE(IsDateToday(at("2024-03-09T23:00:00-02:00"), sunday)); // the date in UTC counts
    EXPECT_TRUE(IsTheSameMonth(saturday, sunday));
    EXPECT_FALSE(IsTheSameMonth(none, sunday));
    EXPECT_TRUE(IsDateBeforeToday(saturday, sunday));
    EXPECT_TRUE(IsDateBeforeToday(none, sunday));
    EXPECT_FALSE(IsDateBeforeToday(sunday, saturday));
}

TEST_F(Dates, ReadsDatesAsServersWriteThem)
{
    // A time without a zone is taken as UTC, and an offset is subtracted: 12:09:10 AM at +02:00 is
    // 22:09:10 on the day before. With slashes the year may come first, otherwise the month does.
    // Empty text gives the start of 1970, but impossible dates, hour 25 and 13:00 PM give an
    // invalid date.
    const std::pair<const char*, QDateTime> cases[] = {
        { "", at("1970-01-01T00:00:00Z") },
        { "2024-03-05T08:09:10Z", at("2024-03-05T08:09:10Z") },
        { " 2024-03-05 08:09:10.25 ", at("2024-03-05T08:09:10.250Z") },
        { "2024/3/5", at("2024-03-05T00:00:00Z") },
        { "3/5/2024 12:09:10 AM +02:00", at("2024-03-04T22:09:10Z") },
        { "3/5/2024 1:09 pm", at("2024-03-05T13:09:00Z") },
        { "2024-03-05T08:09:10-0130", at("2024-03-05T09:39:10Z") },
        { "Tue, 05 Mar 2024 08:09:10 +0100", at("2024-03-05T07:09:10Z") },
        { "Tue, 05 Mar 2024 08:09:10 GMT", at("2024-03-05T08:09:10Z") },
        { "2024-02-30", {} },
        { "2024-03-05 25:00", {} },
        { "3/5/2024 13:00 PM", {} },
        { "soon", {} },
    };
    for (const auto& [text, date] : cases) {
        EXPECT_EQ(ToServerUTCTime(text), date) << text;
        // Equal dates only mean equal instants, so the UTC form is checked separately.
        EXPECT_TRUE(!date.isValid() || ToServerUTCTime(text).timeSpec() == Qt::UTC) << text;
    }
}

TEST_F(Dates, SecondsThatAreNoDateGiveTheDevicesTime)
{
    EXPECT_EQ(ConvertExtensions::ConvertUtcToDateTime("60"), at("1970-01-01T00:01:00Z"));
    EXPECT_TRUE(logged.isEmpty());
    const QDateTime now = at("2024-03-05T08:09:10.500Z");
    // The third text is a number, but lies more than 31,000 years ahead, and the last two are the
    // limits of 64 bits, which would overflow if turned into milliseconds. Each of the five gives
    // the device's time and logs one message.
    for (const char* text : { "", "soon", "999999999999", "9223372036854775807", "-9223372036854775808" })
        EXPECT_EQ(ConvertExtensions::ConvertUtcToDateTime(text), now) << text;
    EXPECT_EQ(logged.size(), 5);
}
