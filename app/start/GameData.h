// Loads what every feature has saved, in a fixed order, a group in each frame. If a feature fails, its name goes into
// the log, and the others start without it.
#pragma once
#include "engine/run/Steps.h"

Steps LoadGameData();
Steps InitActivity(); // begins timed offers and events; called once the main menu is there
