#include "game/items/RandomItemPondConfig.h"
#include "base/GameConfig.h"
#include "engine/run/Random.h"
#include "engine/wiring/Single.h"
#include <QHash>

struct RandomItemPonds : QHash<int, RandomItemPool> {};

MergeRewardItem RandomItemPool::GetRandomRewardItem() const
{
    return rewardItemsList.value(chance().below(int(rewardItemsList.size()))).rewardItem;
}

void RandomItemPondConfig::LoadDefinitions()
{
    auto& ponds = single<RandomItemPonds>();
    ponds.clear();
    for (const TableRow row : GameConfig::GetTable("RandomItemPond")) {
        int pond = 0;
        RandomItem item { { row.Text("Item") }, row.Text("SameKind") };
        row.Read("Num", item.rewardItem.num);
        if (row.Has("PondID")) {
            row.Read("PondID", pond);
            ponds[pond].rewardItemsList << item;
        }
    }
}

const RandomItemPool* RandomItemPondConfig::Find(int pondID)
{
    const auto& ponds = single<RandomItemPonds>();
    const auto found = ponds.find(pondID);
    return found == ponds.end() ? nullptr : &*found;
}
