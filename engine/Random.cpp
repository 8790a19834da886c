/*
 * Hands callers the Random that single() provides.
 */
#include "engine/Random.h"
#include "engine/Single.h"

Random& chance() { return single<Random>(); }
