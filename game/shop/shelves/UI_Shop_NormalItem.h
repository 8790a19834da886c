// Whatever lies on a shelf of the shop: its card, and below it the button with its price. It shows a pack for coins, gems,
// an advert or nothing, or one for money; what a tap buys is its shelf's.
#pragma once
#include "game/ads/AdManager.h"
#include "game/shell/tips/ShowItemInfo.h"
#include "game/shop/goods/ShopPackData.h"
#include "game/shop/purchase/PriceLabel.h"
#include "game/shop/shelves/ShelfClock.h"
#include "game/shop/shelves/ShopCard.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiTag.h"

class UI_Shop_NormalItem : public Node {
    Q_OBJECT
    REF(ShopCard, card)
    REF(ShowItemInfo, btn_info)
    REF(UiButton, btn_buy)
    REF(PriceLabel, lbl_Paycost)
    REF(UiButton, btn_watchAD)
    REF(UiTag, tag)
    REF(ShelfClock, textCountDown)                      // until it goes
    Q_PROPERTY(bool gift MEMBER m_isGift NOTIFY filled) // it costs nothing, and is still there
public:
    using Node::Node;
    void onCreated() override;

    // `buy` may come after the cell has gone: an advert takes its time.
    void SetItemInfo(const ShopPack& pack, std::function<void(QPointF from)> buy);
    void SetItemInfo(const PayPackDefinition& pack, std::function<void(QPointF from)> buy);
    bool Shows(const ShopPack& pack) const { return pack == m_pack; }
    bool Shows(const PayPackDefinition& pack) const { return pack.SaveID == m_payPack; }
    void SetTag(const QString& text, const UiRamp& ramp); // after SetItemInfo, which takes the old one off
    void Hop();                                           // it was bought just now

signals:
    void filled();

private:
    void ShowRewards(const Rewards& rewards, const QString& prefab, qint64 end);
    void ShowPrice(const ShopPackData& pack);
    void SellOut();

    ShopPack m_pack;
    QString m_payPack; // its save id
    bool m_isGift = false;
};
