// Every purchase that was given on this phone, or to the game that is played here. By it a purchase that is delivered once
// more is known, so that nothing is given twice.
//
// What this game was given is also in its copy in the cloud, beside the wallet that belongs to it. So where one game gives way
// to another, it is known what the player has paid for and lacks now: that is owed to him.
#pragma once
#include "base/Saved.h"
#include "engine/data/Json.h"
#include "engine/wiring/Single.h"
#include <QDateTime>
#include <QMap>

struct BillingInfo {
    int payID = 0;
    QString purchaseToken {};  // the store's name for this one purchase
    QString payload {};        // what travelled with it; empty: it was long ago
    QDateTime purchaseDate {}; // when it was given
    QDateTime consumeDate {};  // when the store heard so; no date: not yet
    int consumeFail = 0;       // how often it would not hear it
    QString lackedBy {};       // who has paid for it, where his game has gone; empty: it is in this game
};

class OrderBook {
public:
    using Orders = QMap<QString, BillingInfo>; // by token
    // The account's own list: all purchases, also those that never got into a copy, and for those who help players.
    static constexpr const char* CollectionName = "billings";

    static OrderBook& Instance();
    OrderBook();

    bool IsGiven(const QString& token) const; // to this game, or to somebody who doesn't play now
    bool IsOwed(const QString& token) const;  // it was given to a game of this player's that has gone
    void Add(const BillingInfo& order);       // from now on it is
    void Shipped(const QString& token, bool isDone);
    QList<BillingInfo> Owed() const;
    bool HasPaidToday() const;
    QStringList GivenPacks() const; // to this game: their save ids, as far as the book still knows

    // This game gives way to a copy: it leaves, and then the copy is read.
    void LeaveGame();
    void SetSaveDataFromFirestore(const Json& data);
    // What the account has bought, as its copy and its list tell, and this game lacks. True: something may be owed now.
    bool Inherit(const Json& copy, const Json& list);
    void Recall(const Json& data); // this game has been that copy: what the book lacks was given
    bool Lacks(const Json& data) const { return !Lacking(data).isEmpty(); } // something that the copy was given
    Json GetSaveDataToFirestore() const;
    void SaveInAccount() const; // into that list, where others stay

private:
    void Save();
    Orders Lacking(const Json& data) const;
    void FillGaps();

    Orders m_orders;
    // More was given than the book knows: it was damaged, or came with a copy of an older game, which has none. Until the
    // account's list is here nobody can tell what is owed.
    Saved<bool> m_hasGaps { "billings_gaps" };
};
