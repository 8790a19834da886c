// Short forms of times and large numbers, tests of dates, and other small answers that many features ask for.
#pragma once
#include "sdk/core/data/DateTimeExtensions.h"
#include <QColor>
#include <chrono>
#include <optional>

enum class MergeUILabelType {
    Purple1,
    Purple2,
    Purple3,
    Grey1,
    Grey2,
    Grey3,
    Green1,
    Green2,
    Green3,
    Blue0,
    Blue1,
    Blue2,
    Blue3,
    Red1,
    Red2,
    Red3,
    Brown,
    Cyan
};

namespace ExtensionTool {

QString GetFormatTime(std::chrono::milliseconds span); // two units at most: "1d2h", "2h10s"; empty for nothing or less
QString toAbbr(qint64 number);                         // 9,999, 10k, 3b
int SumInRange(int count, int more); // stops at the highest number, where a plain sum would turn negative

QDateTime TodayZeroUtcTime(bool isServerTime = true); // today's first moment
using namespace Quelto::DateTimeOffsetExtensions;     // IsDateToday, IsDateBeforeToday, IsTheSameMonth, IsTheSameWeek
bool IsDateSmallerThanNow(const QDateTime& date);     // true for this very moment, too
std::chrono::milliseconds RemainTime(const QDateTime& date); // negative: the date has passed

// Below 0: the first one is older. 1.2 is older than 1.2.0; only the first four numbers count.
std::optional<int> TryCompareAppVersion(const QString& version1, const QString& version2);
QString GenerateUniqueID(); // the time and 32 random digits

QColor GetUIBtnLabelEffectColor(MergeUILabelType kind); // the shadow of a button's text

}
