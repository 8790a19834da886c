#include "game/mainline/orders/MergeStarRewardDefinition.h"
#include "game/mainline/orders/ChestLadder.h"

using Chests = ChestLadder<MergeStarRewardDefinition>;

void MergeStarRewardDefinition::LoadDefinition()
{
    Chests::Load("StarReward", [](auto& row, auto& chest) { row.Read("StarNum", chest.StarCount); });
}

const MergeStarRewardDefinition* MergeStarRewardDefinition::Find(int id) { return Chests::Find(id); }
