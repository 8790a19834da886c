// A game with its own tables, as they are built in.
#pragma once
#include "sdk/core/config/ConfigService.h"
#include "tests/support/Game.h"

struct TablesTest : GameTest {
    TablesTest() { Quelto::ConfigService::Initialize(true); }
};
