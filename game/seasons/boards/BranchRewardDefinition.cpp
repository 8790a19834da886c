#include "game/seasons/boards/BranchRewardDefinition.h"
#include "engine/wiring/Single.h"
#include "engine/wiring/Upstairs.h"
#include "game/items/CardSeason.h"
#include "game/items/RewardText.h"
#include "game/seasons/boards/PointsTable.h"

using BranchRewards = PointsTable<BranchRewardDefinition>;

std::optional<BranchRewardDefinition::Gift> BranchRewardDefinition::Gift::Parse(const QString& cell)
{
    const auto rarity = cell.lastIndexOf(',');
    const auto reward = RewardText::TryParseMergeRewardItem(cell.left(std::max(0ll, rarity)));
    return reward ? std::optional(Gift { *reward, !cell.mid(rarity + 1).compare(u"rare", Qt::CaseInsensitive) })
                  : std::nullopt;
}

void BranchRewardDefinition::LoadDefinition()
{
    single<BranchRewards>().Load("MergeSpurLineReward", [](auto& row, auto& cells) {
        for (auto [gifts, column] : { std::pair(&row.common, "Reward"), { &row.card, "CardReward" } })
            for (const char* number : { "1", "2" })
                if (const auto gift = Gift::Parse(cells.Text(std::string(column) + number)))
                    *gifts << *gift;
    });
}

const QList<BranchRewardDefinition>& BranchRewardDefinition::Of(MergeLevelType board)
{
    return single<BranchRewards>()[board];
}

const QList<BranchRewardDefinition::Gift>& BranchRewardDefinition::Gifts() const
{
    // CanOpen() also counts an album that is about to start: the album starts after the seasons.
    const auto hasAlbum = [](auto& gift) { return upstairs<CardSeason>().CanOpen(gift.reward.name); };
    return std::ranges::any_of(card, hasAlbum) ? card : common;
}
