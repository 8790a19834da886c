// Saves single values by key in the phone's store, at once and with no cache between. The operations that end in 2 use
// a named collection.
#pragma once
#include "engine/data/Json.h"
#include <QStringList>

namespace Quelto {
class SaveUtils {
public:
    SaveUtils() = delete;

    // `compatible` also looks at the preferences of older games, and moves what it reads there to the phone's store.
    static void SetString(const QString& key, const QString& value);
    static QString GetString(const QString& key, const QString& defaultvalue = "", bool compatible = false);
    static void SetInt(const QString& key, int value);
    static int GetInt(const QString& key, int defaultvalue = 0, bool compatible = false);
    static void SetLong(const QString& key, qint64 value);
    static qint64 GetLong(const QString& key, qint64 defaultvalue = 0, bool compatible = false);
    static void SetBool(const QString& key, bool value);
    static bool GetBool(const QString& key, bool defaultvalue = false, bool compatible = false);
    static void SetFloat(const QString& key, float value);
    static float GetFloat(const QString& key, float defaultvalue = 0, bool compatible = false);
    static bool HasKey(const QString& key, bool compatible = false);
    static void DeleteKey(const QString& key, bool compatible = false);
    static void DeleteAll();

    // For a text that can't be read as a whole: saves it once more as "KEY_damaged", and tells the player. The caller
    // takes what can be read, and may write over the text then.
    static void SetAside(const QString& key);
    static Json::Array GetList(const QString& key);  // a damaged list is set aside, and gives what is whole
    static QStringList GetNames(const QString& key); // like GetList, for names such as "Avatar_BP2"
    static void SetNames(const QString& key, const QStringList& names);

    static void CreateID(const QString& collectionName);
    static bool HasKey2(const QString& collectionName, const QString& key);
    static void DeleteKey2(const QString& collectionName, const QString& key);
    static void SetString2(const QString& collectionName, const QString& key, const QString& value);
    static QString GetString2(const QString& collectionName, const QString& key, const QString& defaultvalue = "");
    static void SetInt2(const QString& collectionName, const QString& key, int value);
    static int GetInt2(const QString& collectionName, const QString& key, int defaultvalue = 0);
    static void SetLong2(const QString& collectionName, const QString& key, qint64 value);
    static qint64 GetLong2(const QString& collectionName, const QString& key, qint64 defaultvalue = 0);
    static void SetBool2(const QString& collectionName, const QString& key, bool value);
    static bool GetBool2(const QString& collectionName, const QString& key, bool defaultvalue = false);
    static void SetFloat2(const QString& collectionName, const QString& key, float value);
    static float GetFloat2(const QString& collectionName, const QString& key, float defaultvalue = 0);

    // How floats are saved: the shortest text that reads as the same number, and as an int where it is whole.
    static QString FloatText(float value);
};
}
