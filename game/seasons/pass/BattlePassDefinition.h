// The stages of the month's pass, from content/tables/MergeBattlepass.json: how many points lead to each, and what it pays to
// everybody and to who has bought the pass. They are numbered from 1 on, without gaps.
#pragma once
#include "game/items/MergeRewardItem.h"
#include "game/shell/rewards/RewardLadder.h"
#include <QMap>

struct BattlePassDefinition {
    using Side = RewardLadder::Side;
    static constexpr int openLv = 4; // of the town
    static constexpr int gift = 0;   // "stage" of what is free above the first one

    static void Init();
    static const QList<BattlePassDefinition>& All(); // in their order; empty: there is no pass
    static const BattlePassDefinition* Find(int stage);
    static int MaxStage();
    static int MaxExperience(); // of a month
    static const MergeRewardItem FreeReward;
    static const Rewards finallyVipReward; // behind the last stage, for buyers

    const MergeRewardItem& Reward(Side side, int month) const; // some months have one of their own

    int stage = 0;
    int allExp = 0; // points from the month's start

private:
    struct Track {
        MergeRewardItem usual;
        QMap<int, MergeRewardItem> ofMonth;
    };
    std::array<Track, 2> m_tracks;
};
