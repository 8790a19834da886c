#include "game/mainline/screen/TaskReward.h"
#include "base/AssetSystem.h"

REGISTER(TaskReward)

void TaskReward::Init(const Rewards& rewards, MergeLevelType board)
{
    if (board == MergeLevelType::mainLine)
        t_Stars->SetText("1");
    for (const auto& reward : rewards)
        if (reward.IsRewardCoins())
            t_Coins->SetText(reward.ShowRewardCountTxt());
        else if (reward.IsRewardBranchPoint()) {
            star->setSource(AssetSystem::PictureOfItem(reward.ShowRewardPrefabName()));
            t_Stars->SetText(reward.ShowRewardCountTxt());
        } else if (!reward.IsCurrency())
            extraReward->Show(reward.ShowRewardPrefabName());
    extraReward->setVisible(extraReward->icon());
}
