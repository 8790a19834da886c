// A chest that opens for the stars of delivered orders: a row of the table "StarReward".
#pragma once
#include "game/items/MergeRewardItem.h"

struct MergeStarRewardDefinition {
    static void LoadDefinition();
    static const MergeStarRewardDefinition* Find(int id); // null: no chest has this number

    int Id = 0;
    int StarCount = 0; // how many stars the chest costs
    Rewards rewardItemList;
};
