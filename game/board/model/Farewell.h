// The end of an event's board: its time is over, or every order is served, so nothing more can be won there. The board
// says so, and producers that take energy sleep.
#pragma once
#include "game/items/MergeLevelType.h"

class MergeItemData;

namespace Farewell {

bool IsDue(MergeLevelType board);               // never for the main board
const char* Words(MergeLevelType board);        // why it has ended, as a key of the texts
const char* WhyAsleep(const MergeItemData& on); // the same words if this producer of the open board sleeps; null: awake

}
