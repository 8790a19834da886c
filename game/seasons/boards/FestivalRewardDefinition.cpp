#include "game/seasons/boards/FestivalRewardDefinition.h"
#include "base/GameConfig.h"
#include "engine/Single.h"
#include "game/seasons/boards/BranchDefinition.h"
#include "game/seasons/boards/BranchRewardDefinition.h"

using FestivalRewards = QList<FestivalRewardDefinition>;

static constexpr auto festivalRewardTable = "MergeFestivalReward";
namespace {
struct AllFestivalRewards : QMap<MergeLevelType, FestivalRewards> {};
}

void FestivalRewardDefinition::LoadDefinition()
{
    auto& all = single<AllFestivalRewards>();
    all.clear();
    for (const TableRow row : GameConfig::GetTable(festivalRewardTable)) {
        const auto board = BranchDefinition::BoardOf(row.Text("ActivityType"));
        FestivalRewardDefinition step;
        if (!board || !row.Read("CountPoints", step.goalPoint) || step.goalPoint < 1)
            continue; // without its points everybody would have reached it
        auto& steps = all[*board];
        if (std::ranges::count(steps, step.goalPoint, &FestivalRewardDefinition::goalPoint)) {
            GameConfig::ReportRepeatedKey(festivalRewardTable, row.Text("CountPoints"));
            continue;
        }
        for (auto [reward, column] : { std::pair(&step.rewardData, "Reward1"), { &step.gemsRewardData, "Reward2" } })
            if (const auto gift = BranchRewardDefinition::Gift::Parse(row.Text(column)))
                *reward = gift->reward;
        steps << step;
        std::ranges::sort(steps, {}, &FestivalRewardDefinition::goalPoint);
    }
}

const FestivalRewards& FestivalRewardDefinition::Of(MergeLevelType board)
{
    return single<AllFestivalRewards>()[board];
}
