// Whatever is bought for money goes this one road. Each step begins with what is saved, and may safely be repeated:
//   asked      TryMakePurchase() sends the store what is to be bought, with all that it holds
//   delivered  by the store: at once, after a restart, or twice
//   granted    the pack's route has run, and its rewards are given; the order book records that in the same frame
//   shipped    once that is saved, the store is told, and doesn't deliver the pack again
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

    void QueryOrder(); // called when the game has started: delivers packs from now on, even those bought earlier
    void HoldBack();   // holds deliveries back, until the saved game that replaces this one is up

    using Refresh = std::function<void(const PayPackDefinition&)>;
    // `refresh` is called when the pack was delivered and granted, maybe after the screen has gone. It is never called
    // if the player doesn't buy after all, or the program ends meanwhile.
    void TryMakePurchase(PayPackDefinition pack, QPointF from, Refresh refresh = {});

    QList<PurchaseRoute> purchaseRoutes; // filled by app/start/Features
    Signal<> saved;                      // raised when a purchase is saved, and can't be lost any more

private:
    struct Asked { // a pack that the store was asked for, without an answer yet: another purchase might pay twice
        QString pack;
        int payId = 0;
        bool isAwaited = false; // false: the pack was asked for in an earlier run of the game
        QPointF from {};
        Refresh refresh {};
        double busyUntil = 0; // by the loop's unscaledTime. After that the player may try again, once warned
        double warnedAt = qInf();
    };
    bool MakesWait(const QString& pack, QPointF from); // true: the player has to wait, and was told so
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
    Saved<QStringList> m_askedPacks { "Till_Asked" }; // the packs in m_asked: the program may end before an answer
    Saved<QStringList> m_buyers { "Till_Buyers" };    // accounts that this game bought with; it may have another now
    QStringList m_toShip;                             // the purchases' tokens
    RunPtr m_shipping, m_askingAgain;
};
