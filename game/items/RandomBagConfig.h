// Bags of the shop: what is in them, and for how long they are on offer.
#pragma once
#include "game/items/MergeRewardItem.h"

struct RandomBagItem {
    int Id = 0, Rareness = 0;
    int RandomReward1 = 0;         // a pool of RandomItemPondConfig, which gives one item
    MergeRewardItem RandomReward2; // drawn from the table's two at each start of the game
    MergeRewardItem FixedReward;
    QString OriginalPrice; // in money: what the bag's things cost singly
    int SellDiamond = 0;   // price in gems
    int refreshTime = 0;   // how many seconds the bag is on offer
    float SellDollar = 0;  // price in money
    QString PayIdText;     // the bag's product in the phone's store
};

namespace RandomBagConfig {

void Init();                       // reads the table "RandomBag"
const RandomBagItem* Find(int id); // null: no such bag

}
