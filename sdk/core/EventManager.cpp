/*
 * Keeps the handler tables behind the event bus: one for global events and one for each object
 * that has had a handler registered.
 */
#include "sdk/core/EventManager.h"
#include "engine/Single.h"

namespace Quelto {

struct EventManager::Tables {
    Events global;
    QHash<const QObject*, Events> ofObjects;
    QObject listener; // hears when one of them dies: another may get its address
};

EventManager::Events& EventManager::globalEvents() { return single<Tables>().global; }

EventManager::Events& EventManager::eventsOf(QObject* obj)
{
    refuseUnless(obj, "an event of an object needs the object");
    auto& tables = single<Tables>();
    // An object's entry stays until it dies, so this connects only once for each object.
    if (!tables.ofObjects.contains(obj))
        QObject::connect(obj, &QObject::destroyed, &tables.listener, [&tables, obj] { tables.ofObjects.remove(obj); });
    return tables.ofObjects[obj];
}

EventManager::HandlersPtr EventManager::GetDelegate(const QString& eventName)
{
    return globalEvents().value(eventName);
}

EventManager::HandlersPtr EventManager::GetDelegate(QObject* obj, const QString& eventName)
{
    // Works on copies, so asking about an unknown object adds no entry for it.
    return single<Tables>().ofObjects.value(obj).value(eventName);
}

void EventManager::refuseUnless(bool fits, const char* why)
{
    if (!fits)
        throw std::invalid_argument(why);
}

}
