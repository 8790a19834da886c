// Brings what every feature has saved into memory, in a fixed order, a group a frame. A feature that fails is logged by
// its name, and the others start without it.
#pragma once
#include "engine/run/Steps.h"

Steps LoadGameData();
Steps InitActivity(); // timed offers and events, once the main menu is there
