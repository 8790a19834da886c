#include "game/shop/panels/UI_InternalShop.h"
#include "game/shell/wallet/InternalShopData.h"
#include "game/shell/wallet/TopResourceManager.h"
#include "ui/panels/UISystem.h"

REGISTER(UI_InternalShop)

void UI_InternalShop::OnInitUI()
{
    UIPanelBase::OnInitUI();
    uI_ShopContainer->setVisible(false); // one frame makes the panel, the next one its shelves
    TopResourceManager::onOpenShopPage().listen(this, [this](CurrencyID shelf) {
        if (UISystem::Instance().IsFirstUI("UI_InternalShop") == this) // not while this shop is hidden or closing
            uI_ShopContainer->Locate(shelf, true);
    });
}

Steps UI_InternalShop::OnShowUI()
{
    co_await WaitFrame {};
    const auto* request = dynamic_cast<InternalShopData*>(UIPanelData.get());
    uI_ShopContainer->setVisible(true);
    uI_ShopContainer->RefreshShopUI();
    uI_ShopContainer->Locate(request ? request->openUIType : CurrencyID::NONE, false);
    co_await UIPanelBase::OnShowUI();
}
