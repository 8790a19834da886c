// How a run at Andrew's belt goes: rows of the table "RotateActive", by the level of the town from which on they hold.
#pragma once
#include "game/items/MergeRewardItem.h"
#include <QStringList>

class MergeItemDefinition;

struct RotateMergeDefinition {
    static constexpr auto k_DataResourceFileName = "RotateActive";
    static void Init();
    static const QList<RotateMergeDefinition>& All();
    static const RotateMergeDefinition* For(int level); // null: the table is empty

    int startLevel = 0;
    int time = 0;                             // seconds
    MergeRewardItem costItem;                 // its count: the price in coins of more goods, or of more time
    int limitLevel = 0;                       // place in its chain of the smallest dish that Andrew asks for
    int goalCount = 0;                        // dishes
    QStringList goalPool;                     // chains from which the dishes come
    Rewards rewards;                          // a run pays one of them
    int firstItemCount = 0, addItemCount = 0; // goods that the oven holds, and that can be bought at a time

    // Only what this game knows: a newer table may name more.
    QList<const MergeItemDefinition*> Dishes(const QString& chain, int level) const;
    Rewards Prizes() const;
    bool CanBePlayed(int level) const;
};
