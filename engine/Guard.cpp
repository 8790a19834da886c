/*
 * Logs each reported fault as a warning and counts it for the program's whole run.
 */
#include "engine/Guard.h"

static int faults = 0;

void reportFault(const char* where, const char* what)
{
    ++faults;
    qWarning("fault in %s: %s", where, what);
}

int faultCount() { return faults; }
