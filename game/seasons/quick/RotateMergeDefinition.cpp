/*
 * Reads the rows that set how a run goes and answers questions about them. Init fills one shared
 * list, which All and For read, so it must run before them. For picks the row for a level. Dishes
 * and Prizes then narrow that row to what can be asked for and given, and CanBePlayed checks that
 * something remains of both.
 */
#include "game/seasons/quick/RotateMergeDefinition.h"
#include "base/GameConfig.h"
#include "engine/wiring/Single.h"
#include "game/items/MergeItemChain.h"
#include "game/items/MergeItemDefinition.h"
#include "game/items/RewardText.h"
#include "game/shell/GameManager.h"

// A reward counts as damaged if it has exactly one comma and still can't be parsed. Other
// unreadable texts pass here and don't cost the row its place.
static bool isDamaged(const QString& reward) // false for a reward that is only unknown
{
    return reward.count(',') == 1 && !RewardText::TryParseMergeRewardItem(reward);
}

struct BeltRows : QList<RotateMergeDefinition> {};

const QList<RotateMergeDefinition>& RotateMergeDefinition::All() { return single<BeltRows>(); }

void RotateMergeDefinition::Init()
{
    // Emptied first, so that reading the table again doesn't keep old rows.
    auto& all = single<BeltRows>() = {};
    for (const TableRow cells : GameConfig::GetTable(k_DataResourceFileName)) {
        // One damaged reward drops the whole row.
        if (std::ranges::any_of(cells.Parts("Reward"), isDamaged))
            continue;
        RotateMergeDefinition row;
        cells.Read("StartLevel", row.startLevel);
        cells.Read("Time", row.time);
        cells.Read("LimitLevel", row.limitLevel);
        cells.Read("GoalCount", row.goalCount);
        cells.Read("FirstItemCount", row.firstItemCount);
        cells.Read("AddItemCount", row.addItemCount);
        row.costItem = RewardText::TryParseMergeRewardItem(cells.Text("Cost")).value_or(MergeRewardItem());
        row.goalPool = cells.Parts("Pool");
        row.rewards = RewardText::ParseList(cells.Text("Reward"));
        // A later row with the same start level replaces the earlier one in its place.
        const auto same = std::ranges::find(all, row.startLevel, &RotateMergeDefinition::startLevel);
        if (same == all.end())
            all << row;
        else
            *same = row;
    }
}

const RotateMergeDefinition* RotateMergeDefinition::For(int level)
{
    // Takes the first row whatever its level, then any with a higher start that the level has
    // reached. With rows 5, 10 and 20, level 12 gets 10, and level 3 still gets 5. This counts on
    // the lowest row coming first.
    const RotateMergeDefinition* found = nullptr;
    for (const auto& row : All())
        if (!found || (row.startLevel > found->startLevel && row.startLevel <= level))
            found = &row;
    return found;
}

QList<const MergeItemDefinition*> RotateMergeDefinition::Dishes(const QString& chain, int level) const
{
    const auto* found = MergeItemChain::Find(chain);
    auto dishes = found ? found->Items() : QList<const MergeItemDefinition*>();
    // Drops dishes placed too low in the chain and those whose OutputChainLevel is above the given
    // level. An unknown chain gives an empty list.
    dishes.removeIf([&](auto* dish) { return dish->ChainPosition < limitLevel || dish->OutputChainLevel > level; });
    return dishes;
}

Rewards RotateMergeDefinition::Prizes() const
{
    auto prizes = rewards;
    prizes.removeIf([](auto& prize) { return !prize.IsValidReward() || !GameManager::Instance().CanGive(prize); });
    return prizes;
}

bool RotateMergeDefinition::CanBePlayed(int level) const
{
    // One chain with a dish left is enough; the others in the pool may be empty at this level.
    return time > 0 && goalCount > 0 && !Prizes().isEmpty()
        && std::ranges::any_of(goalPool, [&](auto& chain) { return !Dishes(chain, level).isEmpty(); });
}
