// What the game's makers set from afar, as long as no server says anything else: content/remote has a file for each.
#pragma once
#include "engine/data/Json.h"

Json remoteValues(); // an object with the values by their keys
