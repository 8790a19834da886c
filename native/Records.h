// What the phone keeps of one kind of thing (purchases, accounts, documents): JSON by key. It lies beside the game's
// saved values, but out of their reach: the game clears all of its own when a player begins anew.
#pragma once
#include "engine/data/Json.h"
#include "engine/data/Store.h"
#include <stdexcept>

inline Json With(Json object, std::string_view name, Json value) // a copy with that member set
{
    object.set(name, std::move(value));
    return object;
}

inline Json Without(const Json& object, std::string_view name)
{
    Json::Object others = object.object();
    std::erase_if(others, [&](auto& member) { return member.first == name; });
    return others;
}

inline Json Merged(Json object, const Json& changes) // a copy with the members of `changes` set
{
    for (const auto& [name, value] : changes.object())
        object.set(name, value);
    return object;
}

class Records {
public:
    static inline const QString prefix = "phone:";
    Records(Store& store, const QString& kind) : m_store(store), m_collection(prefix + kind) {}

    Json Get(const QString& key) const // null: no such record. It throws for one that can't be read
    {
        const auto text = m_store.get(key, m_collection);
        Json::Fault fault;
        Json value = text ? Json::parse(*text, &fault) : Json();
        if (m_store.lastReadFailed() || !fault.what.empty())
            throw std::runtime_error("a record among " + m_collection.toStdString() + " can't be read");
        return value;
    }
    bool Set(const QString& key, const Json& value)
    {
        return m_store.set(key, QByteArray::fromStdString(value.write()), m_collection);
    }
    bool Remove(const QString& key) { return m_store.remove(key, m_collection); }
    bool Clear() { return m_store.clear(m_collection); }
    QStringList Keys() const { return m_store.keys(m_collection); } // sorted

private:
    Store& m_store;
    const QString m_collection;
};
