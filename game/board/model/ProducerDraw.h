// What a producer gives next: drawn from its pool, or what the first lesson needs.
#pragma once
#include "game/items/MergeRewardItem.h"

class MergeItemData;

MergeRewardItem FindItemFromPool(MergeItemData& producer); // invalid: the pool has nothing to give
