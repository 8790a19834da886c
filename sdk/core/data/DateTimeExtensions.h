// Days, weeks and months of the game's clock. All dates are in UTC; "no date" is an invalid QDateTime, and is earlier
// than every other.
#pragma once
#include <QDateTime>

namespace Quelto::DateTimeExtensions {

bool& useServiceTime(); // true: "now" is the corrected time of the server, false: the device's

QDateTime FromEpochSeconds(qint64 seconds); // no date outside the years 1 to 9999
QDateTime FromEpochMilliseconds(qint64 milliseconds);
qint64 GetUTCNowTimestamp(bool second); // the device's clock, in seconds or milliseconds
qint64 GetUTCTimestamp(const QDateTime& date, bool second);

QDateTime GetDayStart(QDateTime date);
QDateTime GetDayEnd(QDateTime date); // the day's last full second

bool IsYear(const QDateTime& date); // in the same year as now, and so on
bool IsMonth(const QDateTime& date);
bool IsWeek(const QDateTime& date);
bool IsToday(const QDateTime& date);
int GetWeekOfYear(const QDateTime& date); // from Monday; the first one holds 1 January

// "2024-03-05T08:09:10Z", "3/5/2024 8:09:10 AM +02:00", "2024/03/05", "Tue, 05 Mar 2024 08:09:10 GMT". A text without a
// zone is in UTC or, if asked for, Qt::LocalTime. Any other text gives no date.
QDateTime ParseDate(const QString& text, Qt::TimeSpec zoneless = Qt::UTC);
QDateTime ToServerUTCTime(const QString& text); // ParseDate, but 1970 for an empty text

}

namespace Quelto::DateTimeOffsetExtensions {

bool IsDateToday(const QDateTime& date, const QDateTime& now);
bool IsTheSameMonth(const QDateTime& date, const QDateTime& now);
bool IsDateBeforeToday(const QDateTime& date, const QDateTime& now);
bool IsTheSameWeek(const QDateTime& date, const QDateTime& now); // Sunday to Saturday, unlike the weeks above

}
