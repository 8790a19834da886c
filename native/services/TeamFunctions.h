#pragma once
#include "engine/Json.h"

class LocalNative;

Json RunTeamFunction(
    LocalNative& phone, const QString& name, const Json& given); // what it answers. It throws for others
