// A phone in memory with its store, since a test that waits for a disk would take minutes, and a game that can be
// killed on it at any moment:
//
//   struct Purchases : PhoneGameTest {
//       Purchases() { begin(); }
//       void begin() override { loadGame(); connect(); }      also after each restart
//   };
//   phone.now        what the game has saved
//   phone.landed     what a killed program leaves
//   phone.safe       what a power cut leaves
#pragma once
#include "engine/data/Store.h"
#include "engine/run/Clock.h"
#include "game/items/MergeRewardItem.h"
#include "game/shop/purchase/PayPackDefinition.h"
#include "native/NativeSide.h"
#include "native/services/RemoteValues.h"
#include "tests/support/Game.h"
#include <random>

// What a player has, or should have: things by their names, and whatever else is counted.
struct Goods : QMap<QString, qint64> {
    void Add(const Rewards& rewards, int times = 1)
    {
        for (const auto& reward : rewards)
            (*this)[reward.name] += reward.num * times;
    }
    Goods& operator+=(const Goods& more)
    {
        for (const auto& [name, count] : more.asKeyValueRange())
            (*this)[name] += count;
        return *this;
    }
    bool operator==(const Goods& other) const
    {
        Goods all = *this;
        for (const auto& [name, count] : other.asKeyValueRange())
            all[name] -= count;
        return std::ranges::all_of(all, [](qint64 count) { return !count; });
    }
    friend void PrintTo(const Goods& all, std::ostream* to)
    {
        for (const auto& [name, count] : all.asKeyValueRange())
            if (count)
                *to << count << ' ' << name.toStdString() << ", ";
    }
};

// A phone in memory, since a test that waits for a disk would take minutes. It keeps what a killed program leaves, and
// what is left when its power is cut.
struct Phone : NativeSide {
    using Values = QMap<QString, QVariant>;
    Values now, landed, safe;
    bool isFull = false; // nothing more can be written

    QString account; // the account that the phone is signed in to

    struct Order {
        int payId, store;
        QString payload, token;
        PayPackDefinition pack;
        QString buyer; // an account; empty: a guest
        bool isDone = false;
    };
    QList<Order> orders;
    PayPackDefinition asked; // what the player taps on
    int store = 0;           // the store's number: two phones may share one
    QStringList underway;    // deliveries on their way, as the store words them
    std::function<bool()> pays;
    std::function<bool()> isBroken = [] { return false; }; // whether a call fails that saves nothing
    std::function<bool()> hears = [] { return true; };     // whether the store hears that an order is shipped
    QString film;                                          // the purpose of the advert that the phone shows

    bool Land()
    {
        beforeLanding()();
        if (!isFull)
            landed = now;
        return !isFull;
    }
    bool SyncSaves() override
    {
        if (Land())
            safe = landed;
        return !isFull;
    }

    QVariant CallStatic(const QString& method, const QVariantList& given) override
    {
        if (method == "mmContainsKey")
            return now.contains(given[0].toString());
        if (method == "mmRemoveKey")
            now.remove(given[0].toString());
        else if (method.startsWith("mmSet") && !method.endsWith('2'))
            now[given[0].toString()] = given[1];
        else if (method.startsWith("mmGet") && !method.endsWith('2'))
            return now.value(given[0].toString(), given[1]);
        else if (method == "pay" && pays()) {
            orders << Order { given[0].toInt(), store, given[2].toString(), QString("token%1").arg(orders.size()),
                asked, account };
            underway << Delivery(orders.last());
        } else if (method == "pay")
            callback("onPaymentCanceled", given[0].toString());
        else if (method == "query") {
            for (const Order& order : orders)
                if (!order.isDone && order.store == store)
                    underway << Delivery(order);
        } else if (method == "shippingGoods") {
            // Not found: the game has made this token up.
            const auto order = std::ranges::find(orders, given[0].toString(), &Order::token);
            EXPECT_NE(order, orders.end());
            const bool isHeard = hears();
            order->isDone |= isHeard;
            loop().after(.01, &host, [=, this] { // the game may be killed before it hears this
                callback("onPaymentShippingResult", given[0].toString() + (isHeard ? "|1" : "|2"));
            });
        } else if (method == "hasRewardAd")
            return pays();
        else if (method == "checkAppInstalled")
            return !pays();
        else if (method == "showRewardAd")
            film = given[0].toString();
        else if (method == "getFirebaseUserId")
            return account;
        else if (method == "getRemoteConfigString")
            return onOffer.value(given[0].toString());
        else if (isBroken())
            throw std::runtime_error("the phone is wet");
        return {};
    }
    static QString Delivery(const Order& order)
    {
        return QString::number(order.payId) + '|' + order.payload + '|' + order.token;
    }
    QString AnyDelivery(std::mt19937& dice) // in any order; one in five comes again later
    {
        const QString text = underway[int(dice() % underway.size())];
        if (dice() % 5)
            underway.removeOne(text);
        return text;
    }
    void Deliver(std::mt19937& dice) { callback("onPaymentMerchantWithPayload", AnyDelivery(dice)); }

    QObject host;
    QMap<QString, QString> onOffer;                     // values that are set from afar
    void Offer(std::initializer_list<const char*> keys) // these values, as they come with the game
    {
        const Json values = remoteValues();
        for (const char* key : keys)
            onOffer[key] = QString::fromStdString(values[key].write());
    }
};

struct PhoneGameTest : GameTest {
    PhoneGameTest() { setClocks("2026-03-02T10:00:00Z"); }
    ~PhoneGameTest() override
    {
        endGame();
        SetNativeSide(nullptr);
    }

    void setTables(const Json& some); // by their names, from the next start on
    static void passDays(int days) { setClocks(clocks().server.now() + days * 86'400'000ll); }

    virtual void begin() = 0;                // calls loadGame and connect, and what the test needs between them
    void loadGame();                         // as the program does, without its screens
    virtual void plugIn();                   // before anything is loaded
    void connect();                          // to the phone: brings what is owed, and what was paid for
    void restart(const Phone::Values& left); // from what is left: phone.landed, for example
    void frame()
    {
        run(.016);
        phone.Land();
    }

    static Goods owned(); // what the player sees: wallet and reward box
    static Goods held();  // wallet, the whole reward box, and popups
    static Goods owed();  // what lies in popups
    // What the player should have got. The phone keeps it beside the saved game: both land, or both are lost.
    static Goods promised();
    static void promise(const Rewards& rewards);

    Phone phone;

private:
    void load(Steps (*part)());
};
