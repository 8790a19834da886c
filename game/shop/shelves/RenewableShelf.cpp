#include "game/shop/shelves/RenewableShelf.h"
#include "base/Localization.h"
#include "base/PlayGameTimeManager.h"
#include "game/ads/AdOffer.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/shop/goods/ShopSystem.h"

REGISTER(RenewableShelf)

using Localization::Translate;

constexpr int price = 5; // gems

void RenewableShelf::onCreated()
{
    btn_Refresh->onClick = [this] {
        if (Currencies::Instance().Spend(CurrencyID::Gems, price, "shop_refresh"))
            Renewal()();
    };
}

std::function<void()> RenewableShelf::Renewal() const // keeps the board: after an advert the player may be elsewhere
{
    if (goods() == ForOrders)
        return [] { ShopSystem::Instance().RenewMainLineTaskPack(); };
    return [board = MergeLevelManager::Instance().CurrentLevelType()] {
        ShopSystem::Instance().RenewDiscountList(board);
    };
}

bool RenewableShelf::RefreshUIData()
{
    btn_Refresh->SetText(QString::number(price));
    btn_Refresh->SetSub(Translate("Obj/Shop/Title/Part4Text"));
    btn_watchAD->SetSub(btn_Refresh->sub());
    btn_watchAD->setVisible(!PlayGameTimeManager::Instance().IsIgnoreAD());
    OfferAd(btn_watchAD, ADTag::RefreshDiscount, [renew = Renewal()](QPointF) { renew(); },
        { .can = TimeManager::IsGetServerUtcSuccess,
            .saveAdKey = "SaveAD_RefreshDiscount",
            .text = Translate("Obj/Eliminate/Engery/Text3") });
    return ShopShelf::RefreshUIData();
}
