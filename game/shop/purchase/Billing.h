// Whatever is bought for money goes this one road, each step on the saved state and harmless when it is repeated:
//   asked      TryMakePurchase() sends the store what is to be bought, with all that it holds
//   delivered  by the store, be it at once, after a restart, or twice
//   granted    the pack's route and its rewards; recorded in the order book in the same frame
//   shipped    once that is saved, the store hears that it is done, and delivers it no more
// A feature adds a PurchaseRoute for what its pack sets off. Its panel only draws.
#pragma once
#include "base/Saved.h"
#include "engine/run/Service.h"
#include "engine/run/Steps.h"
#include "engine/wiring/Signal.h"
#include "game/shop/purchase/PurchaseRoutes.h"
#include <QPointF>

class Billing : public Service {
    Q_OBJECT
public:
    static Billing& Instance();

    void QueryOrder(); // once the game is up: from now on packs are delivered, also those that were bought before
    void HoldBack();   // another saved game comes: until it is up, what is delivered stays with the store

    using Refresh = std::function<void(const PayPackDefinition&)>;
    // `refresh` hears when it was delivered and granted, maybe after the screen has gone. Never, where the player thinks
    // better of it, or the program ends meanwhile.
    void TryMakePurchase(PayPackDefinition pack, QPointF from, Refresh refresh = {});

    QList<PurchaseRoute> purchaseRoutes; // filled from app/start/Features.cpp on
    Signal<> saved;                      // what was bought stays from now on, whatever happens to the phone

private:
    struct Asked { // and neither delivered, refused nor cancelled yet: another tap on it would pay twice
        QString pack;
        int payId = 0;
        bool isAwaited = false; // else it was asked for in an earlier run
        QPointF from {};
        Refresh refresh {};
        double busyUntil = 0; // of the loop's unscaled time. Later the player may insist, once he has been warned
        double warnedAt = qInf();
    };
    bool MakesWait(const QString& pack, QPointF from); // and says so
    Asked End(const QString& pack);
    void Hear(int payId, bool isPaid);
    bool IsForThisGame(const QString& buyer) const;
    void Deliver(int payId, const QString& text, const QString& token);
    void SetOff(const PayPackDefinition& pack) const;
    static void Give(const PayPackDefinition& pack, const Asked& asked);
    static void Count(const PayPackDefinition& pack);
    Steps Ship();
    void TellClosed();

    QList<Asked> m_asked;                             // the latest first
    Saved<QStringList> m_askedPacks { "Till_Asked" }; // theirs: the program may end before the store answers
    Saved<QStringList> m_buyers { "Till_Buyers" };    // accounts for which this game has paid: it may be in another now
    QStringList m_toShip;                             // tokens
    RunPtr m_shipping;
};
