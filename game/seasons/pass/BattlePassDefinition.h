// The stages of the month's pass, from content/tables/MergeBattlepass.json: how many points lead to each, and what it
// pays to everybody and to buyers of the pass. Stages are numbered from 1 on, without gaps.
#pragma once
#include "game/items/MergeRewardItem.h"
#include "game/shell/rewards/RewardLadder.h"
#include <QMap>

struct BattlePassDefinition {
    using Side = RewardLadder::Side;
    static constexpr int openLv = 4; // the level of the town that opens the pass
    static constexpr int gift = 0;   // stands for a stage: the free gift above the first one

    static void Init();
    static const QList<BattlePassDefinition>& All(); // in their order; empty: there is no pass
    static const BattlePassDefinition* Find(int stage);
    static int MaxStage();
    static int MaxExperience(); // points that lead to the last stage
    static const MergeRewardItem FreeReward;
    static const Rewards finallyVipReward; // the grand prize behind the last stage, for buyers

    const MergeRewardItem& Reward(Side side, int month) const; // some months have a reward of their own

    int stage = 0;
    int allExp = 0; // points from the month's start

private:
    struct Track {
        MergeRewardItem usual;
        QMap<int, MergeRewardItem> ofMonth;
    };
    std::array<Track, 2> m_tracks;
};
