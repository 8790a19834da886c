#include "game/shop/shelves/UI_Shop_Daily.h"
#include "base/Localization.h"
#include "game/shop/goods/ShopSystem.h"

REGISTER(UI_Shop_Daily)

using Localization::Translate;

bool UI_Shop_Daily::RefreshUIData()
{
    const auto goods = ShopSystem::Instance().DailyGoods();
    sign->SetText(Translate("Obj/Shop/Title/Part1"));
    const bool isFull = Fill(ShopTag::daily, goods);
    for (int i = 0; i < goods.size(); ++i) {
        const bool isGift = goods[i]->currencyID == CurrencyID::Free;
        const bool isThere = !goods[i]->IsSoldOut();
        Cells()[i]->tag->SetRamp(palette().berry);
        Cells()[i]->tag->SetText(isGift && isThere ? Translate("Obj/Shop/Gift") : "");
        Cells()[i]->redPoint->setVisible(isThere && (isGift || goods[i]->currencyID == CurrencyID::AD));
    }
    return isFull;
}
