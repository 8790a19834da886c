#include "game/seasons/pass/BattlePassDefinition.h"
#include "base/GameConfig.h"
#include "engine/wiring/Single.h"
#include "game/items/RewardText.h"

const MergeRewardItem BattlePassDefinition::FreeReward { "energy", 5 };
const Rewards BattlePassDefinition::finallyVipReward { { "energy", 100 }, { "Joker_GoldenCard", 1 }, { "coins", 100 } };

static constexpr auto passTable = "MergeBattlepass";
namespace {
struct PassStages {
    QList<BattlePassDefinition> all;
};
}

void BattlePassDefinition::Init()
{
    auto& stages = single<PassStages>().all;
    stages.clear();
    for (const TableRow row : GameConfig::GetTable(passTable)) {
        BattlePassDefinition one;
        if (!row.Read("Stage", one.stage) || one.stage <= gift || !row.Read("CountExp", one.allExp))
            continue; // with no points to reach, everybody could claim the stage's rewards
        if (Find(one.stage)) {
            GameConfig::ReportRepeatedKey(passTable, row.Text("Stage"));
            continue;
        }
        for (const auto& [side, column] :
            { std::pair(RewardLadder::Free, std::string("Reward_Free")), { RewardLadder::Paid, "Reward_Unlock" } }) {
            auto& track = one.m_tracks[side];
            track.usual = RewardText::TryParseMergeRewardItem(row.Text(column)).value_or(MergeRewardItem());
            for (int month = 1; month <= 12; ++month)
                if (auto reward = RewardText::TryParseMergeRewardItem(row.Text(column + std::to_string(month))))
                    track.ofMonth[month] = *reward;
        }
        stages << one;
    }
    std::ranges::sort(stages, {}, &BattlePassDefinition::stage);
}

const QList<BattlePassDefinition>& BattlePassDefinition::All() { return single<PassStages>().all; }

const BattlePassDefinition* BattlePassDefinition::Find(int stage)
{
    const auto found = std::ranges::find(All(), stage, &BattlePassDefinition::stage);
    return found == All().end() ? nullptr : &*found;
}

int BattlePassDefinition::MaxStage() { return All().isEmpty() ? 0 : All().last().stage; }
int BattlePassDefinition::MaxExperience() { return All().isEmpty() ? 0 : All().last().allExp; }

const MergeRewardItem& BattlePassDefinition::Reward(Side side, int month) const
{
    const auto& track = m_tracks[side];
    const auto own = track.ofMonth.constFind(month);
    return own == track.ofMonth.end() ? track.usual : *own;
}
