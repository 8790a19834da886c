// Every purchase that was given on this phone. By it a purchase that is delivered once more is known, so that nothing is
// given twice. What this game was given is also in its copy in the cloud, beside the wallet that belongs to it: where a copy
// takes a game's place, it is known what the copy lacks.
#pragma once
#include "engine/Json.h"
#include "engine/Single.h"
#include <QDateTime>
#include <QMap>
#include <optional>

struct BillingInfo {
    enum Whose { Given, Owed, Elsewhere }; // to this game; to nobody yet; to a game of another account

    int payID = 0;
    QString purchaseToken, payload; // the store's name for this one purchase; what travelled with it
    QDateTime purchaseDate {};      // when it was given
    QDateTime consumeDate {};       // when the store heard so; no date: not yet
    int consumeFail = 0;            // how often it would not hear it
    Whose whose = Given;
    QString account {}; // that other one's
};

class OrderBook {
public:
    static OrderBook& Instance() { return single<OrderBook>(); }

    bool IsGiven(const QString& token); // to whichever game
    void Add(const BillingInfo& order); // from now on it is given
    void Shipped(const QString& token, bool isDone);
    QList<BillingInfo> Of(BillingInfo::Whose whose);

    // For the cloud copy. Before one is read, this game leaves: for good, or with its account, to come back from a copy of
    // its own. What the copy of an account lacks is owed to it, whichever phone made the copy, and when.
    Json GetSaveDataToFirestore();
    void LeaveGame(const QString& former, const QString& account); // whose it was, and whose comes. Empty: a guest's
    void SetSaveDataFromFirestore(const Json& data);

private:
    using Orders = QMap<QString, BillingInfo>; // by token
    Orders& All();                             // read when first needed
    void Read(const Json& book);
    void Save();

    std::optional<Orders> m_orders;
};
