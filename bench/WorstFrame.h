// The longest frame of a motion in milliseconds, drawn. Beyond 16 it stutters.
#pragma once
#include "app/drive/FrameWatch.h"
#include "app/drive/Hand.h"
#include "engine/run/Loop.h"
#include <algorithm>
#include <cmath>
#include <ctime>

inline double worstFrame(double seconds)
{
    double worst = 0;
    for (int n = std::max<int>(1, std::lround(seconds * 60)); n > 0; --n)
        worst = std::max(worst, MillisecondsOf([] {
            loop().tick(1 / 60.);
            DrawFrame();
        }));
    return worst;
}
