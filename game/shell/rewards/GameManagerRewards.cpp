// Who gets what: each reward goes to the first route that takes it.
#include "base/AudioManager.h"
#include "engine/Guard.h"
#include "engine/Stage.h"
#include "game/shell/GameManager.h"
#include "game/shell/rewards/UIPanel_ShowRewards.h"
#include "game/shell/wallet/Currencies.h"
#include "ui/panels/UISystem.h"

const RewardRoute* GameManager::RouteOf(const MergeRewardItem& reward) const
{
    const auto found = std::find_if(
        rewardRoutes.begin(), rewardRoutes.end(), [&](const RewardRoute& route) { return route.takes(reward); });
    return found == rewardRoutes.end() ? nullptr : &*found;
}

void GameManager::GiveRewardItem(
    const MergeRewardItem& reward, const QString& season, QPointF from, const RewardFlight& flight)
{
    if (!reward.IsValidReward())
        return;
    const auto* route = RouteOf(reward);
    if (!route)
        qWarning("nobody gives the reward '%s' yet", qPrintable(reward.name));
    if (!route || !guard("a reward's route", [&] { route->grant(reward, season, flight.levelType); }))
        OwedRewards::Instance().Keep(reward, season, flight.levelType);

    if (route && route->isQuiet)
        return;
    if (route && route->fly)
        guard("a reward's flight", [&] { route->fly(reward, from, flight.delay); });
    else if (flight.needFlyCurrency)
        Fly(reward, from, flight);
    else if (flight.needRefresh)
        Refresh(reward, flight.levelType);
}

// One leaves as soon as the icons of the one before are on their way.
static void oneByOne(const Rewards& rewards, double delay, const std::function<void(const MergeRewardItem&, double)>& give)
{
    for (const auto& reward : rewards) {
        give(reward, delay);
        delay += .07 * (GameManager::FlyingIcons(reward.num) + 1);
    }
}

void GameManager::GiveRewardItem(const Rewards& rewards, const QString& season, QPointF from, const RewardFlight& flight)
{
    oneByOne(rewards, flight.delay, [&](auto& reward, double delay) {
        auto own = flight;
        own.delay = delay;
        GiveRewardItem(reward, season, from, own);
    });
}

void GameManager::GiveRewardItem_anim(const Rewards& rewards, QPointF from)
{
    oneByOne(rewards, 0, [&](auto& reward, double delay) { GiveRewardItem_anim(reward, from, delay); });
}

void GameManager::GiveRewardItem(const Rewards& rewards, const QString& season, const RewardPopup& popup)
{
    const auto parcel = OwedRewards::Instance().Owe(rewards, season, popup.levelType);
    if (!parcel)
        return;
    AudioManager::PlayEffect(&AudioClipSO::btn_Receive);
    const ShowRewardsData request(parcel, popup.isDouble, popup.cb, popup.desc);
    if (popup.isAddWait)
        UISystem::Instance().AddToWaitShowList(request);
    else
        UISystem::Instance().ShowUI(request, { .skipHide = popup.skipHide });
}

void GameManager::Refresh(const MergeRewardItem& reward, MergeLevelType levelType)
{
    if (reward.IsCurrency() || reward.IsNeedle())
        RefreshCurrency(GetRewardCurrencyID(reward));
    else
        rewardLanded(reward, levelType);
}
