// A phone in memory with its store, since a test that waits for a disk would take minutes, and a game that can be killed on it
// at any moment:
//
//   struct Purchases : PhoneGameTest {
//       Purchases() { begin(); }
//       void begin() override { loadGame(); connect(); }      also after each restart
//   };
//   phone.now        what the game has saved        landed    what a killed program leaves       safe    and a power cut
#pragma once
#include "engine/data/Store.h"
#include "engine/run/Clock.h"
#include "game/items/MergeRewardItem.h"
#include "game/shop/purchase/PayPackDefinition.h"
#include "native/NativeSide.h"
#include "native/services/RemoteValues.h"
#include "tests/support/Game.h"
#include <random>

// What somebody has, or should have: things by their names, and whatever else is counted.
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

// A phone in memory, since a test that waits for a disk would take minutes. It keeps what a killed program leaves, and what
// is left when its power is cut.
struct Phone : NativeSide {
    using Values = QMap<QString, QVariant>;
    Values now, landed, safe;
    bool isFull = false; // nothing more can be written

    QString account; // that it is signed in to

    struct Order {
        int payId, store;
        QString payload, token;
        PayPackDefinition pack;
        QString buyer; // an account; none: a guest
        bool isDone = false;
    };
    QList<Order> orders;
    PayPackDefinition asked; // what the player taps on
    int store = 0;           // its own, or that of both phones
    QStringList underway;    // texts of deliveries
    std::function<bool()> pays;
    std::function<bool()> isBroken = [] { return false; }; // a call that saves nothing
    std::function<bool()> hears = [] { return true; };     // that an order is shipped
    QString film;                                          // an advert that it shows, by its purpose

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
            const auto order
                = std::ranges::find(orders, given[0].toString(), &Order::token); // none: the game makes one up
            EXPECT_NE(order, orders.end());
            const bool isHeard = hears();
            order->isDone |= isHeard;
            loop().after(.01, &host, [=, this] { // it may be killed before it hears so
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
    QString AnyDelivery(std::mt19937& dice) // late, and one of five twice
    {
        const QString text = underway[int(dice() % underway.size())];
        if (dice() % 5)
            underway.removeOne(text);
        return text;
    }
    void Deliver(std::mt19937& dice) { callback("onPaymentMerchantWithPayload", AnyDelivery(dice)); }

    QObject host;
    QMap<QString, QString> onOffer;                     // what is set from afar
    void Offer(std::initializer_list<const char*> keys) // as it comes with the game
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

    virtual void begin() = 0;                // both of these, and what a test needs between them
    void loadGame();                         // as the program does, without its screens
    virtual void plugIn();                   // before anything is loaded
    void connect();                          // to the phone: what is owed and what was paid for comes
    void restart(const Phone::Values& left); // with what is left of what was saved
    void frame()
    {
        run(.016);
        phone.Land();
    }

    static Goods owned(); // what the player has in his purse, and in his bag
    static Goods held();  // and what he doesn't see: in the bag, and in popups
    static Goods owed();  // of these, what lies in popups
    // What he should have got. It stands on the phone beside the game, and lands or is lost together with it.
    static Goods promised();
    static void promise(const Rewards& rewards);

    Phone phone;

private:
    void load(Steps (*part)());
};
