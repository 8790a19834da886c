// Rewards of other features that are no fixed item but one that the main line's orders lack. Each slot, "signin" or
// "dailytask_day_merge", keeps the item that was chosen for it until its owner clears it.
#pragma once
#include "engine/data/Json.h"
#include "engine/wiring/Single.h"
#include "game/items/MergeRewardItem.h"
#include <QMap>

class MainlineDynamicRewardManager {
public:
    static MainlineDynamicRewardManager& Instance();
    MainlineDynamicRewardManager();

    // "DynamicReward_3,1" is the third of a kind that the orders lack. Other rewards stay as they are.
    MergeRewardItem Choose(const QString& id, const MergeRewardItem& reward);
    static bool CanGive(const MergeRewardItem& reward); // now, or once it is chosen

    // `index`: the level in the item's chain; -1: that of the item itself.
    MergeRewardItem TryGetDynamicRewardName(const QString& id, int index, int num);
    void TryRemoveDynamicRewardName(const QString& id);
    void TryRemoveByStartWithName(const QString& starName); // all whose id begins so

    Json GetSaveDataToFirestore() const; // for the cloud copy
    void SetSaveDataFromFirestore(const Json& data);

private:
    void Save() const;

    QMap<QString, QString> RewardNameDict;
};
