#include "sdk/core/data/ConvertExtensions.h"
#include "sdk/core/data/DateTimeExtensions.h"
#include "sdk/core/data/JsonUtil.h"
#include "sdk/core/reports/LogUtils.h"
#include "sdk/core/time/TimerSystem.h"
#include <QLocale>
#include <cmath>
#include <utility>

namespace Quelto::ConvertExtensions {

static std::optional<qint64> wholeNumber(const Json& value) // the nearest; none: `value` is no number
{
    const qint64 whole = value.toInt(0);
    return whole == value.toInt(1) ? std::optional(whole) : std::nullopt; // not equal: both gave their fallback
}

QString Text(const Json& value)
{
    if (value.isNull())
        return {};
    if (value.isText())
        return value.toQString();
    if (const auto whole = wholeNumber(value); whole && double(*whole) == value.toDouble())
        return QString::number(*whole);
    if (value.isNumber())
        return QString::number(value.toDouble(), 'g', QLocale::FloatingPointShortest);
    if (value.isArray() || value.isObject())
        return QString::fromStdString(value.write());
    return value.toBool() ? "True" : "False";
}

template <class T> std::optional<T> Parse(const QString& text)
{
    bool ok = false;
    if constexpr (std::is_floating_point_v<T>) {
        const T value = T(text.toDouble(&ok));
        ok = ok && std::isfinite(value); // "nan" would spread through everything that is reckoned with it
        return ok ? std::optional(value) : std::nullopt;
    } else {
        const auto value = std::is_signed_v<T> ? text.toLongLong(&ok) : qint64(text.toULongLong(&ok));
        ok = ok && (sizeof(T) == sizeof(value) || std::in_range<T>(value));
        return ok ? std::optional(T(value)) : std::nullopt;
    }
}
template std::optional<int> Parse(const QString&);
template std::optional<uint> Parse(const QString&);
template std::optional<qint64> Parse(const QString&);
template std::optional<quint64> Parse(const QString&);
template std::optional<float> Parse(const QString&);
template std::optional<double> Parse(const QString&);

bool Bool(const Json& value, bool fallback)
{
    const QString text = Text(value).toLower();
    return text == "true" || text == "t" || text == "x" || text == "1" || fallback;
}

template <class T> static std::optional<T> read(const Json& value)
{
    if (value.isText())
        return Parse<T>(value.toQString());
    if (!value.isNumber())
        return value == true || value == false ? std::optional(T(value.toBool())) : std::nullopt;
    if constexpr (std::is_floating_point_v<T>) {
        return T(value.toDouble());
    } else {
        const auto whole = wholeNumber(value);
        return whole && std::in_range<T>(*whole) ? std::optional(T(*whole)) : std::nullopt;
    }
}

template <> std::optional<bool> read(const Json& value)
{
    if (value.isNumber())
        return value.toDouble() != 0;
    const QString text = Text(value).trimmed().toLower();
    return text == "true" || text == "false" ? std::optional(text == "true") : std::nullopt;
}

template <> std::optional<QString> read(const Json& value) { return Text(value); }

template <class T> T Require(const Json& value)
{
    if (const auto found = read<T>(value))
        return *found;
    throw Error("'" + Text(value).left(30) + "' does not convert");
}
template bool Require(const Json&);
template short Require(const Json&);
template int Require(const Json&);
template uint Require(const Json&);
template qint64 Require(const Json&);
template float Require(const Json&);
template double Require(const Json&);
template QString Require(const Json&);

QList<int> ToIntArray(const QStringList& texts)
{
    QList<int> numbers;
    for (const QString& text : texts)
        numbers.append(Int(text));
    return numbers;
}

QDateTime ConvertUtcToDateTime(const QString& text)
{
    if (const auto seconds = Parse<qint64>(text))
        if (const QDateTime date = DateTimeExtensions::FromEpochSeconds(*seconds); date.isValid())
            return date;
    LogUtils::ErrorMessage("[ConvertUtcToDateTime] error!" + text);
    return TimerSystem::UtcNow();
}

QString ConvertJsonString(const QString& text)
{
    const Json value = JsonUtil::Parse(text.trimmed());
    return value.isNull() ? text : QString::fromStdString(value.write(4));
}

int enumValue(const QMetaEnum& kinds, const QString& text, bool ignoreCase)
{
    const QString wanted = text.trimmed();
    const auto number = Parse<int>(wanted);
    for (int i = 0; i < kinds.keyCount(); ++i)
        if (number == kinds.value(i)
            || wanted.compare(QLatin1String(kinds.key(i)), ignoreCase ? Qt::CaseInsensitive : Qt::CaseSensitive) == 0)
            return kinds.value(i);
    if (!text.isEmpty())
        LogUtils::ErrorMessage(QString("Error when trying to parse enum value from string [%1] with enum type [%2]")
                                   .arg(text, QLatin1String(kinds.enumName())));
    return 0;
}

}
