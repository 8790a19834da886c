// What a season's points open: rows of the table "MergeSpurLineReward", by rising points.
#pragma once
#include "game/items/MergeLevelType.h"
#include "game/items/MergeRewardItem.h"
#include <QList>

struct BranchRewardDefinition {
    static void LoadDefinition();
    static const QList<BranchRewardDefinition>& Of(MergeLevelType board);

    struct Gift {
        MergeRewardItem reward;
        bool isRare = false;
        static std::optional<Gift> Parse(const QString& cell); // "gems,15,rare", "coins,100,": always three parts
    };
    const QList<Gift>& Gifts() const; // `card` if its packs of cards can be opened, otherwise `common`

    int goalPoint = 0;
    QList<Gift> common, card;
};
