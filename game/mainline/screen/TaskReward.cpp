#include "game/mainline/screen/TaskReward.h"

REGISTER(TaskReward)

QString TaskReward::PointsPicture(MergeLevelType board) { return "FairPoints[" + GetName(board) + "]"; }

void TaskReward::Init(const Rewards& rewards, MergeLevelType board)
{
    if (board == MergeLevelType::mainLine)
        t_Stars->SetText("1");
    for (const auto& reward : rewards)
        if (reward.IsRewardCoins())
            t_Coins->SetText(reward.ShowRewardCountTxt());
        else if (reward.IsRewardBranchPoint()) {
            star->setSource(PointsPicture(board));
            t_Stars->SetText("+" + reward.ShowRewardCountTxt());
        } else if (!reward.IsCurrency())
            extraReward->Show(reward.ShowRewardPrefabName());
    extraReward->setVisible(extraReward->icon());
}
