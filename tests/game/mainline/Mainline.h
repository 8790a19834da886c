// A player on the main line, whose board is open.
#pragma once
#include "game/mainline/orders/TaskGoalsDefinition.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "tests/support/Boards.h"

struct MainlineTest : BoardTest {
    static TaskGoalsManager& line() { return TaskGoalsManager::Instance(); }
};
