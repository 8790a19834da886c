// Values of any kind, a member of a document or a text from outside, as the type that is needed. A text that holds a
// number counts as one.
#pragma once
#include "engine/data/Json.h"
#include "sdk/core/run/Error.h"
#include <QDateTime>
#include <QMetaEnum>
#include <optional>

namespace Quelto::ConvertExtensions {

QString Text(const Json& value); // "12", "1.5", "True", the text itself, JSON of a list; null where there is nothing

// The number that a text holds, nothing else but white space around it.
template <class T> std::optional<T> Parse(const QString& text);

// These give the fallback for a value that can't be read.
inline int Int(const Json& value, int fallback = 0) { return Parse<int>(Text(value)).value_or(fallback); }
inline uint UInt(const Json& value, uint fallback = 0) { return Parse<uint>(Text(value)).value_or(fallback); }
inline qint64 Long(const Json& value, qint64 fallback = 0) { return Parse<qint64>(Text(value)).value_or(fallback); }
inline quint64 ULong(const Json& value, quint64 fallback = 0) { return Parse<quint64>(Text(value)).value_or(fallback); }
inline float Float(const Json& value, float fallback = 0) { return Parse<float>(Text(value)).value_or(fallback); }
inline double Double(const Json& value, double fallback = 0) { return Parse<double>(Text(value)).value_or(fallback); }
bool Bool(const Json& value, bool fallback = false); // true is "true", "t", "x" or "1"; "false" gives the fallback too

// Throws an Error if the value can't be read. Numbers are rounded, true is 1, only "true" and "false" are truths.
template <class T> T Require(const Json& value);

QList<int> ToIntArray(const QStringList& texts);        // 0 for texts that are no numbers
QDateTime ConvertUtcToDateTime(const QString& seconds); // since 1970; the device's time if the text is no number
QString ConvertJsonString(const QString& json);         // indented for people to read; an Error where it is damaged

// Finds a kind by name or number. An unknown one costs a log line and gives the first kind, 0.
template <class Enum> Enum GetEnumValue(const QString& text, bool ignoreCase = false);

int enumValue(const QMetaEnum& kinds, const QString& text, bool ignoreCase);
template <class Enum> Enum GetEnumValue(const QString& text, bool ignoreCase)
{
    return Enum(enumValue(QMetaEnum::fromType<Enum>(), text, ignoreCase));
}

}
