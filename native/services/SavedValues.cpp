#include "engine/run/Clock.h"
#include "native/NativeFamily.h"
#include "native/Records.h"

// Each value is kept as readable text behind a letter for its type: "i5", "b1", "tHello".
static QByteArray pack(bool value) { return value ? "b1" : "b0"; }
static QByteArray pack(int value) { return 'i' + QByteArray::number(value); }
static QByteArray pack(qint64 value) { return 'l' + QByteArray::number(value); }
static QByteArray pack(const QString& text)
{
    if (text.isValidUtf16())
        return 't' + text.toUtf8();
    // UTF-8 can't hold a text that ends in half an emoji.
    return 'u' + QByteArray(reinterpret_cast<const char*>(text.utf16()), text.size() * 2);
}

static void unpack(char type, const QByteArray& text, bool& value)
{
    if (type == 'b')
        value = text == "1";
}

static void unpack(char type, const QByteArray& text, int& value)
{
    if (type == 'i')
        value = text.toInt();
}

static void unpack(char type, const QByteArray& text, qint64& value)
{
    if (type == 'l' || type == 'i') // counts outgrow their type from one version of the game to the next
        value = text.toLongLong();
}

static void unpack(char type, const QByteArray& text, QString& value)
{
    if (type == 't')
        value = QString::fromUtf8(text);
    else if (type == 'u') {
        value.resize(text.size() / 2);
        memcpy(value.data(), text.data(), value.size() * 2);
    }
}

namespace {
// The game's saved values, in one unnamed collection and in named ones. Asked for with another type than it was saved
// with, a value counts as absent; only an int is also a long.
struct SavedValues {
    LocalNative& phone;

    void Open(const QString&) {} // a collection begins with its first value
    bool Contains(const QString& key) { return ContainsIn({}, key); }
    bool ContainsIn(const QString& collection, const QString& key) { return Find(collection, key).has_value(); }
    void Remove(const QString& key) { RemoveIn({}, key); }
    void RemoveIn(const QString& collection, const QString& key) { phone.store.remove(key, collection); }
    void ClearAll() { phone.store.clearAll(Records::prefix); }

    template <class T> void Set(const QString& key, T value) { SetIn<T>({}, key, value); }
    template <class T> T Get(const QString& key, T fallback) { return GetIn<T>({}, key, fallback); }

    template <class T> void SetIn(const QString& collection, const QString& key, T value)
    {
        phone.store.set(key, pack(value), collection);
    }
    template <class T> T GetIn(const QString& collection, const QString& key, T fallback)
    {
        if (const auto found = Find(collection, key); found && !found->isEmpty())
            unpack(found->front(), found->sliced(1), fallback);
        return fallback;
    }

    // "x1700000000000 tHello" lasts until that time.
    void SetFor(const QString& key, const QString& value, int seconds)
    {
        const qint64 end = clocks().device.now() + seconds * 1000ll;
        phone.store.set(key, 'x' + QByteArray::number(end) + ' ' + pack(value));
    }
    std::optional<QByteArray> Find(const QString& collection, const QString& key)
    {
        const auto found = phone.store.get(key, collection);
        if (!found || !found->startsWith('x'))
            return found;
        const auto space = found->indexOf(' ');
        if (found->mid(1, space - 1).toLongLong() > clocks().device.now())
            return found->mid(space + 1);
        RemoveIn(collection, key);
        return {};
    }
};
}

static const NativeFamily<SavedValues> savedValuesFamily { {
    { "mmStoreWithId", &SavedValues::Open },
    { "mmContainsKey", &SavedValues::Contains },
    { "mmContainsKey2", &SavedValues::ContainsIn },
    { "mmRemoveKey", &SavedValues::Remove },
    { "mmRemoveKey2", &SavedValues::RemoveIn },
    { "mmClearAll", &SavedValues::ClearAll },
    { "mmSetStringValue", &SavedValues::Set<QString> },
    { "mmSetStringValueWithExpiredSeconds", &SavedValues::SetFor },
    { "mmGetStringValue", &SavedValues::Get<QString> },
    { "mmSetStringValue2", &SavedValues::SetIn<QString> },
    { "mmGetStringValue2", &SavedValues::GetIn<QString> },
    { "mmSetIntValue", &SavedValues::Set<int> },
    { "mmGetIntValue", &SavedValues::Get<int> },
    { "mmSetIntValue2", &SavedValues::SetIn<int> },
    { "mmGetIntValue2", &SavedValues::GetIn<int> },
    { "mmSetLongValue", &SavedValues::Set<qint64> },
    { "mmGetLongValue", &SavedValues::Get<qint64> },
    { "mmSetLongValue2", &SavedValues::SetIn<qint64> },
    { "mmGetLongValue2", &SavedValues::GetIn<qint64> },
    { "mmSetBoolValue", &SavedValues::Set<bool> },
    { "mmGetBoolValue", &SavedValues::Get<bool> },
    { "mmSetBoolValue2", &SavedValues::SetIn<bool> },
    { "mmGetBoolValue2", &SavedValues::GetIn<bool> },
} };
