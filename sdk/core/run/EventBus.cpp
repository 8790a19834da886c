#include "sdk/core/run/EventBus.h"

namespace Quelto {

EventTables::Events& EventTables::eventsOf(QObject* obj)
{
    refuseUnless(obj, "an event of an object needs the object");
    if (!ofObjects.contains(obj))
        QObject::connect(obj, &QObject::destroyed, &listener, [this, obj] { ofObjects.remove(obj); });
    return ofObjects[obj];
}

void EventTables::refuseUnless(bool fits, const char* why)
{
    if (!fits)
        throw std::invalid_argument(why);
}

}
