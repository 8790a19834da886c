#include "game/seasons/boards/FestivalRewardDefinition.h"
#include "engine/wiring/Single.h"
#include "game/seasons/boards/BranchRewardDefinition.h"
#include "game/seasons/boards/PointsTable.h"

using FestivalRewards = PointsTable<FestivalRewardDefinition>;

void FestivalRewardDefinition::LoadDefinition()
{
    single<FestivalRewards>().Load("MergeFestivalReward", [](auto& row, auto& cells) {
        for (auto [reward, column] : { std::pair(&row.rewardData, "Reward1"), { &row.gemsRewardData, "Reward2" } })
            if (const auto gift = BranchRewardDefinition::Gift::Parse(cells.Text(column)))
                *reward = gift->reward;
    });
}

const QList<FestivalRewardDefinition>& FestivalRewardDefinition::Of(MergeLevelType board)
{
    return single<FestivalRewards>()[board];
}
