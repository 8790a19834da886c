// All purchases that were given on this phone, or to the game that is played here. The store may deliver a purchase
// again: the book knows that it was given.
//
// What this game was given is also in its cloud copy, beside its wallet. So when one game replaces another, the book
// knows what the player has paid for and lacks now: that is owed to them.
#pragma once
#include "base/Saved.h"
#include "engine/data/Json.h"
#include "engine/wiring/Single.h"
#include <QDateTime>
#include <QMap>

struct BillingInfo {
    int payID = 0;
    QString purchaseToken {};  // the store's name for this purchase
    QString payload {};        // what travelled with the purchase; empty: an old one, which the book has shortened
    QDateTime purchaseDate {}; // when the purchase was given
    QDateTime consumeDate {};  // when the store was told; no date: not yet
    int consumeFail = 0;       // how often telling the store has failed
    QString lackedBy {};       // account that has paid for what this game lacks; empty: this game has it
};

class OrderBook {
public:
    using Orders = QMap<QString, BillingInfo>; // by token
    // The account's list of all purchases, even those that are in no cloud copy. Support looks there, too.
    static constexpr const char* CollectionName = "billings";

    static OrderBook& Instance();
    OrderBook();

    bool IsGiven(const QString& token) const; // to this game, or to another account's
    bool IsOwed(const QString& token) const;  // given to an earlier game of this player, which was replaced
    void Add(const BillingInfo& order);       // from now on the purchase is given
    void Shipped(const QString& token, bool isDone);
    QList<BillingInfo> Owed() const;
    bool HasPaidToday() const;
    QStringList GivenPacks() const; // save ids of packs that this game was given, unless the book has shortened them

    // When a cloud copy replaces this game: first LeaveGame(), then the copy is read.
    void LeaveGame();
    void SetSaveDataFromFirestore(const Json& data);
    // Adds what the account has bought and this game lacks, as the account's cloud copy and list tell. True: something
    // may be owed.
    bool Inherit(const Json& copy, const Json& list);
    void Recall(const Json& data); // adds purchases of a copy that this game comes from: they were given
    bool Lacks(const Json& data) const { return !Lacking(data).isEmpty(); } // the book lacks purchases of that copy
    Json GetSaveDataToFirestore() const;
    void SaveInAccount() const; // into the account's list, without removing others

private:
    void Save();
    Orders Lacking(const Json& data) const;
    void FillGaps();

    Orders m_orders;
    // This game was given more than the book knows: the book was damaged, or came with an old cloud copy, which has no
    // book. Until the account's list is here, nobody can tell what is owed.
    Saved<bool> m_hasGaps { "billings_gaps" };
};
