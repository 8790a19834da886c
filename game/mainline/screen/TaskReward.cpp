#include "game/mainline/screen/TaskReward.h"

REGISTER(TaskReward)

void TaskReward::Init(const Rewards& rewards)
{
    for (const auto& reward : rewards)
        if (reward.IsRewardCoins())
            t_Coins->SetText(reward.ShowRewardCountTxt());
        else if (!reward.IsCurrency())
            extraReward->Show(reward.ShowRewardPrefabName());
    extraReward->setVisible(extraReward->icon());
}
