// A chest that opens after a level of the main line: a row of the table "ChapterReward".
#pragma once
#include "game/items/MergeRewardItem.h"

struct MergeChapterRewardDefinition {
    static void LoadDefinition();
    static const MergeChapterRewardDefinition* Find(int id); // null: no chest has this number

    int Id = 0;
    int Chapter = 0; // the level that opens the chest
    Rewards rewardItemList;
};
