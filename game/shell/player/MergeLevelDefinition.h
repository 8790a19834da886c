// The player's levels by experience, with what each of them pays: the table "LevelAndReward".
#pragma once
#include "game/items/MergeRewardItem.h"

class MergeLevelDefinition {
public:
    static void Init();
    static const QList<MergeLevelDefinition>& All();                 // in the table's order
    static const MergeLevelDefinition* OfExperience(int experience); // beyond the end: the last one; null: no table
    static int maxLevel();

    int level = 0;
    int CountExp = 0; // experience from the level's beginning to its end
    int AllExp = 0;   // the player's whole experience at the level's end
    Rewards levelRewardList, levelVipRewardList;
    int group = 0; // levels of one group share a purchase, which opens their levelVipRewardList
    QString PayIdText;
};
