/*
 * Registers the tests' item types, so that templates can name them.
 */
#include "tests/engine/Probe.h"

REGISTER(Probe)
REGISTER(FixedProbe)
REGISTER(NeedyProbe)
REGISTER(Spinner)
