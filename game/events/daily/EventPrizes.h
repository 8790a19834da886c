// What an event's board gives once its aim is handed in. The player has the prizes at once. After popupDelay seconds a
// popup shows them, and leads home from that board.
#pragma once
#include "game/items/MergeLevelType.h"
#include "game/items/MergeRewardItem.h"

namespace EventPrizes {
void Pay(MergeLevelType board, const Rewards& prizes, double popupDelay);
}
