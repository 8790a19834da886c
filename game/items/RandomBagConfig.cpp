#include "game/items/RandomBagConfig.h"
#include "base/GameConfig.h"
#include "engine/run/Random.h"
#include "engine/wiring/Single.h"
#include "game/items/RewardText.h"
#include <QHash>

struct RandomBags : QHash<int, RandomBagItem> {};

static MergeRewardItem rewardOf(const QString& text)
{
    return RewardText::TryParseMergeRewardItem(text).value_or(MergeRewardItem());
}

void RandomBagConfig::Init()
{
    auto& bags = single<RandomBags>();
    bags.clear();
    for (const TableRow row : GameConfig::GetTable("RandomBag")) {
        RandomBagItem bag;
        if (!row.Read("ID", bag.Id))
            continue;
        if (bags.contains(bag.Id)) {
            GameConfig::ReportRepeatedKey("RandomBag", row.Text("ID"));
            continue;
        }
        row.Read("Rareness", bag.Rareness);
        row.Read("RandomReward1", bag.RandomReward1);
        const auto either = row.Text("RandomReward2").split(';');
        bag.RandomReward2 = rewardOf(either[chance().below(int(std::min<qsizetype>(either.size(), 2)))]);
        bag.FixedReward = rewardOf(row.Text("FixedReward"));
        bag.OriginalPrice = row.Text("OriginalPrice");
        row.Read("SellDiamond", bag.SellDiamond);
        row.Read("RefreshTime", bag.refreshTime);
        row.Read("SellDollar", bag.SellDollar);
        bag.PayIdText = row.Text("Vessin ID");
        bags.insert(bag.Id, bag);
    }
}

const RandomBagItem* RandomBagConfig::Find(int id)
{
    const auto& bags = single<RandomBags>();
    const auto found = bags.find(id);
    return found == bags.end() ? nullptr : &*found;
}
