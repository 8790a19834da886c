// A button for something that is sold for money: on it stands the store's price, and a tap buys.
//
//   PayButton { id: buy }        buy->Sell(pack, [this] { Refresh(); });
#pragma once
#include "game/shop/purchase/PriceLabel.h"
#include "ui/widgets/controls/UiButton.h"

class PayButton : public UiButton {
    Q_OBJECT
public:
    explicit PayButton(QQuickItem* parent = nullptr);

    // `bought` is called when the pack was delivered, as long as the button exists. It may only draw: what a pack sets
    // off belongs in its PurchaseRoute.
    void Sell(const PayPackDefinition& pack, std::function<void()> bought = {});
    const PayPackDefinition& Pack() const { return m_pack; }

    // What was worked out from the game's own price, like a discount, is only true if the store asks the same price, in
    // dollars. True until the store has answered.
    bool AsksOwnPrice() const;
    // `dollars` written like the price, to be struck out. Empty: it isn't higher, or the store asks another price.
    QString OldPrice(double dollars) const;

private:
    PriceLabel m_price;
    PayPackDefinition m_pack;
};
