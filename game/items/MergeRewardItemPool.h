// Rewards with weights, of which one is drawn by chance: twice the weight, twice as often.
#pragma once
#include "game/items/MergeRewardItem.h"
#include <functional>

struct MergeRewardItemWithWidget {
    MergeRewardItem rewardItem;
    int weight = 0;
};

class MergeRewardItemPool {
public:
    using MayCome = std::function<bool(const MergeRewardItem&)>;

    explicit MergeRewardItemPool(const QString& poolID = {}) : m_id(poolID) {}

    const QString& poolID() const { return m_id; }
    const QList<MergeRewardItemWithWidget>& rewardItemsList() const { return m_entries; }
    bool HasMergeRewardItem() const { return !m_entries.isEmpty(); }
    void TryAddMergeRewardItem(const MergeRewardItemWithWidget& entry) { m_entries << entry; }

    // One of the rewards that may come; an invalid one where none may. A single one comes whatever its weight.
    MergeRewardItem GetRandomRewardItem(const MayCome& mayCome = {}) const;

    // `poolId` names a pool of the LootTable, whose entries may name other pools, or else an item, which is then given.
    static MergeRewardItem GetRandomRewardItemFromPool(QString poolId, const MayCome& mayCome = {});

private:
    QString m_id;
    QList<MergeRewardItemWithWidget> m_entries;
};
