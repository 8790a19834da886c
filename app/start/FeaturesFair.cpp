#include "app/start/Features.h"
#include "app/start/LoadGroup.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/seasons/boards/BranchDefinition.h"
#include "game/seasons/boards/BranchRewardDefinition.h"
#include "game/seasons/boards/BranchSystem.h"
#include "game/shell/GameManager.h"

static RewardRoute badges() // count for the season whose board is open, and for nothing else
{
    return { [](auto& reward) { return reward.IsRewardSubEXP(); },
        [](auto& reward, auto&, auto&) {
            BranchSystem::Instance().AddScore(MergeLevelManager::Instance().CurrentLevelType(), reward.num);
        } };
}

static RewardRoute points() // of an order: they count as it is served
{
    return { [](auto& reward) { return reward.IsRewardBranchPoint(); }, [](auto&, auto&, auto&) {}, {}, true };
}

void PlugInFair()
{
    GameManager::Instance().rewardRoutes << badges() << points();
    BoardOrders::All() << &BranchSystem::Instance();
}

void LoadFairTables()
{
    LoadGroup({ { "MergeSpurLineReward", BranchRewardDefinition::LoadDefinition },
        { "MergeSpurLine", BranchDefinition::Init } });
}

void LoadFair()
{
    LoadGroup({ { "BranchSystem", [] { BranchSystem::Instance().InitBranchSystem(); } } });
}
