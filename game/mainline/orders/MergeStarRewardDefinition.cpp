#include "game/mainline/orders/MergeStarRewardDefinition.h"
#include "game/mainline/orders/ChestLadder.h"

using StarChests = ChestLadder<MergeStarRewardDefinition>;

void MergeStarRewardDefinition::LoadDefinition()
{
    StarChests::Load("StarReward", [](auto& row, auto& chest) { row.Read("StarNum", chest.StarCount); });
}

const MergeStarRewardDefinition* MergeStarRewardDefinition::Find(int id) { return StarChests::Find(id); }
