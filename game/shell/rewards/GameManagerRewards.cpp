// Who gets what: each reward goes to the first route that takes it.
#include "base/AudioManager.h"
#include "base/ExtensionTool.h"
#include "engine/run/Loop.h"
#include "engine/wiring/Guard.h"
#include "engine/wiring/Upstairs.h"
#include "game/items/CardSeason.h"
#include "game/shell/GameManager.h"
#include "game/shell/rewards/Item_Reward.h"
#include "game/shell/rewards/UIPanelData_GetjokerCard_Vorl.h"
#include "game/shell/rewards/UIPanel_ShowRewards.h"
#include "game/shell/wallet/Currencies.h"
#include "ui/panels/UISystem.h"

const RewardRoute* GameManager::RouteOf(const MergeRewardItem& reward) const
{
    const auto found = std::find_if(
        rewardRoutes.begin(), rewardRoutes.end(), [&](const RewardRoute& route) { return route.takes(reward); });
    return found == rewardRoutes.end() ? nullptr : &*found;
}

bool GameManager::CanGive(const Rewards& rewards) const
{
    return std::ranges::all_of(rewards, [this](const MergeRewardItem& reward) { return CanGive(reward); });
}

void GameManager::GiveRewardItem(
    MergeRewardItem reward, const QString& season, QPointF from, const RewardFlight& flight)
{
    if (!reward.IsValidReward())
        return;
    reward.num = std::min(reward.num, reward.MostAtOnce());
    const auto* route = RouteOf(reward);
    if (!route)
        qWarning("nobody gives the reward '%s' yet", qPrintable(reward.name));
    if (!route || !guard("a reward's route", [&] { route->grant(reward, season, flight); }))
        OwedRewards::Instance().Keep(reward, season, flight.levelType);

    if (route && route->isQuiet)
        return;
    if (route && route->fly)
        guard("a reward's flight", [&] { route->fly(reward, from, flight.delay); });
    else if (flight.needFlyCurrency)
        guard("a reward's flight", [&] { Fly(reward, from, flight); });
    else if (flight.needRefresh)
        Refresh(reward, flight.levelType);
}

// Each reward leaves as soon as the icons of the last one are on their way.
static void oneByOne(
    const Rewards& rewards, double delay, const std::function<void(const MergeRewardItem&, double)>& give)
{
    for (const auto& reward : rewards) {
        give(reward, delay);
        delay += .07 * (GameManager::FlyingIcons(reward.num) + 1);
    }
}

void GameManager::GiveRewardItem(
    const Rewards& rewards, const QString& season, QPointF from, const RewardFlight& flight)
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

static bool addJoker(const MergeRewardItem& reward)
{
    auto& album = upstairs<CardSeason>();
    return reward.IsValidReward() && album.IsJoker(reward.name)
        && guard("the card album", [&] { album.AddCardByNameAndCount(reward.name, reward.num); });
}

void GameManager::GiveRewardItem(const Rewards& rewards, const QString& season, const RewardPopup& popup)
{
    if (!rewards.isEmpty())
        AudioManager::PlayEffect(&AudioClipSO::btn_Receive);
    Rewards others;
    QStringList jokers; // given to the player at once; each opens a panel of its own, the last joker first
    for (MergeRewardItem reward : rewards) {
        reward.num = std::min(reward.num, reward.MostAtOnce());
        if (addJoker(reward))
            jokers.insert(0, std::min(reward.num, 9), reward.name); // further jokers wait on the home page
        else
            others << reward;
    }

    const auto show = [popup](auto request, bool waits) {
        guard("a popup of rewards", [&] {
            if (waits)
                UISystem::Instance().AddToWaitShowList(std::move(request));
            else
                UISystem::Instance().ShowUI(std::move(request), { .skipHide = popup.skipHide });
        });
    };
    std::function<void()> showOthers = popup.cb; // if there are only jokers, nothing keeps the callback waiting
    const auto parcel = OwedRewards::Instance().Owe(others, season, popup.levelType);
    // A parcel with nothing to show is given at the end of this frame. Others wait for the jokers' panels, in which the
    // player may choose a card.
    if (parcel && std::any_of(others.begin(), others.end(), Item_Reward::CanShow))
        showOthers = [=, waits = popup.isAddWait || !jokers.isEmpty()] {
            ShowRewardsData request(parcel, popup.isDouble, popup.cb, popup.desc);
            request.stays = popup.stays;
            show(request, waits);
        };
    if (jokers.isEmpty() && showOthers) {
        if (popup.delay > 0)
            loop().after(popup.delay, this, showOthers);
        else
            showOthers();
    }
    for (const QString& joker : jokers) {
        UIPanelData_GetjokerCard_Vorl request(joker, std::exchange(showOthers, {}));
        request.DataUniqueID = ExtensionTool::GenerateUniqueID(); // so that two equal jokers open two panels
        show(std::move(request), popup.isAddWait);
    }
}

void GameManager::Refresh(const MergeRewardItem& reward, MergeLevelType levelType)
{
    if (reward.IsCurrency() || reward.IsNeedle())
        RefreshCurrency(GetRewardCurrencyID(reward));
    else
        rewardLanded(reward, levelType);
}
