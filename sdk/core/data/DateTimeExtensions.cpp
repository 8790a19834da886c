/*
 * Turns numbers and texts into UTC dates and compares dates by calendar day, week, month or year.
 * The first namespace measures against today(), which asks the server's or the device's clock as
 * the shared setting says; the second gets its "now" from the caller and uses neither clock. Both
 * ways in, epoch numbers and ParseDate, answer bad input with an invalid date and don't throw.
 */
#include "sdk/core/data/DateTimeExtensions.h"
#include "engine/wiring/Single.h"
#include "sdk/core/time/TimerSystem.h"
#include <QRegularExpression>
#include <cmath>

namespace Quelto {

namespace DateTimeExtensions {

// One shared instance. useServiceTime() hands out a reference to it, so an assignment there
// changes the next IsYear, IsMonth, IsWeek and IsToday.
struct Settings {
    bool useServiceTime = true;
};
bool& useServiceTime() { return single<Settings>().useServiceTime; }

static QDate today() { return (useServiceTime() ? TimerSystem::ServerUtcNow() : TimerSystem::UtcNow()).date(); }

QDateTime FromEpochSeconds(qint64 seconds)
{
    // The bound keeps the multiplication by 1000 from overflowing, and the comparison in double
    // also copes with the smallest qint64. The exact range is checked by the function called.
    return std::abs(double(seconds)) < 1e12 ? FromEpochMilliseconds(seconds * 1000) : QDateTime();
}

QDateTime FromEpochMilliseconds(qint64 milliseconds)
{
    constexpr qint64 first = -62135596800000, last = 253402300799999;
    const bool isDate = milliseconds > first && milliseconds <= last; // `first` is "no date" in old saves
    return isDate ? QDateTime::fromMSecsSinceEpoch(milliseconds, Qt::UTC) : QDateTime();
}

qint64 GetUTCNowTimestamp(bool second) { return GetUTCTimestamp(TimerSystem::UtcNow(), second); }

qint64 GetUTCTimestamp(const QDateTime& date, bool second)
{
    // Takes the date and clock time as they read and labels them UTC, without converting: 08:00 in
    // a local date counts as 08:00 UTC.
    const qint64 milliseconds = QDateTime(date.date(), date.time(), Qt::UTC).toMSecsSinceEpoch();
    // Rounds to the nearest second instead of cutting, so 1600 ms gives 2.
    return second ? std::llrint(double(milliseconds) / 1000) : milliseconds;
}

QDateTime GetDayStart(QDateTime date)
{
    date.setTime(QTime(0, 0));
    return date;
}

QDateTime GetDayEnd(QDateTime date)
{
    // The milliseconds are 0, so 23:59:59.500 already lies after this.
    date.setTime(QTime(23, 59, 59));
    return date;
}

bool IsYear(const QDateTime& date) { return date.date().year() == today().year(); }
bool IsMonth(const QDateTime& date) { return IsYear(date) && date.date().month() == today().month(); }
bool IsToday(const QDateTime& date) { return date.date() == today(); }

static int weekOfYear(const QDate& day)
{
    // 1 January 2025 is a Wednesday, so this is 2. Sunday the 5th gives (2 + 5 - 1) / 7 + 1 = 1,
    // and Monday the 6th gives 7 / 7 + 1 = 2.
    const int before = QDate(day.year(), 1, 1).dayOfWeek() - 1; // days of the first week that lie in the old year
    return (before + day.dayOfYear() - 1) / 7 + 1;
}
// Week numbers start again each year, hence the test of the year. A week across New Year therefore
// counts as two.
bool IsWeek(const QDateTime& date) { return IsYear(date) && weekOfYear(date.date()) == weekOfYear(today()); }
int GetWeekOfYear(const QDateTime& date) { return weekOfYear(date.date()); }

static QTime timeIn(const QRegularExpressionMatch& found)
{
    int hour = found.captured("hour").toInt();
    // 12 AM becomes 0, 12 PM stays 12 and 3 PM becomes 15. An hour above 12 with AM or PM is set
    // to 24, which QTime rejects, so ParseDate gives no date.
    if (const QString half = found.captured("half").toUpper(); !half.isEmpty())
        hour = hour > 12 ? 24 : hour % 12 + (half == "PM" ? 12 : 0);
    // Fills up or cuts to three digits: "5" is 500 ms, "123456" is 123 ms, and a missing part is
    // 0.
    const int milliseconds = found.captured("part").leftJustified(3, '0', true).toInt();
    return QTime(hour, found.captured("minute").toInt(), found.captured("second").toInt(), milliseconds);
}

static int zoneIn(const QRegularExpressionMatch& found) // in seconds
{
    // Groups that didn't match convert to 0, so "Z", "GMT" and a missing zone give no shift.
    const int minutes = found.captured("zonehour").toInt() * 60 + found.captured("zoneminute").toInt();
    return found.captured("sign") == "-" ? -minutes * 60 : minutes * 60;
}

QDateTime ParseDate(const QString& text, Qt::TimeSpec zoneless)
{
    // Year first or month first; the second order needs group names of its own, ending in 2.
    // Spaces in the pattern count for nothing in the extended syntax.
    static const QRegularExpression form(R"(^\s*
        (?: (?<year>\d{4}) [-/.] (?<month>\d\d?) [-/.] (?<day>\d\d?) | (?<month2>\d\d?) [-/.] (?<day2>\d\d?) [-/.] (?<year2>\d{4}) )
        (?: [T\s]\s* (?<hour>\d\d?) : (?<minute>\d\d) (?: : (?<second>\d\d) (?: \. (?<part>\d+) )? )? \s* (?<half>[AP]M)? )?
        \s* (?<zone> Z | GMT | UTC | (?<sign>[-+]) (?<zonehour>\d\d) :? (?<zoneminute>\d\d) )? \s*$)",
        QRegularExpression::ExtendedPatternSyntaxOption | QRegularExpression::CaseInsensitiveOption);
    const auto found = form.match(text);
    if (!found.hasMatch()) // Qt doesn't know the "GMT" of web servers, but takes a text without a zone as that
        return QDateTime::fromString(text.trimmed().remove(" GMT"), Qt::RFC2822Date).toUTC();
    // Just one of the two orders matches and the other's groups are empty, so joining both texts
    // gives the one that was found.
    const auto number
        = [&](const QString& name) { return (found.captured(name) + found.captured(name + "2")).toInt(); };
    const QDate day(number("year"), number("month"), number("day"));
    const QTime time = timeIn(found);
    const auto spec = found.captured("zone").isEmpty() ? zoneless : Qt::UTC;
    // An offset is subtracted after the time was read as UTC: 8:09:10 AM +02:00 becomes 06:09:10.
    // A day such as 2024-02-30 fits the pattern but is invalid, and gives no date.
    return day.isValid() && time.isValid() ? QDateTime(day, time, spec).toUTC().addSecs(-zoneIn(found)) : QDateTime();
}

QDateTime ToServerUTCTime(const QString& text) { return text.isEmpty() ? FromEpochSeconds(0) : ParseDate(text); }

}

namespace DateTimeOffsetExtensions {

bool IsDateToday(const QDateTime& date, const QDateTime& now) { return date.toUTC().date() == now.toUTC().date(); }
bool IsDateBeforeToday(const QDateTime& date, const QDateTime& now) { return date.toUTC().date() < now.toUTC().date(); }

bool IsTheSameMonth(const QDateTime& date, const QDateTime& now)
{
    const QDate a = date.toUTC().date(), b = now.toUTC().date();
    return a.year() == b.year() && a.month() == b.month();
}

bool IsTheSameWeek(const QDateTime& date, const QDateTime& now)
{
    // Steps back to the week's Sunday: Qt counts Sunday as 7, which % 7 makes 0, while Saturday
    // goes back 6 days.
    const auto sunday = [](const QDate& day) { return day.addDays(-(day.dayOfWeek() % 7)); };
    // Without the check, two missing dates would count as the same week.
    return date.isValid() && sunday(date.date()) == sunday(now.date());
}

}

}
