// The shop, as far as an item's tip sells: what an order of the main line waits for can be bought there, for gems.
#pragma once
#include <QPointF>
#include <QString>
#include <functional>

struct ItemShop {
    virtual ~ItemShop() = default;
    virtual bool ChickItemCanBuy(const QString&) const { return false; }
    virtual int GetItemPrice(const QString&) const { return 0; }
    // Buys the item and shows the orders anew; if the player has too few gems, leads to where there are more.
    virtual void BuyShopItem(const QString&, QPointF, std::function<void(bool bought)>) {}
};
