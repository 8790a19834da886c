// A shelf of the shop: its sign, and below it the cells, three in a row. They are used again at each filling. The
// template says which goods lie here, for coins, gems, an advert or nothing; a class that sells others fills the shelf
// in its RefreshUIData().
//
//   ShopShelf { sign: sign; goods: ShopShelf.Chests; title: "Obj/Shop/Title/Part4"; ShelfSign { id: sign } }
#pragma once
#include "game/shop/shelves/ShelfSign.h"
#include "game/shop/shelves/ShopSection.h"
#include "game/shop/shelves/UI_Shop_NormalItem.h"

class ShopShelf : public ShopSection {
    Q_OBJECT
    REF(ShelfSign, sign)
    REF_OPT(ShelfClock, lbl_CountDown) // counts down to the next goods
    Q_PROPERTY(Goods goods MEMBER m_goods)
    Q_PROPERTY(QString title MEMBER title) // a key of the texts
    Q_PROPERTY(double foot MEMBER m_foot)  // room below the cells
public:
    enum Goods { Today, ForOrders, Baskets, Chests, OfTheBoard };
    Q_ENUM(Goods)
    using ShopSection::ShopSection;

    bool RefreshUIData() override;
    QList<UI_Shop_NormalItem*> Cells() const { return m_cells.first(m_filled); } // the cells that show something
    void onTick(double seconds) override;

protected:
    QString title;
    Goods goods() const { return m_goods; }
    void Fill(const QList<PayPackDefinition>& packs);
    void geometryChange(const QRectF& now, const QRectF& before) override;

private:
    template <class Pack> void Lay(const QList<Pack>& packs);
    void Arrange();

    Goods m_goods = Today;
    double m_foot = 0;
    QList<UI_Shop_NormalItem*> m_cells;
    int m_filled = 0;
    qint64 m_end = 0; // when the next offer ends, in seconds since 1970
};
