/*
 * Holds values in memory in front of SaveUtils: a setter writes to both, and a getter first calls
 * Exists(), which fetches a key that isn't in memory yet. Getters turn the held value into text
 * and parse that, so a number can be read as a string and the other way round. A value once held
 * is not read from the store again until Delete(), DeleteAll() or Clear() drops it.
 */
#include "sdk/core/saving/SaveDB.h"
#include "sdk/core/data/ConvertExtensions.h"
#include "sdk/core/saving/SaveUtils.h"

namespace Quelto {
// The phone gives a value only if it is asked for as the right kind. A SaveDB doesn't know that, so this tries all.
static QVariant load(const QString& id)
{
    // The null default marks a key that holds no text, so an empty text that was saved still
    // counts as one.
    if (const QString text = SaveUtils::GetString(id, QString()); !text.isNull())
        return text;
    // If the key holds no long, the two calls give back their different defaults, 0 and 1. A saved
    // 7 gives 7 both times, and so is known to be real.
    if (const qint64 number = SaveUtils::GetLong(id, 0); number == SaveUtils::GetLong(id, 1))
        return number;
    return SaveUtils::GetBool(id);
}

static QString textOf(const QVariant& value)
{
    // QVariant itself would write "true" and "false" in small letters.
    if (value.typeId() == QMetaType::Bool)
        return value.toBool() ? "True" : "False";
    return value.typeId() == QMetaType::Float ? SaveUtils::FloatText(value.toFloat()) : value.toString();
}

SaveDB::SaveDB(const QString& name) : name(name), useSubmeter(!name.isEmpty()) {}

bool SaveDB::Exists(const QString& key)
{
    if (data.contains(key))
        return true;
    if (!SaveUtils::HasKey(GetID(key)))
        return false;
    data[key] = load(GetID(key));
    return true;
}

void SaveDB::Delete(const QString& key)
{
    data.remove(key);
    if (SaveUtils::HasKey(GetID(key)))
        SaveUtils::DeleteKey(GetID(key));
}

void SaveDB::DeleteAll()
{
    // The keys are known only from the memory, so the store has to be emptied before the table is.
    for (const QString& key : data.keys())
        SaveUtils::DeleteKey(GetID(key));
    data.clear();
}

void SaveDB::SetInt(const QString& key, int value)
{
    data[key] = value;
    SaveUtils::SetInt(GetID(key), value);
}

void SaveDB::SetString(const QString& key, const QString& value)
{
    // load() takes a null text for none at all, so null is turned into an empty text before it is
    // kept.
    const QString text = value.isNull() ? "" : value;
    data[key] = text;
    SaveUtils::SetString(GetID(key), text);
}

void SaveDB::SetLong(const QString& key, qint64 value)
{
    data[key] = value;
    SaveUtils::SetLong(GetID(key), value);
}

void SaveDB::SetFloat(const QString& key, float value)
{
    data[key] = value;
    SaveUtils::SetFloat(GetID(key), value);
}

void SaveDB::SetBool(const QString& key, bool value)
{
    data[key] = value;
    SaveUtils::SetBool(GetID(key), value);
}

int SaveDB::GetInt(const QString& key, int defaultValue)
{
    // A text that is no whole number gives 0, not the default: a saved 3.0 has the text "3" and
    // reads as 3, while 2.5 reads as 0.
    return Exists(key) ? textOf(data[key]).toInt() : defaultValue;
}

QString SaveDB::GetString(const QString& key, const QString& defaultValue)
{
    return Exists(key) ? textOf(data[key]) : defaultValue;
}

qint64 SaveDB::GetLong(const QString& key, qint64 defaultValue)
{
    return Exists(key) ? textOf(data[key]).toLongLong() : defaultValue;
}

float SaveDB::GetFloat(const QString& key, float defaultValue)
{
    return Exists(key) ? textOf(data[key]).toFloat() : defaultValue;
}

bool SaveDB::GetBool(const QString& key, bool defaultValue)
{
    return Exists(key) ? ConvertExtensions::Bool(textOf(data[key])) : defaultValue;
}
}
