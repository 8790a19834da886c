/*
 * Holds one pointer to the phone's side, unowned, null until set.
 */
#include "native/NativeSide.h"

static NativeSide* theSide = nullptr;

NativeSide* TheNativeSide() { return theSide; }
void SetNativeSide(NativeSide* side) { theSide = side; }
