#include "game/items/MergeRewardItemPool.h"
#include "engine/run/Random.h"
#include "game/items/LootTable.h"

MergeRewardItem MergeRewardItemPool::GetRandomRewardItem(const MayCome& mayCome) const
{
    auto entries = m_entries;
    if (mayCome)
        entries.removeIf([&](auto& entry) { return !mayCome(entry.rewardItem); });
    if (entries.size() == 1)
        return entries[0].rewardItem;
    int total = 0;
    for (const auto& entry : entries)
        total += entry.weight;
    int drawn = chance().below(total);
    for (const auto& entry : entries)
        if ((drawn -= entry.weight) < 0)
            return entry.rewardItem;
    qCritical(entries.isEmpty() ? "prefabList is empty" : "out of weight");
    return {};
}

MergeRewardItem MergeRewardItemPool::GetRandomRewardItemFromPool(QString poolId, const MayCome& mayCome)
{
    if (!poolId.isEmpty() && !LootTable::IsId(poolId))
        return { poolId, 1 };
    for (int attempt = 0; attempt <= 50; ++attempt) { // an end for pools that name each other in a circle
        const auto* table = LootTable::Find(poolId);
        if (!table)
            break;
        const auto drawn = table->GetRandomRewardItem(mayCome);
        if (!drawn.IsValidReward())
            continue;
        if (!LootTable::IsId(drawn.name))
            return drawn;
        poolId = drawn.name;
    }
    return {};
}
