#include "engine/wiring/Guard.h"

static int faults = 0;

void reportFault(const char* who, const char* where, const char* what)
{
    ++faults;
    qWarning("fault in %s%s%s: %s", who, *who ? "'s " : "", where, what);
}

int faultCount() { return faults; }

const QMetaObject* writtenClass(const QObject* object)
{
    const auto* type = object->metaObject();
    while (!type->d.static_metacall)
        type = type->superClass();
    return type;
}
