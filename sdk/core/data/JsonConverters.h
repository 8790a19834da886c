// How values look in saved records and on their way to the servers, where that differs from plain JSON. Each converter
// has a Write and a Read; what can't be read becomes "no date", 0 or (0, 0).
#pragma once
#include "engine/data/Json.h"
#include "sdk/core/data/IntVector2.h"
#include <QDateTime>

namespace Quelto {

struct DateTimeOffsetStringJsonConverter { // "1709625600000", milliseconds since 1970; no date: ""
    static Json Write(const QDateTime& date);
    static QDateTime Read(const Json& value);
};

struct DateTimeOffsetString2JsonConverter { // "3/5/2024 8:00:00 AM +00:00"
    static Json Write(const QDateTime& date);
    static QDateTime Read(const Json& value);
};

struct LongStringJsonConverter { // "12". No feature uses it yet
    static Json Write(qint64 value);
    static qint64 Read(const Json& value);
};

struct FloatStringJsonConverter { // "0.5"
    static Json Write(float value);
    static float Read(const Json& value);
};

struct Vector2IntStringJsonConverter { // "(3,-4)"; (0, 0): "". No feature uses it yet
    static Json Write(IntVector2 value);
    static IntVector2 Read(const Json& value);
};

}
