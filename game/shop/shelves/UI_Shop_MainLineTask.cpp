#include "game/shop/shelves/UI_Shop_MainLineTask.h"
#include "base/Localization.h"
#include "base/PlayGameTimeManager.h"
#include "game/ads/AdOffer.h"
#include "game/shop/goods/ShopSystem.h"

REGISTER(UI_Shop_MainLineTask)

using Localization::Translate;

constexpr int price = 5; // in gems

void UI_Shop_MainLineTask::onCreated()
{
    btn_Refresh->onClick = [this] {
        if (Currencies::Instance().Spend(CurrencyID::Gems, price, "shop_refresh"))
            ShopSystem::Instance().RenewMainLineTaskPack();
    };
}

bool UI_Shop_MainLineTask::RefreshUIData()
{
    btn_Refresh->SetText(QString::number(price));
    btn_Refresh->SetSub(Translate("Obj/Shop/Title/Part4Text"));
    btn_watchAD->SetSub(btn_Refresh->sub());
    btn_watchAD->setVisible(!PlayGameTimeManager::Instance().IsIgnoreAD());
    OfferAd(btn_watchAD, ADTag::RefreshDiscount, [](QPointF) { ShopSystem::Instance().RenewMainLineTaskPack(); },
        { .can = TimeManager::IsGetServerUtcSuccess,
            .saveAdKey = "SaveAD_RefreshDiscount",
            .text = Translate("Obj/Eliminate/Engery/Text3") });
    return ShopShelf::RefreshUIData();
}
