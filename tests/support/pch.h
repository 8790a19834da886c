// Precompiled for every test, in place of the game's own.
#pragma once
#include "engine/pch.h"
#include <gtest/gtest.h>
