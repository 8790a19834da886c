// The player's levels by experience, with what each of them pays: the table "LevelAndReward".
#pragma once
#include "game/items/MergeRewardItem.h"

class MergeLevelDefinition {
public:
    static void Init();
    static const QList<MergeLevelDefinition>& All();                 // in the table's order
    static const MergeLevelDefinition* OfExperience(int experience); // at the end: the last one; null: no table
    static int maxLevel();

    int level = 0;
    int CountExp = 0; // what this level takes
    int AllExp = 0;   // of all experience: where it ends
    Rewards levelRewardList, levelVipRewardList;
    int group = 0; // the second list is sold for so many levels together
    QString PayIdText;
};
