#pragma once
#include "engine/data/Json.h"

class LocalNative;

// What the server answers to a call with this id. It throws for a name that isn't among the "league-" ones.
Json RunTeamFunction(LocalNative& phone, const QString& name, const Json& given, const QString& id);
