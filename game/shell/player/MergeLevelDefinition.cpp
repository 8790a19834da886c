#include "game/shell/player/MergeLevelDefinition.h"
#include "base/GameConfig.h"
#include "engine/Single.h"
#include "game/items/RewardText.h"

struct Levels {
    QList<MergeLevelDefinition> all;
    int highest = 0;
};

static void addRewards(Rewards& rewards, const TableRow& row, const std::string& column)
{
    for (const char* number : { "1", "2", "3" })
        if (const auto reward = RewardText::TryParseMergeRewardItem(row.Text(column + number)))
            rewards << *reward;
}

void MergeLevelDefinition::Init()
{
    auto& levels = single<Levels>() = {};
    QSet<QString> known;
    for (const TableRow row : GameConfig::GetTable("LevelAndReward")) {
        const QString key = row.Text("Level");
        MergeLevelDefinition definition;
        if (!row.Read("Level", definition.level))
            continue;
        if (known.contains(key)) {
            GameConfig::ReportRepeatedKey("LevelAndReward", key);
            continue;
        }
        known << key;
        row.Read("IntervalEXP", definition.CountExp);
        row.Read("SumEXP", definition.AllExp);
        addRewards(definition.levelRewardList, row, "Reward");
        addRewards(definition.levelVipRewardList, row, "VIPReward");
        levels.highest = std::max(levels.highest, definition.level);
        levels.all << definition;
    }
}

const QList<MergeLevelDefinition>& MergeLevelDefinition::All() { return single<Levels>().all; }
int MergeLevelDefinition::maxLevel() { return single<Levels>().highest; }

const MergeLevelDefinition* MergeLevelDefinition::OfExperience(int experience)
{
    const MergeLevelDefinition* last = nullptr;
    for (const auto& row : All()) {
        if (row.AllExp - row.CountExp <= experience && experience < row.AllExp)
            return &row;
        if (row.AllExp <= experience && (!last || row.AllExp > last->AllExp))
            last = &row;
    }
    return last;
}
