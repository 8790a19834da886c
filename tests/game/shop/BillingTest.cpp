#include "game/shop/purchase/Billing.h"
#include "base/Localization.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/tips/UIPanel_ShowText.h"
#include "game/shop/goods/GiftPackageDefinition.h"
#include "game/shop/goods/ShopSystem.h"
#include "game/shop/passes/ADGift.h"
#include "game/shop/passes/CardManager.h"
#include "game/shop/purchase/OrderBook.h"
#include "game/shop/purchase/PayButton.h"
#include "game/shop/purchase/PriceLabel.h"
#include "game/shop/purchase/StorePrices.h"
#include "tests/support/Mainline.h"
#include "ui/panels/UISystem.h"

struct BillingTest : MainlineTest {
    BillingTest() { open(); }
    void open()
    {
        phone().settings.Set("payment", "succeed");
        Quelto::BraxoSdkListener::Instance().Enable();
        Billing::Instance().QueryOrder();
        run(.3);
    }
    void buy(const PayPackDefinition& pack, const Billing::Refresh& refresh = {})
    {
        Billing::Instance().TryMakePurchase(pack, {}, refresh);
        run(.3);
    }
    static int gems() { return Currencies::Instance().Gems(); }
};

TEST_F(BillingTest, AnswersWhoBoughtOnceAndOnlyIfItWasPaid)
{
    QStringList heard;
    const auto buyAs = [&](const char* who) {
        buy(*PayPackDefinition::Find("Gems1"), [&, who](const PayPackDefinition& pack) { heard << who + pack.SaveID; });
    };
    const int before = gems();
    phone().settings.Set("payment", "cancel");
    buyAs("first ");
    phone().settings.Set("payment", "later");
    buyAs("second ");
    phone().settings.Set("payment", "succeed");
    loop().run(600, 1);
    buyAs("impatient "); // the store may still answer, and the player is told so
    EXPECT_EQ(heard.size(), 0);
    run(4);
    buyAs("third ");
    EXPECT_EQ(heard, QStringList("third Gems1"));
    EXPECT_EQ(gems(), before + 60);
    restartGame();
    open();
    EXPECT_EQ(gems(), before + 120);
    EXPECT_EQ(heard.size(), 1);
    EXPECT_FLOAT_EQ(PlayerData::Instance().Pay_Totals, 1.98f);
}

TEST_F(BillingTest, NobodyPaysTwiceWithoutInsisting)
{
    constexpr int never = 4; // taps
    const struct {
        const char *payment, *event; // how the first purchase ends, and what the store says then
        double wait;
        int soldAt; // the tap that buys it again
        const char* text;
    } cases[] {
        { "cancel", "", 0, 1, "" },
        { "fail", "", 0, 1, "" },
        { "none", "", 0, 2, "Shop/TillClosed" },
        { "cancel", "onPaymentSystemError", 60, 1, "" },
        { "later", "", 500, never, "" },
        { "later", "", 600, 2, "" },
        { "later", "onPaymentSystemError", 0, 2, "Shop/TillClosed" },
        { "later", "onPaymentSuccess", 100'000, never, "" },
    };
    PayPackDefinition pack { "once", "32" };
    const auto& player = PlayerData::Instance();
    for (const auto& [payment, event, wait, soldAt, text] : cases) {
        SCOPED_TRACE(std::string(payment) + ' ' + event);
        ++pack.refreshTime; // the next day
        phone().settings.Set("payment", payment);
        buy(pack);
        if (*event)
            phone().SendCallback(event, "32");
        loop().run(wait, 1);
        run(.5);
        const auto* told = UISystem::Instance().TryGetUI<UIPanel_ShowText>("UIPanel_ShowText");
        EXPECT_EQ(told ? told->tmp_desc->text() : "", *text ? Localization::Translate(text) : "");

        phone().settings.Set("payment", "succeed");
        const int orders = player.Pay_Orders;
        int taps = 0;
        while (player.Pay_Orders == orders && ++taps < never) {
            loop().run(4, 1);
            buy(pack);
        }
        EXPECT_EQ(taps, soldAt);
        UISystem::Instance().HideAllUI();
        run(1);
    }

    ++pack.refreshTime;
    phone().settings.Set("payment", "later");
    buy(pack);
    restartGame(); // while the store says nothing
    Billing::Instance().QueryOrder();
    buy(pack); // before the first one is delivered
    EXPECT_TRUE(UISystem::Instance().TryGetUI("UIPanel_ShowText"));
}

TEST_F(BillingTest, WhoTapsOnHasNotReadTheWarningOfPayingTwice)
{
    auto* button = qobject_cast<PayButton*>(fromText("PayButton { x: 440; y: 300; width: 200 }"));
    PayPackDefinition pack { "once", "32" };
    const auto& player = PlayerData::Instance();
    for (const int perSecond : { 2, 3, 4, 8 }) {
        ++pack.refreshTime;
        phone().settings.Set("payment", "later");
        buy(pack);
        loop().run(600, 1);
        phone().settings.Set("payment", "succeed");
        button->Sell(pack);
        const int orders = player.Pay_Orders;
        for (int i = 0; i < 10 * perSecond; ++i) {
            click(button);
            run(1. / perSecond);
        }
        EXPECT_EQ(player.Pay_Orders, orders) << perSecond;
        UISystem::Instance().HideAllUI();
        run(3);
        click(button);
        run(1);
        EXPECT_EQ(player.Pay_Orders, orders + 1) << perSecond;
        UISystem::Instance().HideAllUI();
        run(1);
    }
}

TEST_F(BillingTest, ANumberMayBeWrittenInManyWays)
{
    const int before = gems();
    for (const char* number : { "5", " 5 ", "05" })
        buy({ "gems", number, { { "gems", 10 } } });
    EXPECT_EQ(gems(), before + 30);
}

TEST_F(BillingTest, PacksSetOffWhatTheirNameSays)
{
    const auto& player = PlayerData::Instance();
    const struct {
        const char* saveId;
        std::function<bool()> isDone;
    } packs[] {
        { "skipAd", [&] { return player.IsBuyADGift(); } },
        { "WeeklyCard", [] { return WeekCardManager::Instance().IsBought(); } },
        { "MonthCard", [] { return MonthCardManager::Instance().IsBought(); } },
        { "CycleGift", [] { return SaveUtils::GetBool("CycleGift2_Buy"); } },
        { "CycleGift3", [] { return SaveUtils::GetBool("CycleGift3_Buy"); } },
        { "CycleGift4", [] { return SaveUtils::GetBool("CycleGift4_Buy"); } },
        { "shopPackage_0", [] { return SaveUtils::GetBool("BuyLimitGift"); } },
    };
    for (const auto& [saveId, isDone] : packs) {
        EXPECT_FALSE(isDone()) << saveId;
        buy({ saveId, "14" });
        EXPECT_TRUE(isDone()) << saveId;
    }
}

TEST_F(BillingTest, ADamagedOrderCostsNoOther)
{
    phone().settings.Set("shipping", "fail");
    buy(*PayPackDefinition::Find("Gems1"));
    buy(*PayPackDefinition::Find("Gems2"));
    const int before = gems();
    QString book = SaveUtils::GetString("billings_purchase_token");
    SaveUtils::SetString("billings_purchase_token", book.replace(R"("payID":1,)", R"("payID":,)"));
    restartGame();
    open();
    EXPECT_EQ(gems(), before + 60) << "what nobody can read is given again, the other one is known";
    EXPECT_TRUE(SaveUtils::HasKey("billings_purchase_token_damaged"));
}

TEST_F(BillingTest, ThousandsOfOrdersFitIntoTheCloud)
{
    Json::Object orders;
    for (int day = 0; day < 4000; ++day)
        orders.emplace_back("token" + std::to_string(day),
            Json::Object { { "payload", std::string(500, 'x') },
                { "purchaseDate",
                    Quelto::DateTimeOffsetString2JsonConverter::Write(
                        QDateTime({ 2020, 1, 1 }, {}, Qt::UTC).addDays(day)) } });
    OrderBook::Instance().SetSaveDataFromFirestore(orders);
    restartGame();
    auto& book = OrderBook::Instance();
    EXPECT_LT(book.GetSaveDataToFirestore().write().size(), 300'000);
    EXPECT_TRUE(book.IsGiven("token0"));
    EXPECT_TRUE(book.IsGiven("token3999"));
    book.LeaveGame();
    book.SetSaveDataFromFirestore(Json::Object { orders.front() });
    EXPECT_TRUE(book.IsGiven("token0"));
    ASSERT_FALSE(book.Owed().isEmpty()) << "of the latest ones it is known what was in them";
    EXPECT_FALSE(book.IsGiven("token3999"));
}

TEST_F(BillingTest, EveryNumberOfTheStoreHasOnePrice)
{
    line().SetSaveDataFromFirestore(Json::Object { { "level", 4 } });
    ShopSystem::Instance().RefreshPersonalShopData();
    ASSERT_FALSE(ShopSystem::Instance().CoinsRandomBagList().isEmpty());
    QList<PayPackDefinition> packs = PayPackDefinition::Definitions() + ShopSystem::Instance().OfferList()
        + ShopSystem::Instance().CoinsRandomBagList();
    packs << ADGift::Pack() << WeekCardManager::Instance().Pack();
    packs << MonthCardManager::Instance().Pack();
    MonthCardManager::Instance().AddCard(); // later tickets have another number
    packs << MonthCardManager::Instance().Pack();
    for (const auto& package : GiftPackageDefinition::All())
        packs << package.Pack();
    EXPECT_GT(packs.size(), 30);
    for (const auto& pack : packs)
        EXPECT_FLOAT_EQ(StorePrices::Instance().SearchPriceInfo(pack.PayID()).UsdCost, pack.Cost)
            << pack.SaveID.toStdString();
}

TEST_F(BillingTest, PricesAreTheStoresOnceItHasToldThem)
{
    const auto tell = [this](const char* price) {
        phone().settings.Set("products", Json::parse(QString(R"({"13":%1})").arg(price).toUtf8()));
        run(.1);
    };
    PriceLabel label;
    PayPackDefinition pack { "a", "13", {}, 4.99f };
    for (const char* unknown : { "{}", R"({"price":"???","usd":5})", R"({"price":"$0"})" }) {
        tell(unknown);
        label.Show(pack);
        run(.1);
        EXPECT_EQ(label.text(), "US$4.99") << unknown;
        EXPECT_EQ(StorePrices::Instance().SearchPriceInfo(13).UsdCost, 0);
    }
    tell(R"({"price":"4,99 €","usd":5.2})");
    run(30);
    EXPECT_EQ(label.text(), "4,99 €") << "the store is up by now";
    label.Show({ "b", "14", {}, .99f });
    Quelto::BraxoSdkListener::Instance().OnPaymentData(R"(13|{"usd":"1.5"})");
    EXPECT_EQ(label.text(), "US$0.99") << "it shows another pack now";
    label.Show(pack);
    EXPECT_EQ(label.text(), "US$1.5");
}
