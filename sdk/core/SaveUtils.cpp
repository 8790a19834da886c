/*
 * Saves values by key in the phone's store. Getters that are asked to be compatible first move a
 * value that is still in the old preferences, then read the phone's store as usual. Floats are the
 * exception among the types: they are stored as text. The calls ending in 2 work within a named
 * collection and don't look at the preferences.
 */
#include "sdk/core/SaveUtils.h"
#include "sdk/bridge/BraxoSdk.h"
#include <charconv>

namespace Quelto {
static BraxoSdkBase& phone() { return BraxoSdk::Instance(); }

// Without the phone's store the old value stays where it is.
template <class Save> static void moveOld(const QString& key, bool compatible, const Save& save)
{
    // A value already in the phone's store wins, so an old one can't overwrite it.
    if (!compatible || phone().MMContainsKey(key) || !preferences().Has(key))
        return;
    save();
    // The old value goes only when the new one can be found; otherwise the next compatible read
    // tries again.
    if (phone().MMContainsKey(key))
        preferences().Remove(key);
}

void SaveUtils::SetString(const QString& key, const QString& value) { phone().MMSetStringValue(key, value); }
QString SaveUtils::GetString(const QString& key, const QString& defaultvalue, bool compatible)
{
    moveOld(key, compatible, [&] { SetString(key, preferences().GetString(key, "")); });
    return phone().MMGetStringValue(key, defaultvalue);
}

void SaveUtils::SetInt(const QString& key, int value) { phone().MMSetIntValue(key, value); }
int SaveUtils::GetInt(const QString& key, int defaultvalue, bool compatible)
{
    moveOld(key, compatible, [&] { SetInt(key, preferences().GetInt(key, 0)); });
    return phone().MMGetIntValue(key, defaultvalue);
}

void SaveUtils::SetLong(const QString& key, qint64 value) { phone().MMSetLongValue(key, value); }
qint64 SaveUtils::GetLong(const QString& key, qint64 defaultvalue, bool compatible)
{
    // The preferences hold longs as text. Text that is no whole number is moved as 0.
    moveOld(key, compatible, [&] { SetLong(key, preferences().GetString(key, "").toLongLong()); });
    return phone().MMGetLongValue(key, defaultvalue);
}

void SaveUtils::SetBool(const QString& key, bool value) { phone().MMSetBoolValue(key, value); }
bool SaveUtils::GetBool(const QString& key, bool defaultvalue, bool compatible)
{
    // The preferences hold bools as numbers, and only 1 counts as true.
    moveOld(key, compatible, [&] { SetBool(key, preferences().GetInt(key, 0) == 1); });
    return phone().MMGetBoolValue(key, defaultvalue);
}

QString SaveUtils::FloatText(float value)
{
    char text[32];
    // Without a format, to_chars writes the shortest text that reads back as the same float, such
    // as "0.1" for 0.1f, whatever the locale. It adds no closing zero, so the length comes from
    // the returned pointer.
    return QString::fromLatin1(text, std::to_chars(text, text + sizeof text, value).ptr - text);
}

void SaveUtils::SetFloat(const QString& key, float value) { SetString(key, FloatText(value)); }
float SaveUtils::GetFloat(const QString& key, float defaultvalue, bool compatible)
{
    // This has to come before GetString, so that the old value is read as a float and not as text.
    moveOld(key, compatible, [&] { SetFloat(key, preferences().GetFloat(key, 0)); });
    // The default takes the way through text too and comes back unchanged.
    return GetString(key, FloatText(defaultvalue)).toFloat();
}

bool SaveUtils::HasKey(const QString& key, bool compatible)
{
    // Looks in both places but moves nothing, so the value may still be in the preferences after a
    // true.
    return phone().MMContainsKey(key) || (compatible && preferences().Has(key));
}

void SaveUtils::DeleteKey(const QString& key, bool compatible)
{
    // Both places have to be cleared, or the next compatible read would bring the old value back.
    phone().MMRemoveKey(key);
    if (compatible)
        preferences().Remove(key);
}

// Leaves the preferences as they are.
void SaveUtils::DeleteAll() { phone().MMDeleteAll(); }

void SaveUtils::CreateID(const QString& collectionName) { phone().MMStoreWithId(collectionName); }

bool SaveUtils::HasKey2(const QString& collectionName, const QString& key)
{
    return phone().MMContainsKey2(collectionName, key);
}

void SaveUtils::DeleteKey2(const QString& collectionName, const QString& key)
{
    phone().MMRemoveKey2(collectionName, key);
}

void SaveUtils::SetString2(const QString& collectionName, const QString& key, const QString& value)
{
    phone().MMSetStringValue2(collectionName, key, value);
}

QString SaveUtils::GetString2(const QString& collectionName, const QString& key, const QString& defaultvalue)
{
    return phone().MMGetStringValue2(collectionName, key, defaultvalue);
}

void SaveUtils::SetInt2(const QString& collectionName, const QString& key, int value)
{
    phone().MMSetIntValue2(collectionName, key, value);
}

int SaveUtils::GetInt2(const QString& collectionName, const QString& key, int defaultvalue)
{
    return phone().MMGetIntValue2(collectionName, key, defaultvalue);
}

void SaveUtils::SetLong2(const QString& collectionName, const QString& key, qint64 value)
{
    phone().MMSetLongValue2(collectionName, key, value);
}

qint64 SaveUtils::GetLong2(const QString& collectionName, const QString& key, qint64 defaultvalue)
{
    return phone().MMGetLongValue2(collectionName, key, defaultvalue);
}

void SaveUtils::SetBool2(const QString& collectionName, const QString& key, bool value)
{
    phone().MMSetBoolValue2(collectionName, key, value);
}

bool SaveUtils::GetBool2(const QString& collectionName, const QString& key, bool defaultvalue)
{
    return phone().MMGetBoolValue2(collectionName, key, defaultvalue);
}

void SaveUtils::SetFloat2(const QString& collectionName, const QString& key, float value)
{
    // Stored as text like the floats outside collections, so it must be read with GetFloat2 or
    // GetString2.
    SetString2(collectionName, key, FloatText(value));
}

float SaveUtils::GetFloat2(const QString& collectionName, const QString& key, float defaultvalue)
{
    return GetString2(collectionName, key, FloatText(defaultvalue)).toFloat();
}
}
