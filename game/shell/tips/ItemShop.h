// The shop, as far as an item's tip sells: what an order of the main line waits for can be bought there, for gems.
#pragma once
#include <QPointF>
#include <QString>
#include <functional>

struct ItemShop {
    virtual ~ItemShop() = default;
    virtual bool ChickItemCanBuy(const QString&) const { return false; }
    virtual int GetItemPrice(const QString&) const { return 0; }
    // Also shows the orders anew, or leads to more gems where they lack.
    virtual void BuyShopItem(const QString&, QPointF, std::function<void(bool bought)>) {}
};
