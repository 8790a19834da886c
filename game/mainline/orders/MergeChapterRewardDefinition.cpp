#include "game/mainline/orders/MergeChapterRewardDefinition.h"
#include "game/mainline/orders/ChestLadder.h"

using LevelChests = ChestLadder<MergeChapterRewardDefinition>;

void MergeChapterRewardDefinition::LoadDefinition()
{
    LevelChests::Load("ChapterReward", [](auto& row, auto& chest) { // the cell is like "5_final"
        chest.Chapter = row.Text("ChapterID").section('_', 0, 0).toInt();
    });
}

const MergeChapterRewardDefinition* MergeChapterRewardDefinition::Find(int id) { return LevelChests::Find(id); }
