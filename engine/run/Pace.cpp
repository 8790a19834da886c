/*
 * Real time is what the loop has counted plus what it left out.
 */
#include "engine/run/Pace.h"
#include "engine/run/Loop.h"
#include "engine/wiring/Single.h"

Pace& pace() { return single<Pace>(); }

double Pace::sinceStart() const { return loop().unscaledTime + heldUp; }
