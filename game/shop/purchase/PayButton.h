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

    // `bought` hears when it was delivered, as long as the button is there. Nothing may hang on it but what is drawn: all
    // that a pack sets off is its route's.
    void Sell(const PayPackDefinition& pack, std::function<void()> bought = {});
    const PayPackDefinition& Pack() const { return m_pack; }

    // What was worked out for the game's own price is only true as long as the store asks that one, too, and says so in
    // dollars. Until it has answered, ours stands there.
    bool AsksOwnPrice() const;
    // So many dollars in place of the price, to be struck out. Empty: it is no cheaper, or nobody knows in its money.
    QString OldPrice(double dollars) const;

private:
    PriceLabel m_price;
    PayPackDefinition m_pack;
};
