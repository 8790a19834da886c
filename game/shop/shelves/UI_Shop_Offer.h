// The shop's large packs for money: two of them, and a button that shows the others.
#pragma once
#include "game/shop/shelves/ShelfSign.h"
#include "game/shop/shelves/ShopSection.h"
#include "ui/widgets/controls/UiButton.h"

class UI_Shop_OfferItem;

class UI_Shop_Offer : public ShopSection {
    Q_OBJECT
    REF(ShelfSign, sign)
    REF(UiButton, btn_ShowMore)
public:
    using ShopSection::ShopSection;
    void onCreated() override;
    bool RefreshUIData() override;

private:
    void Arrange(int shown, bool hasMore);

    QList<UI_Shop_OfferItem*> m_offerItemList; // used again at each filling
    bool m_showsMore = false;
};
