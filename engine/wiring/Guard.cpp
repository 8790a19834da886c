#include "engine/wiring/Guard.h"

void reportFault(const char* who, const char* where, const char* what)
{
    qWarning("fault in %s%s%s: %s", who, *who ? "'s " : "", where, what);
}

const QMetaObject* writtenClass(const QObject* object)
{
    const auto* type = object->metaObject();
    while (!type->d.static_metacall)
        type = type->superClass();
    return type;
}
