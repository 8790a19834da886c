// Tells of a season that the player has missed: what it would have given, and the consolation.
#pragma once
#include "game/events/daily/UIPanelData_Daily.h"

struct UIPanelData_BranchEnd : UIPanelData_Daily {
    UIPanelData_BranchEnd();
};
