// An event's board on which nothing more can be won, since its time is over or all was served. It says so, and what takes
// energy there sleeps.
#pragma once
#include "game/items/MergeLevelType.h"

class MergeItemData;

namespace Farewell {

bool IsDue(MergeLevelType board);               // never on the main one
const char* Words(MergeLevelType board);        // a key of the texts
const char* WhyAsleep(const MergeItemData& on); // the same, for a producer on the open board; null: it is awake

}
