/*
 * Converts dates, numbers and pairs to and from the texts that records carry. Reading goes through
 * ConvertExtensions or ParseDate, and the date and pair readers turn a failure into an empty
 * value, so that one bad member doesn't stop the rest of the record.
 */
#include "sdk/core/data/JsonConverters.h"
#include "sdk/core/data/ConvertExtensions.h"
#include "sdk/core/data/DateTimeExtensions.h"
#include <QLocale>
#include <charconv>

namespace Quelto {

Json DateTimeOffsetStringJsonConverter::Write(const QDateTime& date)
{
    return date.isValid() ? QString::number(date.toMSecsSinceEpoch()) : "";
}

QDateTime DateTimeOffsetStringJsonConverter::Read(const Json& value)
{
    const auto milliseconds = ConvertExtensions::Parse<qint64>(ConvertExtensions::Text(value));
    // The range check applies here too, so the "no date" number of old saves comes back as an
    // invalid date.
    return milliseconds ? DateTimeExtensions::FromEpochMilliseconds(*milliseconds) : QDateTime();
}

Json DateTimeOffsetString2JsonConverter::Write(const QDateTime& date)
{
    // The fixed "+00:00" is true only because of toUTC() before it. The C locale keeps AM and PM
    // the same on every device. Milliseconds are lost.
    return date.isValid() ? QLocale::c().toString(date.toUTC(), "M/d/yyyy h:mm:ss AP") + " +00:00" : "";
}

QDateTime DateTimeOffsetString2JsonConverter::Read(const Json& value)
{
    return DateTimeExtensions::ParseDate(value.toQString());
}

Json LongStringJsonConverter::Write(qint64 value) { return QString::number(value); }
qint64 LongStringJsonConverter::Read(const Json& value) { return ConvertExtensions::Long(value); }

Json FloatStringJsonConverter::Write(float value)
{
    char digits[32]; // the fewest digits that give the same float again
    // to_chars writes no closing zero, so the returned end pointer limits the text.
    return std::string(digits, std::to_chars(digits, std::end(digits), value).ptr);
}
float FloatStringJsonConverter::Read(const Json& value) { return ConvertExtensions::Float(value); }

Json Vector2IntStringJsonConverter::Write(IntVector2 value)
{
    return value == IntVector2() ? "" : QString("(%1,%2)").arg(value.x).arg(value.y);
}

IntVector2 Vector2IntStringJsonConverter::Read(const Json& value)
{
    using ConvertExtensions::Require;
    const QString text = value.toQString();
    // Drops the first and last character before splitting: "(3,-4)" becomes "3" and "-4". The
    // brackets themselves are checked below.
    const QStringList parts = text.mid(1, text.size() - 2).split(',');
    try {
        if (text.startsWith('(') && text.endsWith(')') && parts.size() == 2)
            return { Require<int>(parts[0]), Require<int>(parts[1]) };
        // Any other form is tried as an object, such as {"x":3,"y":-4}.
        const Json members = Json::parse(text.toUtf8());
        return { Require<int>(members["x"]), Require<int>(members["y"]) };
    } catch (const Error&) {
        // One bad part discards both, so no half-read pair comes out.
        return {};
    }
}

}
