#include "base/AssetSystem.h"
#include "game/shell/GameManager.h"
#include "game/shell/rewards/OwedRewards.h"

void GameManager::Grant(const MergeRewardItem& reward, const QString& season, MergeLevelType levelType)
{
    if (!reward.IsValidReward())
        return;
    for (const auto& route : rewardRoutes)
        if (route.takes(reward))
            return route.grant(reward, season, levelType);
    if (AssetSystem::Instance().ContainsKey(reward.name)) // its feature isn't there yet
        OwedRewards::Instance().Owe({ reward }, season, levelType);
    else
        qWarning("nobody knows the reward '%s'", qPrintable(reward.name));
}

void GameManager::GiveRewardItem(const MergeRewardItem& reward, const QString& season, QPointF, const RewardFlight& flight)
{
    Grant(reward, season, flight.levelType);
}

void GameManager::GiveRewardItem(const Rewards& rewards, const QString& season, QPointF from, const RewardFlight& flight)
{
    for (const auto& reward : rewards)
        GiveRewardItem(reward, season, from, flight);
}

void GameManager::GiveRewardItem(const Rewards& rewards, const QString& season, const RewardPopup& popup)
{
    auto& owed = OwedRewards::Instance();
    owed.GiveAll(owed.Owe(rewards, season, popup.levelType));
}

void GameManager::GiveRewardItem_anim(const MergeRewardItem&, QPointF, double) {}
