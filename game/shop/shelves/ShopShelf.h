// What all shelves of the shop share: a sign, below it three cells a row, which stay from one filling to the next, and the
// road of a purchase for coins, gems, an advert or nothing. A shelf of its own says what lies on it.
//
//   bool UI_Shop_Packages::RefreshUIData()
//   {
//       sign->SetText(…);
//       return Fill(ShopTag::boxpack, ShopSystem::Instance().boxPackDataList());
//   }
#pragma once
#include "game/shop/goods/ShopPackDefinition.h"
#include "game/shop/shelves/ShelfSign.h"
#include "game/shop/shelves/ShopSection.h"
#include "game/shop/shelves/UI_Shop_NormalItem.h"

class ShopShelf : public ShopSection {
    Q_OBJECT
    REF(ShelfSign, sign)
    REF_OPT(ShelfClock, lbl_CountDown)    // until there are other goods
    Q_PROPERTY(double foot MEMBER m_foot) // room below the cells
public:
    using ShopSection::ShopSection;
    const QList<UI_Shop_NormalItem*>& Cells() const { return m_cells; } // the filled ones first

protected:
    // False: there is nothing.
    bool Fill(ShopTag shelf, const QList<ShopPack>& packs);
    using Bought = std::function<void(const PayPackDefinition&)>; // hears it also when the shelf has gone
    bool Fill(const QList<PayPackDefinition>& packs, const Bought& bought = {});

    void geometryChange(const QRectF& now, const QRectF& before) override;

private:
    template <class Pack> bool Lay(const QList<Pack>& packs);
    void Arrange();

    QList<UI_Shop_NormalItem*> m_cells;
    int m_filled = 0;
    double m_foot = 0;
};
