/*
 * Adds the time left out to the loop's unscaled time.
 */
#include "engine/Pace.h"
#include "engine/Loop.h"
#include "engine/Single.h"

Pace& pace() { return single<Pace>(); }

double Pace::sinceStart() const { return loop().unscaledTime + heldUp; }
