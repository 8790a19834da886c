// Plays the phone's store and its player at random, with all that can go wrong between them. The player begins as a guest, has
// two phones and maybe two accounts. At the end the books of both must agree to the coin: what was paid for was given, once.
#include "app/start/Features.h"
#include "engine/Clock.h"
#include "engine/Store.h"
#include "game/board/model/RewardBoxManager.h"
#include "game/items/MergeItemDefinition.h"
#include "game/shell/GameManager.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/wallet/Currencies.h"
#include "game/shop/purchase/Billing.h"
#include "game/shop/purchase/OrderBook.h"
#include "native/NativeSide.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "sdk/bridge/BraxoSdk_Android.h"
#include "sdk/cloud/FirebaseSystem.h"
#include "sdk/core/config/ConfigService.h"
#include "tests/support/Game.h"
#include "ui/panels/UISystem.h"
#include <random>

namespace {
// What somebody has, or should have.
struct Goods {
    qint64 coins = 0, gems = 0, cakes = 0, opened = 0, orders = 0;

    Goods& operator+=(const Goods& more)
    {
        coins += more.coins, gems += more.gems, cakes += more.cakes, opened += more.opened, orders += more.orders;
        return *this;
    }
    bool operator==(const Goods&) const = default;
    friend void PrintTo(const Goods& all, std::ostream* to)
    {
        *to << all.coins << " coins, " << all.gems << " gems, " << all.cakes << " cakes, " << all.opened
            << " funds opened, " << all.orders << " orders";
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
        bool isDone = false;
    };
    QList<Order> orders;
    int store = 0;        // its own, or that of both phones
    QStringList underway; // texts of deliveries
    std::function<bool()> pays;
    std::function<bool()> isBroken = [] { return false; }; // a call that saves nothing
    std::function<bool()> hears = [] { return true; };     // that an order is shipped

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
            orders << Order { given[0].toInt(), store, given[2].toString(), QString("token%1").arg(orders.size()) };
            underway << Delivery(orders.last());
        } else if (method == "query") {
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
        } else if (method == "getFirebaseUserId")
            return account;
        else if (isBroken())
            throw std::runtime_error("the phone is wet");
        return {};
    }
    static QString Delivery(const Order& order)
    {
        return QString::number(order.payId) + '|' + order.payload + '|' + order.token;
    }
    QObject host;
};
}

struct Purchases : GameTest {
    Purchases() { begin(); }
    ~Purchases() override
    {
        end();
        SetNativeSide(nullptr);
    }

    void begin()
    {
        SetNativeSide(&phone);
        single<Quelto::BraxoSdk_Android>().CreateBridge();
        Quelto::ConfigService::Initialize(true);
        MergeItemDefinition::LoadDefinition();
        PayPackDefinition::Init();
        PlugInFeatures();
        Billing::Instance().purchaseRoutes.prepend({ "Fund:", [this](auto&) {
                                                        if (routeFails())
                                                            throw std::runtime_error("the fund is jammed");
                                                        SaveUtils::SetInt("opened", SaveUtils::GetInt("opened") + 1);
                                                    } });
        Currencies::Instance().Init();
        Quelto::BraxoSdkListener::Instance().Enable();
        Quelto::FirebaseSystem::Instance().InitSystem();
        phone.callback("onFirestoreConnected", "");
        run(.12);
        OwedRewards::Instance().GiveAll();
        Billing::Instance().QueryOrder();
    }
    void end()
    {
        loop().clear();
        renewSingles();
    }
    void restart(const Phone::Values& left)
    {
        phone.underway.clear();
        end();
        phone.account = left["LOCAL_DATA_FIREBASE_ID"].toString();
        phone.now = phone.landed = left;
        begin();
    }
    void frame()
    {
        run(.016);
        phone.Land();
    }

    void pickUpOtherPhone(bool hasOwnStore)
    {
        const auto left = std::exchange(otherPhone, phone.landed);
        phone.safe = left;
        phone.store = hasOwnStore ? 1 - phone.store : 0;
        restart(left);
    }
    Phone::Values otherPhone;

    // The cloud has a copy of each account's game, which may be an old one. These do as CloudSystem does.
    void upload()
    {
        if (phone.account.isEmpty())
            return;
        if (OrderBook::Instance().Inherit(cloud[phone.account]["book"]))
            Billing::Instance().QueryOrder();
        if (phone.SyncSaves())
            cloud[phone.account] = game();
    }
    static Json game()
    {
        return Json::Object { { "wallet", Currencies::Instance().GetData_ToFirestore() },
            { "owed", OwedRewards::Instance().GetSaveDataToFirestore() },
            { "boxes", RewardBoxManager::Instance().GetSaveDataToFirestore() },
            { "book", OrderBook::Instance().GetSaveDataToFirestore() }, { "opened", SaveUtils::GetInt("opened") },
            { "orders", PlayerData::Instance().Pay_Orders.get() } };
    }
    void takeCopyOf(const QString& account)
    {
        OrderBook::Instance().LeaveGame();
        if (account != phone.account)
            phone.now.removeIf([](const auto& value) { return value.key() != "billings_purchase_token"; });
        const Json& copy = cloud[account];
        Currencies::Instance().ResetData_ByFirestore(copy["wallet"]);
        OwedRewards::Instance().SetSaveDataFromFirestore(copy["owed"]);
        RewardBoxManager::Instance().SetSaveDataFromFirestore(copy["boxes"]);
        OrderBook::Instance().SetSaveDataFromFirestore(copy["book"]);
        SaveUtils::SetInt("opened", int(copy["opened"].toInt()));
        PlayerData::Instance().Pay_Orders = int(copy["orders"].toInt());
        SaveUtils::SetString("LOCAL_DATA_FIREBASE_ID", account);
        restart(phone.now);
    }
    QMap<QString, Json> cloud;

    static Goods owned()
    {
        Goods all { Currencies::Instance().Coins() - 100, Currencies::Instance().Gems() - 100 };
        for (const auto& item : RewardBoxManager::Instance().ItemsToShow(MergeLevelType::mainLine))
            all.cakes += item.num;
        all.opened = SaveUtils::GetInt("opened");
        all.orders = PlayerData::Instance().Pay_Orders;
        return all;
    }

    Phone phone;
    std::function<bool()> routeFails = [] { return false; };
};

namespace {
struct Offer {
    PayPackDefinition pack;
    Goods content;
};
}

static QList<Offer> offers()
{
    QList<Offer> all;
    for (const auto& pack : PayPackDefinition::Definitions()) {
        const auto& reward = pack.RewardItems[0];
        all << Offer { pack, { reward.IsRewardCoins() ? reward.num : 0, reward.IsRewardGems() ? reward.num : 0 } };
    }
    all << Offer { { "basket", "68", { { "Desserts_2", 3 }, { "coins", 7 } } }, { .coins = 7, .cakes = 3 } };
    all << Offer { { "Fund:2", "51", { { "gems", 5 } } }, { .gems = 5, .opened = 1 } };
    all << Offer { { "Fund:3", "52" }, { .opened = 1 } }; // no more than its route
    for (auto& offer : all)
        offer.content.orders = 1;
    return all;
}

// A hundred players with as many purchases each.
struct RandomPurchases : Purchases, testing::WithParamInterface<int> {};
INSTANTIATE_TEST_SUITE_P(, RandomPurchases, testing::Range(0, 100));

TEST_P(RandomPurchases, BooksOfStoreAndPlayerAgreeToTheCoin)
{
    std::mt19937 dice(GetParam());
    const auto below = [&](int end) { return int(dice() % end); };
    const auto oneIn = [&](int n) { return !below(n); };
    phone.pays = [&] { return !oneIn(5); }; // else it is cancelled, or fails
    phone.hears = [&] { return !oneIn(10); };
    routeFails = [&] { return oneIn(20); };
    const auto all = offers();

    const auto deliver = [&] { // late, twice, and in any order
        const QString text = phone.underway[below(int(phone.underway.size()))];
        if (!oneIn(5))
            phone.underway.removeOne(text);
        phone.isBroken = [&] { return oneIn(10); };
        phone.callback("onPaymentMerchantWithPayload", text);
        phone.isBroken = [] { return false; };
    };
    const QStringList foreign { "", "|", "5", "5|{}", "5|{}|x1", "5|{\"saveid\":\"Gems6\"|x2", "abc|{}|x3",
        R"(1|{"saveid":"Gems6","payid":"6","cost":0.99,"rewarditems":[{"name":"gems","num":4000}]}|x4)",
        R"(6|{"saveid":"","payid":"6","rewarditems":[{"name":"gems","num":4000}]}|x5)" };

    const bool isOnePlayer = GetParam() % 2; // then one store may deliver to both phones
    const QStringList accounts = isOnePlayer ? QStringList { "Mia" } : QStringList { "Mia", "Ben" };
    for (const auto& account : accounts)
        cloud[account] = game();
    while (phone.orders.size() < 100) {
        for (int i = below(5); i > 0; --i)
            Billing::Instance().TryMakePurchase(all[below(int(all.size()))].pack, {});
        for (int i = below(6); i > 0 && !phone.underway.isEmpty(); --i)
            deliver();
        if (oneIn(10))
            phone.callback("onPaymentMerchantWithPayload", foreign[below(int(foreign.size()))]);
        phone.isFull = oneIn(30) || (phone.isFull && !oneIn(4));
        if (oneIn(2))
            frame();
        if (oneIn(30))
            UISystem::Instance().HideAllUI();
        if (oneIn(50))
            clocks().server.set(clocks().server.now() + 86'400'000);
        if (oneIn(40))
            restart(oneIn(3) ? phone.safe : phone.landed);
        if (oneIn(30))
            upload();
        if (oneIn(50))
            takeCopyOf(accounts[below(int(accounts.size()))]);
        if (oneIn(50))
            pickUpOtherPhone(!isOnePlayer);
    }

    phone.isFull = false;
    phone.hears = [] { return true; };
    routeFails = [] { return false; };
    for (int i = 0; i < 3; ++i) { // back on the first phone nothing new may come of it
        for (const auto& account : accounts) {
            takeCopyOf(account);
            while (!phone.underway.isEmpty())
                deliver();
            run(.1);
            upload();
        }
        pickUpOtherPhone(!isOnePlayer);
    }
    Goods given;
    for (const auto& account : accounts) {
        takeCopyOf(account); // and is given what still lay in a popup
        given += owned();
    }

    Goods paid;
    for (const auto& order : phone.orders) {
        EXPECT_TRUE(order.isDone);
        const auto saveId = Json::parse(order.payload.toUtf8())["saveid"].toQString();
        paid += std::ranges::find(all, saveId, [](auto& offer) { return offer.pack.SaveID; })->content;
    }
    EXPECT_EQ(given, paid);
}
