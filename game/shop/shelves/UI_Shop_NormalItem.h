// Anything on a shelf of the shop: its card, and below it the button with the price. It shows a pack for coins, gems,
// an advert or nothing, or one for money. The shelf decides what a tap buys.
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
    REF(ShelfClock, textCountDown)                      // how long the offer still lasts
    Q_PROPERTY(bool gift MEMBER m_isGift NOTIFY filled) // the pack is free, and not yet taken
public:
    using Node::Node;
    void onCreated() override;

    // `buy` may be called after the cell has gone, since an advert takes its time.
    void SetItemInfo(const ShopPack& pack, std::function<void(QPointF from)> buy);
    void SetItemInfo(const PayPackDefinition& pack, std::function<void(QPointF from)> buy);
    bool Shows(const ShopPack& pack) const { return pack == m_pack; }
    bool Shows(const PayPackDefinition& pack) const { return pack.SaveID == m_payPack; }
    void SetTag(const QString& text, const UiRamp& ramp); // to be called after SetItemInfo, which removes the old tag
    void Hop();                                           // for a pack that was just bought

signals:
    void filled();

private:
    void ShowRewards(const Rewards& rewards, const QString& prefab, qint64 end);
    void ShowPrice(const ShopPackData& pack);
    void SellOut();

    ShopPack m_pack;
    QString m_payPack; // the SaveID of a pack for money; empty: it shows m_pack
    bool m_isGift = false;
};
