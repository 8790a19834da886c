// What a producer gives next: by chance, from its pool.
#pragma once
#include "game/items/MergeRewardItem.h"

class MergeItemData;

MergeRewardItem FindItemFromPool(const MergeItemData& producer); // invalid: nothing can come
