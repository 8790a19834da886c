// Every purchase that the player was given. By it a purchase that is delivered once more is known, so that nothing is given
// twice. It is a part of the saved game, as the wallet is: a copy in the cloud holds the book that belongs to its wallet.
#pragma once
#include "engine/Json.h"
#include "engine/Single.h"
#include <QDateTime>
#include <QMap>
#include <optional>

struct BillingInfo {
    int payID = 0;
    QString purchaseToken, payload; // the store's name for this one purchase; what travelled with it
    QDateTime purchaseDate {};      // when it was given
    QDateTime consumeDate {};       // when the store heard so; no date: not yet
    int consumeFail = 0;            // how often it would not hear it
    bool isOwed = false;            // given to a game that a copy from the cloud has replaced, and which lacks it
};

class OrderBook {
public:
    static OrderBook& Instance() { return single<OrderBook>(); }

    bool IsGiven(const QString& token);
    void Add(const BillingInfo& order); // from now on it is given
    void Shipped(const QString& token, bool isDone);
    QList<BillingInfo> Owed();

    Json GetSaveDataToFirestore(); // for the cloud copy
    void SetSaveDataFromFirestore(const Json& data);

private:
    using Orders = QMap<QString, BillingInfo>; // by token
    static Orders Read(const Json& book);
    static Orders ReadSaved();
    static Json Write(const Orders& orders);
    Orders& All(); // read when first needed
    void Save();

    std::optional<Orders> m_orders;
};
