/*
 * Passes reads and writes on to the phone's store through BraxoSdk, and adds floats and lists,
 * which are kept there as text. A read with `compatible` first lets moveOld() bring an old
 * preference over and then reads the store, so both cases end in the same place. GetList() and
 * GetNames() also cope with text that doesn't parse: they save a copy by SetAside() and return the
 * parts that can still be read.
 */
#include "sdk/core/saving/SaveUtils.h"
#include "engine/data/SavingTrouble.h"
#include "sdk/bridge/BraxoSdk.h"
#include <QRegularExpression>
#include <charconv>

namespace Quelto {
static BraxoSdkBase& phone() { return BraxoSdk::Instance(); }

// An old value of another kind stays where it is, and so do all while the phone's store is missing.
template <class Old, class Save> static void moveOld(const QString& key, bool compatible, const Save& save)
{
    // A value that is already in the phone's store wins over the old one, which is then neither
    // read nor removed.
    if (!compatible || phone().MMContainsKey(key))
        return;
    if (const auto old = preferences().Find<Old>(key)) {
        save(*old);
        // The preference goes only when the store shows that it has the key. If saving failed, the
        // old value is still there for the next compatible read.
        if (phone().MMContainsKey(key))
            preferences().Remove(key);
    }
}

void SaveUtils::SetString(const QString& key, const QString& value) { phone().MMSetStringValue(key, value); }
QString SaveUtils::GetString(const QString& key, const QString& defaultvalue, bool compatible)
{
    moveOld<QString>(key, compatible, [&](const QString& old) { SetString(key, old); });
    return phone().MMGetStringValue(key, defaultvalue);
}

void SaveUtils::SetInt(const QString& key, int value) { phone().MMSetIntValue(key, value); }
int SaveUtils::GetInt(const QString& key, int defaultvalue, bool compatible)
{
    moveOld<int>(key, compatible, [&](int old) { SetInt(key, old); });
    return phone().MMGetIntValue(key, defaultvalue);
}

void SaveUtils::SetLong(const QString& key, qint64 value) { phone().MMSetLongValue(key, value); }
qint64 SaveUtils::GetLong(const QString& key, qint64 defaultvalue, bool compatible)
{
    // Longs lie in the preferences as text, not as numbers. A text that is no number moves over as
    // 0.
    moveOld<QString>(key, compatible, [&](const QString& old) { SetLong(key, old.toLongLong()); });
    return phone().MMGetLongValue(key, defaultvalue);
}

void SaveUtils::SetBool(const QString& key, bool value) { phone().MMSetBoolValue(key, value); }
bool SaveUtils::GetBool(const QString& key, bool defaultvalue, bool compatible)
{
    // Bools lie in the preferences as ints: 1 is true, and any other number is false.
    moveOld<int>(key, compatible, [&](int old) { SetBool(key, old == 1); });
    return phone().MMGetBoolValue(key, defaultvalue);
}

QString SaveUtils::FloatText(float value)
{
    // The fixed format has no exponent, so 1e-7 becomes 0.0000001. Even the longest floats, tiny
    // ones with many zeros, need fewer than 64 characters, so the error code of to_chars isn't
    // looked at.
    char text[64];
    const char* end = std::to_chars(text, text + sizeof text, value, std::chars_format::fixed).ptr;
    // to_chars writes no closing zero, so the length must come from the end pointer.
    return QString::fromLatin1(text, end - text);
}

void SaveUtils::SetFloat(const QString& key, float value) { SetString(key, FloatText(value)); }
float SaveUtils::GetFloat(const QString& key, float defaultvalue, bool compatible)
{
    moveOld<float>(key, compatible, [&](float old) { SetFloat(key, old); });
    // The default goes through text too and comes back as the same number. GetString() is called
    // without `compatible`, as moveOld() has already looked for an old float. A saved text that is
    // no number gives 0.
    return GetString(key, FloatText(defaultvalue)).toFloat();
}

bool SaveUtils::HasKey(const QString& key, bool compatible)
{
    // With `compatible`, a key that so far exists only in the preferences counts as well, and it
    // isn't moved by this question.
    return phone().MMContainsKey(key) || (compatible && preferences().Has(key));
}

void SaveUtils::DeleteKey(const QString& key, bool compatible)
{
    phone().MMRemoveKey(key);
    // Otherwise the next compatible read would bring the deleted value back from the preferences.
    if (compatible)
        preferences().Remove(key);
}

void SaveUtils::DeleteAll() { phone().MMDeleteAll(); }

void SaveUtils::SetAside(const QString& key)
{
    // The read is compatible, so a text that still lies in the preferences is copied too. The key
    // "bag" gets its copy in "bag_damaged", and a later damaged text replaces that copy.
    SetString(key + "_damaged", GetString(key, "", true));
    noteTrouble(SavingTrouble::Damaged);
}

Json::Array SaveUtils::GetList(const QString& key)
{
    const QByteArray text = GetString(key, "", true).toUtf8();
    Json::Fault fault;
    const Json list = Json::parse(text, &fault);
    // An empty text means that nothing was saved, so it isn't treated as damage even if the parser
    // reports a fault.
    if (text.isEmpty() || fault.what.empty())
        return list.array();
    // The text under the key itself stays as it is, unlike in GetNames(), so it is found damaged
    // again until the caller saves a new list.
    SetAside(key);
    return Json::wholeObjects(text);
}

QStringList SaveUtils::GetNames(const QString& key)
{
    const QString text = GetString(key, "", true);
    Json::Fault fault;
    const Json list = Json::parse(text.toUtf8(), &fault);
    QStringList names;
    // Entries that are no text are left out without counting as damage.
    for (const Json& name : list.array())
        if (name.isText())
            names << name.toQString();
    if (text.isEmpty() || fault.what.empty())
        return names;
    // Finds names that still have both quotes and consist of letters, digits, underscores, dots,
    // slashes and hyphens. A text cut off as ["Avatar_BP2","Fra gives Avatar_BP2 alone, since the
    // second name has no closing quote.
    static const QRegularExpression whole(R"re("([\w./-]+)")re");
    for (const auto& name : whole.globalMatch(text))
        names << name.captured(1);
    // The copy has to be made first, because SetNames() writes over the damaged text.
    SetAside(key);
    SetNames(key, names); // the damaged text would be found again with every start
    return names;
}

void SaveUtils::SetNames(const QString& key, const QStringList& names)
{
    SetString(key, QString::fromStdString(Json(Json::Array(names.begin(), names.end())).write()));
}

// Collections have no `compatible`: from here on the calls go straight to the phone's store, and
// old preferences play no part.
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
    // Kept as text like the floats without a collection, so GetFloat2() reads it by way of
    // GetString2().
    SetString2(collectionName, key, FloatText(value));
}

float SaveUtils::GetFloat2(const QString& collectionName, const QString& key, float defaultvalue)
{
    return GetString2(collectionName, key, FloatText(defaultvalue)).toFloat();
}
}
