// What a producer gives next: by chance, from its pool; in the first lesson what that needs.
#pragma once
#include "game/items/MergeRewardItem.h"

class MergeItemData;

MergeRewardItem FindItemFromPool(MergeItemData& producer); // invalid: nothing can come
