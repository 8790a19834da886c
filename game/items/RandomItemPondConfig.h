// Pools of which each item is as likely as the others. The shop fills its bags from them.
#pragma once
#include "game/items/MergeRewardItem.h"

struct RandomItem {
    MergeRewardItem rewardItem;
    QString SameKind; // the shop takes one of the kind it needs
};

struct RandomItemPool {
    QList<RandomItem> rewardItemsList;
    MergeRewardItem GetRandomRewardItem() const; // an invalid one where there is none
};

namespace RandomItemPondConfig {

void LoadDefinitions();                 // reads the table "RandomItemPond"
const RandomItemPool* Find(int pondID); // null: there is none

}
