// Random amounts of energy or gems, by the name that a reward has in place of its count: "energy,Purse_Energy".
#pragma once
#include "game/items/MergeRewardItemPool.h"

namespace CurrencyChest {

void Init();                                        // reads the table "Currency_Chest"
const MergeRewardItemPool* Find(const QString& id); // the amounts, as rewards without a name; null: no such chest

}
