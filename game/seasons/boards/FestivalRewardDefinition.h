// What a festival's points open: rows of the table "MergeFestivalReward", by rising points up to 300. One gift is for
// everybody, the other one for players who have bought the luxury side.
#pragma once
#include "game/items/MergeLevelType.h"
#include "game/items/MergeRewardItem.h"
#include <QList>

struct FestivalRewardDefinition {
    static void LoadDefinition();
    static const QList<FestivalRewardDefinition>& Of(MergeLevelType board);

    int goalPoint = 0;
    MergeRewardItem rewardData, gemsRewardData; // not valid: there is none on that side
};
