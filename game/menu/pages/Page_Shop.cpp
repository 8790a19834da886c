#include "game/menu/pages/Page_Shop.h"
#include "engine/run/Loop.h"
#include "game/shop/goods/ShopSystem.h"
#include "game/shop/passes/CardManager.h"

REGISTER(Page_Shop)

void Page_Shop::Refresh()
{
    uI_ShopContainer->RefreshShopUI();
    const auto prepare = [this]() -> Steps {
        co_await WaitSeconds { 1, true }; // the home page comes first
        co_await uI_ShopContainer->Prepare();
    };
    loop().startSteps(this, prepare)->outlivesHiding = true;
}

void Page_Shop::OnEnter()
{
    // With a ticket's gift the shop begins at the top, where the tickets are.
    if (!CardManager::HasGift() && ShopSystem::Instance().HasGift())
        uI_ShopContainer->Locate(CurrencyID::Free, IsInSight());
}

QString Page_Shop::News() const { return CardManager::HasGift() || ShopSystem::Instance().HasGift() ? "!" : ""; }
