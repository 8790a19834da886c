/*
 * Reads members of loosely typed JSON and holds a few small helpers. The numeric getters share one
 * path, which turns the member into text and parses that as the wanted type; truths and texts have
 * their own.
 */
#include "sdk/core/data/DataExtensions.h"
#include "sdk/core/data/ConvertExtensions.h"
#include "sdk/core/time/TimerSystem.h"
#include <QCryptographicHash>
#include <QLocale>

namespace Quelto::DataExtensions {

// T follows from the fallback's type. The fallback stands in just for an absent member; one that
// is there but doesn't parse gives 0.
template <class T> static T member(const Json& object, std::string_view key, T fallback)
{
    const Json* value = object.find(key);
    return value ? ConvertExtensions::Parse<T>(ConvertExtensions::Text(*value)).value_or(0) : fallback;
}

int GetInt(const Json& object, std::string_view key, int fallback) { return member(object, key, fallback); }
uint GetUInt(const Json& object, std::string_view key, uint fallback) { return member(object, key, fallback); }
qint64 GetLong(const Json& object, std::string_view key, qint64 fallback) { return member(object, key, fallback); }
quint64 GetUlong(const Json& object, std::string_view key, quint64 fallback) { return member(object, key, fallback); }
float GetFloat(const Json& object, std::string_view key, float fallback) { return member(object, key, fallback); }

bool GetBool(const Json& object, std::string_view key, bool fallback)
{
    const Json* value = object.find(key);
    return value ? ConvertExtensions::Bool(*value) : fallback;
}

QString GetString(const Json& object, std::string_view key, const QString& fallback)
{
    // Looked up by value and not by pointer, so that absent and null end in the same test.
    const Json& value = object[key];
    return value.isNull() ? fallback : ConvertExtensions::Text(value);
}

QString CalculateMD5Hash(const QString& text)
{
    return QString::fromLatin1(QCryptographicHash::hash(text.toUtf8(), QCryptographicHash::Md5).toHex());
}

QString FloatToPercent(float number)
{
    // Rounds in hundredths of a percent: 0.1234 becomes 1234, then 12.34. The English locale
    // groups thousands, so 12.5 gives "1,250.00%".
    return QLocale(QLocale::English).toString(std::rint(double(number) * 10000) / 100, 'f', 2) + "%";
}

bool IsConfigWeeksContainToday(const QList<int>& configWeeks)
{
    return !configWeeks.isEmpty() && configWeeks.contains(TimerSystem::ServerUtcNow().date().dayOfWeek());
}

}
