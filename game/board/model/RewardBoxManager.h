// Items that are the player's and lie on no board yet, a box for each kind of board. The bag button of a board shows one of
// them.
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
    bool ReduceRewardItem(MergeLevelType type, const MergeRewardItem& reward); // false: it wasn't there
    Signal<MergeLevelType> changed;                                            // what the bag shows

    // What still flies to the box isn't shown in it. Only until the game is closed.
    void RemoveWaitReward(MergeLevelType type, const MergeRewardItem& reward); // it has landed
    void RemoveWaitTypeReward(MergeLevelType type);                            // all of them

    Rewards ItemsToShow(MergeLevelType type) const; // packs and bags first, then the newest
    QString TrySpawnItem(MergeLevelType type) const { return ItemsToShow(type).value(0).name; } // the one that is shown
    bool HasItemNeedShow(MergeLevelType type) const { return !ItemsToShow(type).isEmpty(); }

    // Empties the boxes of boards that nobody can enter any more. What was in them comes as the main board can use it: an
    // event's own goods as coins. A board has to be found closed on two days, since the clock may be wrong on one.
    QMap<MergeLevelType, Rewards> TakeOutOfClosed();
    Rewards ChearCollectCardItemOnChangeSeason(); // packs of cards go with their season: those that were there

    Json GetSaveDataToFirestore() const; // for the cloud copy
    void SetSaveDataFromFirestore(const Json& data);

private:
    void Read(const Json& boxes);
    void Save() const;
    Rewards TakeOut(MergeLevelType type);

    using Boxes = QMap<MergeLevelType, Rewards>; // the oldest item first; a row of equal ones is one entry
    Boxes rewardItemDic, waitItemDic;
};
