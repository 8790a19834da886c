// Whatever is bought for money goes this one road, each step on the saved state and harmless when it is repeated:
//   asked      TryMakePurchase() sends the store what is to be bought, with all that it holds
//   delivered  by the store, be it at once, after a restart, or twice
//   granted    the pack's route and its rewards; recorded in the order book in the same frame
//   shipped    once that is saved, the store hears that it is done, and delivers it no more
// A feature adds a PurchaseRoute for what its pack sets off. Its panel only draws.
#pragma once
#include "engine/Service.h"
#include "game/shop/purchase/PayPackDefinition.h"
#include <QPointF>

struct PurchaseRoute {
    QString saveId; // of the pack; "Pot:" for all whose name begins so
    // Saves at once. Called again only where it threw, so then it must not have changed anything.
    std::function<void(const PayPackDefinition&)> delivered;
};

class Billing : public Service {
    Q_OBJECT
public:
    static Billing& Instance() { return service<Billing>(); }

    void InitSystem(); // the order book, and prices: with the tables
    void QueryOrder(); // once the game is up: from now on packs are delivered, also those that were bought before

    using Refresh = std::function<void(const PayPackDefinition&)>;
    // `refresh` hears when it was delivered and granted, maybe after the screen has gone. Never, where the player thinks
    // better of it, or the program ends meanwhile.
    void TryMakePurchase(const PayPackDefinition& pack, QPointF from, Refresh refresh = {});

    QList<PurchaseRoute> purchaseRoutes; // set in app/start/Features.cpp; the first that fits
};
