#include "app/start/Features.h"
#include "engine/wiring/Upstairs.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/shell/GameManager.h"
#include "game/shop/EnergyOffer.h"
#include "game/shop/goods/GiftPackageManager.h"
#include "game/shop/goods/ShopSystem.h"
#include "game/shop/passes/CardManager.h"
#include "game/shop/purchase/Billing.h"

static RewardRoute ticket(const char* name, CardManager& tickets)
{
    return { [=](auto& reward) { return reward.name == name; },
        [&tickets](auto&, auto&, auto&) { tickets.TryMailCard(); }, {}, true };
}

void PlugInShop()
{
    GameManager::Instance().rewardRoutes << ticket("mail_monthlyCard", MonthCardManager::Instance())
                                         << ticket("mail_weeklyCard", WeekCardManager::Instance());
    Billing::Instance().purchaseRoutes << QList<PurchaseRoute> {
        { "Energy:", EnergyOffer::Bought },
        { "MonthCard", [](auto&) { MonthCardManager::Instance().AddCard(); } },
        { "WeeklyCard", [](auto&) { WeekCardManager::Instance().AddCard(); } },
        { "Package:", [](auto& pack) { GiftPackageManager::Instance().Bought(pack); } },
        { "shopPackage_0", [](auto&) { ShopSystem::Instance().RemoveOfferList(); } },
        { "Basket:", [](auto& pack) { ShopSystem::Instance().RemoveCoinsRandomBagList(pack); } },
        { "Dungeon:", [](auto& pack) { ShopSystem::Instance().RemoveDungeonBagList(pack); } },
    };
    TaskGoalsManager::Instance().levelCompleted.listen(
        nullptr, [](int level) { GiftPackageManager::Instance().CompleteTaskGift(level); });
    TaskGoalsManager::Instance().changeLevelAction.listen(
        nullptr, [](int) { ShopSystem::Instance().TakeUpNewOrders(); });
    setUpstairs<ItemShop>(&ShopSystem::Instance());
}
