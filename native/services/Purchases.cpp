// The phone's store. A purchase is written down before the game hears of it, and stays until the game has taken it: it
// is delivered again on every query, always with the same token, by which the game knows that it is the same one.
#include "native/NativeFamily.h"
#include "native/Outcome.h"
#include "native/Records.h"
#include <QUrl>

// The store's callbacks separate their fields with bars, and one in the payload's JSON would end it: so it is escaped.
static QString withoutBars(const Json& value) { return QString::fromStdString(value.write()).replace('|', "\\u007c"); }

// What the game sells, by number. Goods with the same number have the same price.
static constexpr struct {
    int id;
    double dollars;
    const char* title;
} onSale[] {
    { 1, .99, "Teapot of Gems" },
    { 2, 1.99, "Boot of Gems" },
    { 3, 4.99, "Bucket of Gems" },
    { 4, 9.99, "Bath of Gems" },
    { 5, 19.99, "Truckload of Gems" },
    { 6, 49.99, "Boatload of Gems" },
    { 7, .99, "Socks Full of Coins" },
    { 8, 1.99, "Tin of Coins" },
    { 9, 4.99, "Handbag of Coins" },
    { 10, 9.99, "Trolley of Coins" },
    { 11, 19.99, "Mattress Money" },
    { 12, 49.99, "Sledge of Coins" },
    { 14, .99, "Rosalie's Lunch Box" },
    { 15, 1.99, "Jar of Gems, or Week Ticket" },
    { 16, 9.99, "Dress-up Week" },
    { 17, 9.99, "Paint Box" },
    { 18, .49, "Jar of Energy" },
    { 19, 4.99, "Month Ticket" },
    { 21, 4.99, "First Month Ticket" },
    { 23, .99, "Pack of the Day" },
    { 32, .99, "Welcome Pie" },
    { 33, 9.99, "Maker's Bundle" },
    { 34, 1.99, "Cat's Savings" },
    { 35, 19.99, "Whale of a Time" },
    { 36, 29.99, "Mayor's Knitting Bag" },
    { 37, 69.99, "Rabbit in the Hat" },
    { 38, 99.99, "Dragon's Pocket Money" },
    { 46, 14.99, "No Adverts for 30 Days" },
    { 50, 1.99, "Newcomer's Pack" },
    { 51, 2.99, "Tailor's Hat Box" },
    { 52, 2.99, "Picnic for Twelve" },
    { 53, 4.99, "Alex's Tool Box" },
    { 54, 4.99, "Garden Crate" },
    { 55, 4.99, "George's Fishing Chest" },
    { 56, 9.99, "Big Drum Case" },
    { 60, .99, "First Spark" },
    { 61, .99, "Elevenses" },
    { 62, 1.99, "Second Elevenses" },
    { 63, 2.99, "Tea for Thirty" },
    { 64, 4.99, "Midnight Feast" },
    { 65, 1.99, "Digger's Lunch Break" },
    { 66, 1.99, "Otter's Love Letters" },
    { 67, 1.99, "Squirrel's Savings" },
    { 68, .99, "Basket for Your Orders" },
    { 70, 1.99, "Gold Leaves for Ten Star Levels" },
    { 71, 1.99, "Gold Leaves for the Town" },
    { 72, .99, "Small Tray for Two" },
    { 73, 1.99, "Tray for Two" },
    { 74, 1.99, "Second Pack of the Day" },
    { 75, 2.99, "Third Pack of the Day" },
    { 76, 1.99, "Small Plate" },
    { 77, 2.99, "Middle Plate" },
    { 78, 4.99, "Large Plate" },
    { 79, 5.99, "Tea for Three" },
    { 80, 2.99, "Crate from Upriver" },
    { 81, .99, "Small Crate off the Belt" },
    { 82, 1.99, "Crate off the Belt" },
    { 83, 4.99, "Large Crate off the Belt" },
    { 84, 2.99, "Fresh Canvas" },
    { 90, 9.99, "The Month's Pass" },
};

static Json products()
{
    Json all = Json::Object();
    for (const auto& [id, dollars, title] : onSale)
        all.set(std::to_string(id),
            Json::Object { { "price", "$" + QString::number(dollars) }, { "usd", dollars }, { "title", title } });
    return all;
}

namespace {
struct Purchases {
    LocalNative& phone;
    Records bought { phone.store, "purchases" }; // by token
    Records book { phone.store, "store" };
    QSet<QString> heldBack {}; // tokens that are delivered only after the next start

    void Pay(int id) { PayFor(id, "", ""); }
    void PayWith(int id, const QString& payload) { PayFor(id, "", payload); }
    void PayFor(int id, const QString& item, const QString& payload)
    {
        const Json order = Json::parse(payload.toUtf8());
        if (payload.contains('|') && !order.isObject()) { // refused before any money is taken
            qWarning("purchase %d: what travels with it can't be delivered, it holds a bar", id);
            phone.SendCallback("onPaymentFailure", QString::number(id));
            return;
        }
        const QString price = Price(id, order);
        const PhoneDialog dialog { "Store", "1f6d2",
            Product(id)["title"].isText() ? Product(id)["title"].toQString() : item,
            "This is a rehearsal: no real money is taken.", price.isEmpty() ? "Buy" : price, "Cancel" };
        const QString delivered = payload.contains('|') ? withoutBars(order) : payload;
        Decide(
            phone, "payment", dialog, [=, this](Outcome outcome, const PhoneChoice&) { End(id, delivered, outcome); });
    }
    void Change(int, int id, const QString& payload) { PayFor(id, "", QUrl::fromPercentEncoding(payload.toUtf8())); }

    void End(int id, const QString& payload, Outcome outcome)
    {
        const QString number = QString::number(id);
        QString token;
        if (outcome == Outcome::Succeed || outcome == Outcome::Later)
            guard("the phone's store", [&] { token = Book(id, payload); });

        if (outcome == Outcome::Cancel)
            phone.SendCallback("onPaymentCanceled", number);
        else if (outcome == Outcome::None)
            phone.SendCallback("onPaymentSystemError", "");
        else if (token.isEmpty())
            phone.SendCallback("onPaymentFailure", number);
        else if (outcome == Outcome::Later)
            heldBack << token;
        else
            Deliver(token);
    }

    QString Book(int id, const QString& payload) // returns its token; empty: it can't be saved, so nothing is paid
    {
        Store::Batch batch(phone.store);
        const auto number = book.Get("orders").toInt() + 1;
        const QString order = QString("%1").arg(number, 10, 10, QChar('0')); // zeros in front: keys sort by it
        const QString token = order + '.' + phone.CallStatic("getConfig", { 11 }).toString();
        const Json purchase = Json::Object { { "id", id }, { "order", order }, { "payload", payload } };
        const bool done = book.Set("orders", number) && bought.Set(token, purchase);
        if (!done || !batch.commit() || !phone.store.land()) {
            bought.Remove(token); // what isn't paid may not land later, either
            return {};
        }
        phone.store.sync();
        return token;
    }

    void Deliver(const QString& token)
    {
        const Json purchase = bought.Get(token);
        const QString id = QString::number(purchase["id"].toInt()), payload = purchase["payload"].toQString();
        if (phone.settings["paymentForm"].toText() == "token")
            phone.SendCallback("onPaymentSuccessWithPurchase",
                QStringList { id, purchase["order"].toQString(), token, payload }.join('|'));
        else if (payload.isEmpty())
            phone.SendCallback("onPaymentMerchant", id + '|' + token);
        else
            phone.SendCallback("onPaymentMerchantWithPayload", QStringList { id, payload, token }.join('|'));
    }

    void Query(int id) // delivers what the game hasn't taken yet; -1: all products
    {
        for (const auto& token : bought.Keys())
            guard("a purchase", [&] { // a purchase that can't be read must not keep the others back
                const Json purchase = bought.Get(token);
                const bool isMeant = id == -1 || purchase["id"].toInt() == id;
                if (isMeant && !purchase["taken"].toBool() && !heldBack.contains(token))
                    Deliver(token);
            });
    }

    QString Unfinished() // products that the game hasn't taken yet, for tests
    {
        Json ids = Json::Array();
        for (const auto& token : bought.Keys())
            if (const Json purchase = bought.Get(token); !purchase["taken"].toBool())
                ids.add(purchase["id"]);
        return QString::fromStdString(ids.write());
    }

    bool Take(const QString& token) // a second time is fine: the game may not have heard the first answer
    {
        const Json purchase = bought.Get(token);
        if (purchase.isNull() || phone.settings["shipping"].toText() == "fail")
            return false;
        if (!purchase["taken"].toBool()) {
            bought.Set(token, With(purchase, "taken", true));
            phone.store.sync();
        }
        return bought.Get(token)["taken"].toBool(); // as saved: that decides whether Query delivers it again
    }
    void Consume(const QString& token)
    {
        if (Take(token))
            phone.SendCallback("onConsumeSuccess", token);
        else
            phone.SendCallback("onConsumeError", token + "|2|fail");
    }
    void Ship(const QString& token)
    {
        phone.SendCallback("onPaymentShippingResult", token + (Take(token) ? "|1" : "|2"));
    }

    const Json& Product(int id) { return phone.settings["products"][std::to_string(id)]; }
    QString Price(int id, const Json& order) // the game's own list price where the store has none
    {
        if (Product(id)["price"].isText())
            return Product(id)["price"].toQString();
        const double cost = order["cost"].toDouble();
        return cost > 0 ? "US$" + QString::number(cost, 'f', 2) : QString();
    }
    Json PriceTag(int id)
    {
        const Json& product = Product(id);
        return product.isObject() ? product : Json::Object { { "price", "???" } }; // ???: the game shows its own price
    }

    QString AllPrices() { return QString::fromStdString(phone.settings["products"].write()); }
    QString OnePrice(int id) { return QString::fromStdString(PriceTag(id).write()); }
    void TellPrice(int id)
    {
        phone.SendCallback("onPaymentData", QString::number(id) + '|' + withoutBars(PriceTag(id)));
    }
    void TellPrices(const QString& ids)
    {
        Json prices = Json::Object();
        for (const auto& id : ids.split(',', Qt::SkipEmptyParts))
            prices.set(id.trimmed().toStdString(), PriceTag(id.toInt()));
        phone.SendCallback("onReceiveBillPrices", QString::fromStdString(prices.write()));
    }

    bool IsOpen() { return IsAvailable(phone, "payment"); }
    bool IsSubscribed(int) { return false; } // the game sells no subscriptions
};
}

static const NativeFamily<Purchases> purchasesFamily {
    {
        { "pay", &Purchases::Pay },
        { "pay", &Purchases::PayWith },
        { "pay", &Purchases::PayFor },
        { "changeSku", &Purchases::Change },
        { "query", &Purchases::Query },
        { "consumePurchase", &Purchases::Consume },
        { "shippingGoods", &Purchases::Ship },
        { "getPaymentDatas", &Purchases::AllPrices },
        { "getPaymentData", &Purchases::OnePrice },
        { "getPaymentDataAsyn", &Purchases::TellPrice },
        { "getPaymentDatasAsyn", &Purchases::TellPrices },
        { "isPaymentValid", &Purchases::IsOpen },
        { "isSubscriptionActive", &Purchases::IsSubscribed },
        { "unfinishedPurchases", &Purchases::Unfinished },
    },
    {
        { "payment", "ask",
            "How a purchase ends: ask, succeed, fail, cancel, none (no store) or later (delivered after the next "
            "start)." },
        { "paymentForm", "merchant", "How purchases are delivered: merchant (a server has checked them) or token." },
        { "shipping", "succeed", "What becomes of a delivered purchase that the game has taken: succeed or fail." },
        { "products", products(),
            "The store's own prices, like 12: { price: '4,99 €', usd: 4.99, title: 'Gems', descStr: '' }. With null in "
            "place of one the store doesn't know it." },
    },
};
