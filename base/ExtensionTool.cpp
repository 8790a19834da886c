#include "base/ExtensionTool.h"
#include "base/TimeManager.h"
#include <QLocale>
#include <QUuid>

QString ExtensionTool::GetFormatTime(std::chrono::milliseconds span)
{
    const qint64 seconds = span.count() / 1000, days = seconds / 86400;
    const std::pair<qint64, char> units[]
        = { { days, 'd' }, { seconds / 3600 % 24, 'h' }, { seconds / 60 % 60, 'm' }, { days ? 0 : seconds % 60, 's' } };
    QString text;
    int shown = 0;
    for (const auto& [number, unit] : units)
        if (number > 0 && ++shown <= 2)
            text += QString::number(number) + unit;
    return text;
}

int ExtensionTool::SumInRange(int count, int more)
{
    using Range = std::numeric_limits<int>;
    return int(std::clamp<qint64>(qint64(count) + more, Range::min(), Range::max()));
}

QString ExtensionTool::toAbbr(qint64 number)
{
    const QLocale english(QLocale::English);
    if (number < 10000)
        return english.toString(number);
    float shown = number / 1000.f;
    const char* unit = "k";
    for (const char* larger : { "m", "b" })
        if (shown >= 1000) {
            shown /= 1000;
            unit = larger;
        }
    return english.toString(shown, 'f', 0) + unit;
}

QDateTime ExtensionTool::TodayZeroUtcTime(bool isServerTime)
{
    return Quelto::DateTimeExtensions::GetDayStart(isServerTime ? TimeManager::ServerUtcNow() : TimeManager::UtcNow());
}

bool ExtensionTool::IsDateSmallerThanNow(const QDateTime& date) { return date <= TimeManager::UtcNow(); }

std::chrono::milliseconds ExtensionTool::RemainTime(const QDateTime& date) { return date - TimeManager::UtcNow(); }

std::optional<int> ExtensionTool::TryCompareAppVersion(const QString& version1, const QString& version2)
{
    if (version1.isEmpty() || version2.isEmpty())
        return std::nullopt;
    const QStringList first = version1.split('.'), second = version2.split('.');
    for (qsizetype i = 0; i < 4; ++i) {
        if (i >= first.size() || i >= second.size())
            return (i < first.size()) - (i < second.size());
        bool isNumber1, isNumber2;
        const int number1 = first[i].toInt(&isNumber1), number2 = second[i].toInt(&isNumber2);
        if (!isNumber1 || !isNumber2)
            return std::nullopt;
        if (number1 != number2)
            return number1 < number2 ? -1 : 1;
    }
    return 0;
}

QString ExtensionTool::GenerateUniqueID()
{
    return QString::number(TimeManager::UtcNow().toMSecsSinceEpoch()) + QUuid::createUuid().toString(QUuid::Id128);
}

QColor ExtensionTool::GetUIBtnLabelEffectColor(MergeUILabelType kind)
{
    using enum MergeUILabelType;
    if (kind <= Purple3)
        return { 125, 8, 140 };
    if (kind <= Grey3)
        return { 0, 0, 0 };
    if (kind >= Blue0 && kind <= Blue3)
        return { 8, 89, 140 };
    if (kind == Brown)
        return { 175, 70, 74 };
    if (kind == Cyan)
        return { 83, 101, 131 };
    return { 10, 99, 5 }; // for green labels, and for red ones, too
}
