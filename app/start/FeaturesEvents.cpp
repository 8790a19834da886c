#include "app/start/Features.h"
#include "app/start/LoadGroup.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/events/cyclegift/Activity_CycleGift2.h"
#include "game/events/cyclegift/Activity_CycleGift_Vorl2_Manager.h"
#include "game/events/daily/DailyActiveSystem.h"
#include "game/events/goals/DailyTaskSystem.h"
#include "game/events/goals/UI_TopDailyTask.h"
#include "game/events/signin/DressNpcManager.h"
#include "game/events/signin/SignInSystem.h"
#include "game/events/signin/UIPanelData_DressNpcPreview.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/offers/OfferPushChain.h"
#include "game/shell/GameManager.h"
#include "game/shell/tips/ShowItemInfo.h"
#include "game/shop/purchase/Billing.h"
#include "ui/panels/UISystem.h"

static RewardRoute hearts() // hearts count for the event whose board is open, if it wants any
{
    const auto openBoard = [] { return MergeLevelManager::Instance().CurrentLevelType(); };
    const auto countsHearts = [=] {
        const auto* orders = BoardOrders::Of(openBoard());
        return orders && !IsBranch(openBoard()) && orders->Score(openBoard()).target > 0;
    };
    return { [=](auto& reward) { return reward.IsRewardLove() && countsHearts(); },
        [=](auto& reward, auto&, auto&) { BoardOrders::Of(openBoard())->AddScore(openBoard(), reward.num); } };
}

static RewardRoute giftTaken(const char* name, CycleGiftChain& chain)
{
    return { [=](auto& reward) { return reward.name == name; },
        [&chain](auto& reward, auto&, auto&) { chain.ClaimReward(reward.num); }, {}, true };
}

static RewardRoute outfits()
{
    return { [](auto& reward) { return reward.IsDressNpcSkin(); },
        [](auto& reward, auto&, auto&) {
            DressNpcManager::Instance().TryAddNewSkin(
                reward.name.section('_', 1, 1), reward.name.section('_', 2).toInt());
        } };
}

void PlugInEvents()
{
    GameManager::Instance().rewardRoutes << hearts() << giftTaken("mail_cycleGift", Activity_CycleGift2::Instance())
                                         << giftTaken("mail_cycleGift3",
                                                Activity_CycleGift_Vorl2_Manager::Instance().cycleGift3)
                                         << outfits();

    auto& purchases = Billing::Instance().purchaseRoutes;
    purchases << PurchaseRoute { "SignInVipBuy", [](auto& pack) { SignInSystem::Instance().Bought(pack); } };
    for (auto* chain : CycleGiftChain::All())
        purchases << PurchaseRoute { chain->name, [chain](auto& pack) { chain->Bought(pack); } };
    OfferPushChain::Instance().others << [] {
        const auto* gifts = CycleGiftChain::OnOffer();
        return gifts ? gifts->Panel() : "";
    };

    auto& newLevel = TaskGoalsManager::Instance().changeLevelAction;
    newLevel.listen(nullptr, [](int level) {
        if (level == SignInSystem::UnlockLv)
            SignInSystem::Instance().Init();
    });
    newLevel.listen(nullptr, [](int) { DailyActiveSystem::Instance().TryInitDailyActiveSystem(); });
    ShowItemInfo::PreviewOutfit().listen(nullptr, [](const QString& outfit) {
        UISystem::Instance().ShowUI(UIPanelData_DressNpcPreview(outfit.section('_', 1)));
    });
    StripFeature::All() << &single<DailyTaskStrip>();
    BoardOrders::All() << &DailyActiveSystem::Instance();
}

void LoadEvents()
{
    LoadGroup({ { "DailyActiveSystem", [] { DailyActiveSystem::Instance().TryInitDailyActiveSystem(); } },
        { "DressNpcManager", [] { DressNpcManager::Instance().Init(); } },
        { "SignInSystem", [] { SignInSystem::Instance().Init(); } } });
}

void BeginEvents()
{
    LoadGroup({ { "DailyTaskSystem", [] { DailyTaskSystem::Instance().TryInitSystem(); } },
        { "Activity_CycleGift_Vorl2_Manager", [] { Activity_CycleGift_Vorl2_Manager::Instance().Init(); } } });
}
