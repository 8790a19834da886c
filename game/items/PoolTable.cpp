#include "game/items/PoolTable.h"
#include "base/GameConfig.h"

void PoolTable::Read(const QString& table, const char* idColumn, ReadEntry read)
{
    m_pools.clear();
    for (const TableRow row : GameConfig::GetTable(table)) {
        const QString id = row.Text(idColumn);
        if (id.isEmpty())
            continue;
        if (m_pools.contains(id)) {
            GameConfig::ReportRepeatedKey(table, id);
            continue;
        }
        MergeRewardItemPool pool(id);
        for (int i = 1; i <= 12; ++i) {
            const std::string number = std::to_string(i);
            int weight = 0;
            if (const auto reward = read(row, number); reward && row.Read("Chance_" + number, weight))
                pool.TryAddMergeRewardItem({ *reward, weight });
        }
        m_pools.insert(id, pool);
    }
}

const MergeRewardItemPool* PoolTable::Find(const QString& id) const
{
    const auto found = m_pools.find(id);
    return found == m_pools.end() ? nullptr : &*found;
}
