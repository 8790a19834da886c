// Bags of the shop: what is in them, and for how long they are on offer.
#pragma once
#include "game/items/MergeRewardItem.h"

struct RandomBagItem {
    int Id = 0, Rareness = 0;
    int RandomReward1 = 0;         // one of this pool (RandomItemPondConfig)
    MergeRewardItem RandomReward2; // one of two, chosen at each start of the game
    MergeRewardItem FixedReward;
    int SellDiamond = 0;  // in gems
    int refreshTime = 0;  // seconds on offer
    float SellDollar = 0; // for money
    QString PayIdText;    // the store's number for it
};

namespace RandomBagConfig {

void Init();                       // reads the table "RandomBag"
const RandomBagItem* Find(int id); // null: there is none

}
