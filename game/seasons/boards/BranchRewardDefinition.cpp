#include "game/seasons/boards/BranchRewardDefinition.h"
#include "base/GameConfig.h"
#include "engine/Single.h"
#include "engine/Upstairs.h"
#include "game/items/CardSeason.h"
#include "game/items/RewardText.h"
#include "game/seasons/boards/BranchDefinition.h"

using BranchRewards = QList<BranchRewardDefinition>;

static constexpr auto branchRewardTable = "MergeSpurLineReward";
namespace {
struct AllBranchRewards : QMap<MergeLevelType, BranchRewards> {};
}

std::optional<BranchRewardDefinition::Gift> BranchRewardDefinition::Gift::Parse(const QString& cell)
{
    const auto rarity = cell.lastIndexOf(',');
    const auto reward = RewardText::TryParseMergeRewardItem(cell.left(std::max(0ll, rarity)));
    return reward ? std::optional(Gift { *reward, !cell.mid(rarity + 1).compare(u"rare", Qt::CaseInsensitive) })
                  : std::nullopt;
}

void BranchRewardDefinition::LoadDefinition()
{
    auto& all = single<AllBranchRewards>();
    all.clear();
    for (const TableRow row : GameConfig::GetTable(branchRewardTable)) {
        const auto board = BranchDefinition::BoardOf(row.Text("ActivityType"));
        BranchRewardDefinition step;
        if (!board || !row.Read("CountPoints", step.goalPoint) || step.goalPoint < 1)
            continue; // without its points everybody would have reached it
        auto& steps = all[*board];
        if (std::ranges::count(steps, step.goalPoint, &BranchRewardDefinition::goalPoint)) {
            GameConfig::ReportRepeatedKey(branchRewardTable, row.Text("CountPoints"));
            continue;
        }
        for (auto [gifts, column] : { std::pair(&step.common, "Reward"), { &step.card, "CardReward" } })
            for (const char* number : { "1", "2" })
                if (const auto gift = Gift::Parse(row.Text(std::string(column) + number)))
                    *gifts << *gift;
        steps << step;
        std::ranges::sort(steps, {}, &BranchRewardDefinition::goalPoint);
    }
}

const BranchRewards& BranchRewardDefinition::Of(MergeLevelType board) { return single<AllBranchRewards>()[board]; }

const QList<BranchRewardDefinition::Gift>& BranchRewardDefinition::Gifts() const
{
    return card.isEmpty() || !upstairs<CardSeason>().IsRunning() ? common : card;
}
