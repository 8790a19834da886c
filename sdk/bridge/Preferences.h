// A plain store of texts and numbers by key, apart from the phone's. The base of the SDK saves here, and values that an
// older game left here are moved to the phone's store by SaveUtils.
#pragma once
#include "engine/data/Store.h"
#include "engine/wiring/Single.h"
#include <QVariant>

namespace Quelto {
class Preferences {
public:
    void UseFile(const QString& file); // before the first use; without a file, values end with the program

    bool Has(const QString& key) { return GetStore().get(key).has_value(); }
    void Remove(const QString& key) { GetStore().remove(key); }
    void RemoveAll() { GetStore().clearAll(); }

    // A value that is asked for as another kind than it was set counts as absent.
    template <class T> std::optional<T> Find(const QString& key) // a QString, int or float
    {
        const QVariant found = Load(key);
        return found.metaType() == QMetaType::fromType<T>() ? std::optional(found.value<T>()) : std::nullopt;
    }
    void SetString(const QString& key, const QString& value) { Set(key, value); }
    void SetInt(const QString& key, int value) { Set(key, value); }
    void SetFloat(const QString& key, float value) { Set(key, value); }
    QString GetString(const QString& key, const QString& fallback) { return Find<QString>(key).value_or(fallback); }
    int GetInt(const QString& key, int fallback) { return Find<int>(key).value_or(fallback); }
    float GetFloat(const QString& key, float fallback) { return Find<float>(key).value_or(fallback); }

    // Saved as text. Reading a text that isn't of this kind throws.
    void SetLong(const QString& key, qint64 value) { SetString(key, QString::number(value)); }
    void SetBool(const QString& key, bool value) { SetString(key, value ? "True" : "False"); }
    qint64 GetLong(const QString& key, qint64 fallback);
    bool GetBool(const QString& key, bool fallback);

private:
    void Set(const QString& key, const QVariant& value);
    QVariant Load(const QString& key);
    Store& GetStore();

    QString m_file = ":memory:";
    std::optional<Store> m_store;
};

inline Preferences& preferences() { return single<Preferences>(); }
}
