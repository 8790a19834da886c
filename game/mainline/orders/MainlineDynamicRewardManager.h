// Some features give "an item that the main line's orders lack" as a reward. Each slot, "signin" or
// "dailytask_day_merge", keeps the item that was chosen for it until the feature clears the slot.
#pragma once
#include "engine/data/Json.h"
#include "engine/wiring/Single.h"
#include "game/items/MergeRewardItem.h"
#include <QMap>

class MainlineDynamicRewardManager {
public:
    static MainlineDynamicRewardManager& Instance();
    MainlineDynamicRewardManager();

    // For "DynamicReward_3,1", chooses the third of a chain that the orders lack. Other rewards stay as they are.
    MergeRewardItem Choose(const QString& id, const MergeRewardItem& reward);
    static bool CanGive(const MergeRewardItem& reward); // false: the game doesn't have this reward

    // `index`: the level in the item's chain; -1: the level that the orders ask for.
    MergeRewardItem TryGetDynamicRewardName(const QString& id, int index, int num);
    void TryRemoveDynamicRewardName(const QString& id);
    void TryRemoveByStartWithName(const QString& starName); // removes all slots whose names begin so

    Json GetSaveDataToFirestore() const; // for the cloud copy
    void SetSaveDataFromFirestore(const Json& data);

private:
    void Save() const;

    QMap<QString, QString> RewardNameDict;
};
