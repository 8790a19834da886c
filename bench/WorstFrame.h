// The longest frame of a motion in milliseconds, drawn. Beyond 16 it stutters.
#pragma once
#include "app/drive/Hand.h"
#include "engine/run/Loop.h"
#include <algorithm>
#include <cmath>
#include <ctime>

inline double worstFrame(double seconds)
{
    double worst = 0;
    for (int n = std::max<int>(1, std::lround(seconds * 60)); n > 0; --n) {
        const auto before = std::clock(); // of this program alone: a busy machine says nothing about the game
        loop().tick(1 / 60.);
        DrawFrame();
        worst = std::max(worst, 1000. * double(std::clock() - before) / CLOCKS_PER_SEC);
    }
    return worst;
}
