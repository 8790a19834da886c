#include "game/shop/shelves/UI_Shop_Offer.h"
#include "base/AssetSystem.h"
#include "base/Localization.h"
#include "game/shop/goods/ShopSystem.h"
#include "game/shop/shelves/UI_Shop_OfferItem.h"

REGISTER(UI_Shop_Offer)

void UI_Shop_Offer::onCreated()
{
    btn_ShowMore->onClick = [this] {
        m_showsMore = true;
        RefreshUIData();
    };
}

bool UI_Shop_Offer::RefreshUIData()
{
    constexpr int first = 2;
    const auto offers = ShopSystem::Instance().OfferList();
    const qsizetype shown = m_showsMore ? offers.size() : std::min<qsizetype>(first, offers.size());
    while (m_offerItemList.size() < shown)
        m_offerItemList << qobject_cast<UI_Shop_OfferItem*>(
            AssetSystem::Instance().Instantiate("UI_Shop_OfferItem", container));
    for (int i = 0; i < m_offerItemList.size(); ++i) {
        m_offerItemList[i]->setVisible(i < shown);
        if (i < shown)
            m_offerItemList[i]->SetItemInfo(offers[i]);
    }
    btn_ShowMore->SetText(Localization::Translate("Obj/Shop/Packper/More"));
    btn_ShowMore->setVisible(shown < offers.size());
    return !offers.isEmpty();
}
