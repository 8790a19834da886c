#include "game/shell/player/MergeLevelDefinition.h"
#include "base/GameConfig.h"
#include "engine/wiring/Single.h"
#include "game/items/RewardText.h"

struct Levels {
    QList<MergeLevelDefinition> all;
    int highest = 0;
};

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
        definition.levelRewardList = RewardText::ReadCells(row, "Reward", 3);
        definition.levelVipRewardList = RewardText::ReadCells(row, "VIPReward", 3);
        row.Read("Stage", definition.group);
        definition.PayIdText = row.Text("Vessin ID");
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
