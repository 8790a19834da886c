// Reads the game's tables, in an order in which each finds there what it needs.
#pragma once
#include "engine/run/Steps.h"

Steps LoadAllConfig(); // a group a frame, while the loading screen moves
