#include "game/shop/shelves/UI_Shop_Offer.h"
#include "base/AssetSystem.h"
#include "base/Localization.h"
#include "game/shop/goods/ShopSystem.h"
#include "game/shop/shelves/UI_Shop_OfferItem.h"

REGISTER(UI_Shop_Offer)

using Localization::Translate;

constexpr int first = 2; // how many packs are always shown

void UI_Shop_Offer::onCreated()
{
    btn_ShowMore->onClick = [this] {
        m_showsMore = true;
        RefreshUIData();
        for (int i = first; i < m_offerItemList.size(); ++i) {
            m_offerItemList[i]->setOpacity(0);
            tw::play(tw::fade(m_offerItemList[i], 1, .25), m_offerItemList[i])->delay = .07 * (i - first);
        }
    };
}

bool UI_Shop_Offer::RefreshUIData()
{
    const auto offers = ShopSystem::Instance().OfferList();
    const int shown = m_showsMore ? offers.size() : std::min<int>(first, offers.size());
    while (m_offerItemList.size() < shown)
        m_offerItemList << qobject_cast<UI_Shop_OfferItem*>(
            AssetSystem::Instance().Instantiate("UI_Shop_OfferItem", this));
    bool isOther = false;
    for (int i = 0; i < shown; ++i)
        isOther |= m_offerItemList[i]->SetItemInfo(offers[i]);
    if (isOther)
        SwallowTaps(.3);
    sign->SetText(Translate("Obj/Shop/Packper/Title"));
    btn_ShowMore->SetText(Translate("Obj/Shop/Packper/More"));
    Arrange(shown, shown < offers.size());
    return !offers.isEmpty();
}

void UI_Shop_Offer::Arrange(int shown, bool hasMore)
{
    constexpr double belowSign = 112, gap = 30;
    double foot = belowSign - gap;
    for (int i = 0; i < m_offerItemList.size(); ++i) {
        auto* offer = m_offerItemList[i];
        offer->setVisible(i < shown);
        if (i < shown) {
            offer->setY(foot + gap);
            foot = offer->y() + offer->height();
        }
    }
    btn_ShowMore->setVisible(hasMore);
    btn_ShowMore->setY(foot + gap);
    setImplicitHeight(hasMore ? btn_ShowMore->y() + btn_ShowMore->height() : foot);
}
