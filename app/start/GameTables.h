// Reads the game's tables, in such an order that each finds what it needs.
#pragma once
#include "engine/run/Steps.h"

Steps LoadAllConfig(); // a group in each frame, while the loading screen moves
