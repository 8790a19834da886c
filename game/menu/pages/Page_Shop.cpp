#include "game/menu/pages/Page_Shop.h"
#include "engine/Loop.h"
#include "game/shop/goods/ShopSystem.h"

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

// TODO(offers): what a month's or a week's card gives today has its dot, too, and the page begins at the top for it
void Page_Shop::OnEnter()
{
    if (ShopSystem::Instance().HasGift())
        uI_ShopContainer->Locate(CurrencyID::Free, IsInSight());
}

QString Page_Shop::News() const { return ShopSystem::Instance().HasGift() ? "!" : ""; }
