#include "game/seasons/boards/DungeonDefinition.h"
#include "base/GameConfig.h"
#include "engine/wiring/Single.h"
#include "game/board/model/BoardOrders.h"
#include "game/items/RewardText.h"

struct Dungeons : QList<DungeonDefinition> {};

const QList<DungeonDefinition>& DungeonDefinition::All() { return single<Dungeons>(); }

static auto findDungeon(auto& all, MergeLevelType board)
{
    return std::ranges::find(all, board, &DungeonDefinition::type);
}

const DungeonDefinition* DungeonDefinition::Find(MergeLevelType board)
{
    const auto found = findDungeon(All(), board);
    return found == All().end() ? nullptr : &*found;
}

void DungeonDefinition::LoadDungeonDefinitions()
{
    static const QMap<QString, DungeonState> words { { "unlock", DungeonState::locked },
        { "conduct", DungeonState::unlock }, { "finished", DungeonState::finished } };
    auto& all = single<Dungeons>() = {};
    for (const TableRow row : GameConfig::GetTable("MergeDungeonSummary")) {
        const auto type = GetLevelType(row.Text("DungeonType"));
        if (!type || !IsDungeon(*type))
            continue;
        if (findDungeon(all, *type) == all.end())
            all << DungeonDefinition { .type = *type };
        auto& dungeon = *findDungeon(all, *type);

        const auto state = words.value(row.Text("State").toLower(), DungeonState::none);
        if (state == DungeonState::none)
            continue;
        auto& face = dungeon.faces[state];
        row.Read("Pic_Background", face.background);
        row.Read("Pic_Photo", face.photo);
        row.Read("Title_Key", face.title);
        row.Read("Describe_Key", face.description);
        if (state != DungeonState::unlock)
            continue;
        row.Read("TaskDescribe_Key", dungeon.taskDescription);
        row.Read("UnlockChapter", dungeon.unlockChapter);
        dungeon.AmiMergeItems << BoardOrder::Servable(*type, RewardText::ParseList(row.Text("Aim")));
        dungeon.Score << RewardText::ParseList(row.Text("Score"));
        for (const char* rewards : { "Reward1", "Reward2", "Reward3", "Reward4" })
            dungeon.ItemRewardList << RewardText::ParseList(row.Text(rewards));
    }
}
