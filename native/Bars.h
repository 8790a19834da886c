// Callbacks carry several fields in one text, with bars between them. JSON inside a field must have no bar of its own,
// or its reader would cut it there.
#pragma once
#include "engine/Json.h"

inline QString WithoutBars(const Json& value) // the same value: only texts can hold a bar, and there it may be escaped
{
    return QString::fromStdString(value.write()).replace('|', "\\u007c");
}
