/*
 * Hands every caller the same generator, so one seed sets all later draws.
 */
#include "engine/run/Random.h"
#include "engine/wiring/Single.h"

Random& chance() { return single<Random>(); }
