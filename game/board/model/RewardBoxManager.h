// Items that belong to the player, but lie on no board yet: a box for each kind of board. The bag button of a board
// shows one of them.
#pragma once
#include "engine/data/Json.h"
#include "engine/wiring/Signal.h"
#include "engine/wiring/Single.h"
#include "game/items/MergeLevelType.h"
#include "game/items/MergeRewardItem.h"
#include <QMap>

class RewardBoxManager {
public:
    static RewardBoxManager& Instance();
    RewardBoxManager();

    void AddRewardItem(MergeLevelType type, const MergeRewardItem& reward, bool waits = false);
    bool ReduceRewardItem(MergeLevelType type, const MergeRewardItem& reward); // false: the reward wasn't there
    Signal<MergeLevelType> changed;                                            // the bag shows something else now

    // Rewards that still fly to the bag are hidden in it. A restart shows them.
    void RemoveWaitReward(MergeLevelType type, const MergeRewardItem& reward); // the reward has landed
    void RemoveWaitTypeReward(MergeLevelType type);                            // all rewards for this board have landed

    Rewards ItemsToShow(MergeLevelType type) const; // packs and bags first, then the newest
    QString TrySpawnItem(MergeLevelType type) const { return ItemsToShow(type).value(0).name; } // what the bag shows
    bool HasItemNeedShow(MergeLevelType type) const { return !ItemsToShow(type).isEmpty(); }

    // Empties the boxes of boards that nobody can enter any more. The main board gets what it can use, and coins for
    // items that only the event could use. A board has to be found closed on two days: the clock may be wrong on one.
    QMap<MergeLevelType, Rewards> TakeOutOfClosed();
    Rewards ChearCollectCardItemOnChangeSeason(); // packs of cards go with their season; returns those that were there

    Json GetSaveDataToFirestore() const; // for the cloud copy
    void SetSaveDataFromFirestore(const Json& data);

private:
    void Read(const Json& boxes);
    void Save() const;
    Rewards TakeOut(MergeLevelType type);

    using Boxes = QMap<MergeLevelType, Rewards>; // the oldest item first; equal ones in a row are one entry
    Boxes rewardItemDic, waitItemDic;
};
