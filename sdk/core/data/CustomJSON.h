// JSON as people write tables by hand: comments from # or / to the end of the line, commas where one likes, any text
// behind the end. Only a number with a point may have an exponent.
#pragma once
#include "engine/data/Json.h"

namespace Quelto::CustomJSON {

// With `omitError`, lists and objects with a syntax error become null; without it, they throw an Error that tells the
// place. A malformed number or \u always throws.
Json Deserialize(const QString& text, bool omitError = false);
QString Serialize(const Json& value, bool toUnicodeString = false); // true: only plain ASCII, the rest as \u00e9

// A value as text, truth or number. Texts that hold one convert, nothing is 0, everything else is an Error.
QString s(const Json& value);
bool b(const Json& value);
qint64 l(const Json& value);
int i(const Json& value);
int si(const Json& value); // has 16 bits
double d(const Json& value);
float f(const Json& value);

// A member as text, truth or number. The fallback counts only if it is absent or null.
QString GetString(const Json& object, std::string_view key, const QString& fallback = {});
bool GetBool(const Json& object, std::string_view key, bool fallback = false);
qint64 GetLong(const Json& object, std::string_view key, qint64 fallback = 0);
int GetInt(const Json& object, std::string_view key, int fallback = 0);
double GetDouble(const Json& object, std::string_view key, double fallback = 0);
float GetFloat(const Json& object, std::string_view key, float fallback = 0);

// Changes that Json itself has no operation for. A value of another kind stays as it is.
void Set(Json& list, qsizetype index, Json item); // the list grows up to there with nulls
void RemoveAt(Json& list, qsizetype index);
void Remove(Json& object, std::string_view key);
void ChangeKeyName(Json& object, std::string_view before, std::string_view after); // null stays where it is

}
