// A table of saved values. No feature uses it: the game saves by Saved<T> and SaveUtils.
// What was read or written through the table is kept in memory, and a named table saves its keys behind its name, like
// "bag.coins".
#pragma once
#include <QHash>
#include <QVariant>

namespace Quelto {
class SaveDB {
public:
    explicit SaveDB(const QString& name);
    virtual ~SaveDB() = default;

    QString GetID(const QString& key) const { return useSubmeter ? name + "." + key : key; }
    bool Exists(const QString& key);
    void Delete(const QString& key);
    void DeleteAll(); // the keys used through this table; others stay saved
    void Clear() { data.clear(); }
    QHash<QString, QVariant> Clone() const { return data; }

    virtual void SetInt(const QString& key, int value);
    virtual int GetInt(const QString& key, int defaultValue);
    virtual void SetString(const QString& key, const QString& value);
    virtual QString GetString(const QString& key, const QString& defaultValue);
    virtual void SetLong(const QString& key, qint64 value);
    virtual qint64 GetLong(const QString& key, qint64 defaultValue);
    virtual void SetFloat(const QString& key, float value);
    virtual float GetFloat(const QString& key, float defaultValue);
    void SetBool(const QString& key, bool value);
    bool GetBool(const QString& key, bool defaultValue);

    // Whole numbers are saved as int or long, by their size; what is no number, bool or float as its text.
    template <class T> void SetValue(const QString& keyName, const T& value)
    {
        if constexpr (std::is_same_v<T, bool>)
            SetBool(keyName, value);
        else if constexpr (std::is_integral_v<T> && sizeof(T) <= sizeof(int))
            SetInt(keyName, int(value));
        else if constexpr (std::is_integral_v<T>)
            SetLong(keyName, qint64(value));
        else if constexpr (std::is_same_v<T, float>)
            SetFloat(keyName, value);
        else
            SetString(keyName, QVariant(value).toString());
    }

    template <class T> T GetValue(const QString& keyName, const T& defaultValue)
    {
        if (!Exists(keyName))
            return defaultValue;
        if constexpr (std::is_same_v<T, bool>)
            return GetBool(keyName, false);
        else if constexpr (std::is_integral_v<T> && sizeof(T) <= sizeof(int))
            return T(GetInt(keyName, 0));
        else if constexpr (std::is_integral_v<T>)
            return T(GetLong(keyName, 0));
        else if constexpr (std::is_same_v<T, float>)
            return GetFloat(keyName, 0);
        else
            return QVariant(GetString(keyName, "")).value<T>();
    }

private:
    const QString name;
    const bool useSubmeter;
    QHash<QString, QVariant> data;
};
}
