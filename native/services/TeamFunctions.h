#pragma once
#include "engine/data/Json.h"

class LocalNative;

// What the server answers to a call with this id. Throws for a name that no function for teams has.
Json RunTeamFunction(LocalNative& phone, const QString& name, const Json& given, const QString& id);
