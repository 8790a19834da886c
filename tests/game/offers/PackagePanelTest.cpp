#include "game/offers/packages/PackagePanel.h"
#include "app/start/Features.h"
#include "app/start/GameTables.h"
#include "engine/run/Clock.h"
#include "game/items/MergeItemDefinition.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/offers/packages/StarterPackage.h"
#include "game/offers/remote/NewComerGiftManager.h"
#include "game/shell/GameManager.h"
#include "game/shell/wallet/Currencies.h"
#include "game/shop/EnergyOffer.h"
#include "game/shop/goods/GiftPackageManager.h"
#include "game/shop/goods/ShopPackDefinition.h"
#include "game/shop/purchase/Billing.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "sdk/core/config/ConfigService.h"
#include "tests/support/SavedGame.h"
#include "ui/panels/UISystem.h"

struct PackagePanels : SavedGameTest {
    PackagePanels() { load(); }
    void load()
    {
        later(0);
        phone().settings.Set("payment", "succeed");
        Quelto::ConfigService::Initialize(true);
        loop().startSteps(nullptr, LoadAllConfig);
        run(1);
        PlugInFeatures();
        Currencies::Instance().Init();
        Quelto::BraxoSdkListener::Instance().Enable();
        Billing::Instance().QueryOrder();
    }
    void later(qint64 hours)
    {
        now += hours * 3'600'000;
        setClocks(now);
    }
    static GiftPackageManager& packages() { return GiftPackageManager::Instance(); }
    static QList<int> queue() { return packages().GiftIndexList(); }
    static PackagePanel* panel(const char* name) { return panels().TryGetUIOnlyOpen<PackagePanel>(name); }
    static UISystem& panels() { return UISystem::Instance(); }
    PackagePanel* show(const char* name)
    {
        panels().ShowUI(UIPanelDataBase(name, UIShowLayer::Popup));
        run(2);
        return panel(name);
    }
    void setStarter(const char* value)
    {
        restart();
        load();
        phone().settings.Set("remoteConfig", Json::Object { { "starter_package", value } });
    }
    qint64 now = timeFrom("2026-03-01T10:00:00Z").toMSecsSinceEpoch();
};

// ---- What packages cost

// What a thing costs in the shop, in dollars, for somebody who spends at least `purse` there. 0: it isn't sold there.
static double singly(const MergeRewardItem& thing, double purse)
{
    const auto currency = [=](const char* name) {
        double best = 0, pays = 1e9;
        for (const auto& pack : PayPackDefinition::Definitions())
            if (pack.RewardItems.size() == 1 && pack.RewardItems[0].name == name && pack.Cost > purse - .005
                && pack.Cost < pays)
                best = (pays = pack.Cost) / pack.RewardItems[0].num;
        return best;
    };
    if (thing.IsCurrency())
        return currency(qPrintable(thing.name));
    double cheapest = 0;
    const auto look = [&](double price) { cheapest = cheapest > 0 ? std::min(cheapest, price) : price; };
    const auto* item = MergeItemDefinition::Find(thing.name);
    for (const auto shelf : { ShopTag::daily, ShopTag::boxpack, ShopTag::discount })
        for (const auto& row : ShopPackDefinition::Of(shelf)) {
            if (row.PrefabName != thing.name || row.MergeLevel != MergeLevelType::mainLine)
                continue;
            const bool isFixed = shelf != ShopTag::discount;
            if (row.currencyID == CurrencyID::Gems || row.currencyID == CurrencyID::GemsOrCoins)
                look((isFixed ? row.Cost : item->PriceGems) * currency("gems") / row.PrefabNum);
            if (row.currencyID == CurrencyID::Coins || row.currencyID == CurrencyID::GemsOrCoins)
                look((isFixed ? row.Cost : item->PriceCoins) * currency("coins") / row.PrefabNum);
        }
    return cheapest;
}

TEST_F(PackagePanels, TheOldPriceIsWhatTheirThingsCostInTheShop)
{
    int found = 0;
    for (const auto& package : GiftPackageDefinition::All()) {
        if (!package.Unlock)
            continue;
        double sum = 0;
        for (const auto& thing : package.Pack().RewardItems)
            sum += thing.num * singly(thing, package.Cost);
        EXPECT_NEAR(package.OriginalPrice, std::floor(sum * 100) / 100, .001) << package.GiftId;
        const double off = 1 - package.Cost / sum;
        EXPECT_LE(GameManager::GetDiscountTxt(package.Cost / package.OriginalPrice).chopped(1).toInt(), off * 100);
        ++found;
    }
    EXPECT_EQ(found, 7);
}

// What so much energy costs on one day, in dollars. The energy popup asks more for each hundred, until the shop's clouds
// are cheaper.
static double energyFor(int energy, double purse)
{
    double ofClouds = 1e9;
    for (const char* cloud : { "Energy_2", "Energy_4" }) {
        const double price = singly({ cloud, 1 }, purse);
        EXPECT_GT(price, 0) << cloud;
        ofClouds = std::min(ofClouds, price / MergeItemDefinition::Find(cloud)->Strength.num);
    }
    const double gem = singly({ "gems", 1 }, purse);
    double sum = 0;
    for (int price = 5; energy > 0; energy -= EnergyOffer::forGems, price *= 2)
        sum += std::min(energy, EnergyOffer::forGems) * std::min(price * gem / EnergyOffer::forGems, ofClouds);
    return sum;
}

TEST_F(PackagePanels, TheEnergyPopupsPackIsAsMuchCheaperAsItsTagSays)
{
    int found = 0;
    for (const auto& package : GiftPackageDefinition::All()) {
        if (package.GiftType != GiftPackageType::Daily)
            continue;
        double sum = 0;
        for (const auto& thing : package.Pack().RewardItems)
            sum += thing.name == "energy" ? energyFor(thing.num, package.Cost)
                                          : thing.num * singly(thing, package.Cost);
        EXPECT_NEAR(package.OriginalPrice, std::floor(sum * 100) / 100, .001) << package.GiftId;
        const int off = GameManager::GetDiscountTxt(package.Cost / package.OriginalPrice).chopped(1).toInt();
        EXPECT_GT(off, 0) << package.GiftId;
        EXPECT_LE(off, 100 * (1 - package.Cost / sum)) << package.GiftId;
        ++found;
    }
    EXPECT_EQ(found, 5);
}

TEST_F(PackagePanels, TheyAreOnlyCheaperThanWhatTheStoreReallyAsks)
{
    constexpr struct {
        const char* price;
        double dollars;
        const char* oldPrice;
        bool hasSeal;
    } cases[] { { "$1.99", 1.99, "$4.14", true }, { "1,99 €", 1.99, "", true }, { "$2.49", 2.49, "", false },
        { "MX$11.99", 1.99, "", true }, // the "1.99" in it isn't the price in dollars
        { "$1.99", 0, "", false } };    // the store didn't tell the price in dollars
    for (const auto& [price, dollars, oldPrice, hasSeal] : cases) {
        restart();
        load();
        phone().settings.Set(
            "products", Json::Object { { "50", Json::Object { { "price", price }, { "usd", dollars } } } });
        packages().CompleteTaskGift(3);
        const auto* shown = show("UIPanel_NovicePackage");
        ASSERT_TRUE(shown);
        EXPECT_EQ(shown->btn_Buy->text(), price);
        EXPECT_EQ(shown->text_originalPrice->text(), oldPrice) << price;
        EXPECT_EQ(!shown->text_discount->text().isEmpty(), hasSeal) << price;
    }
}

// ---- What a newcomer's package is made into from afar

TEST_F(PackagePanels, TheStarterPackageMayBeSetFromAfar)
{
    const Rewards own = GiftPackageDefinition::Find(1002)->Pack().RewardItems;
    struct {
        const char* value;
        const char* payId;
        Rewards sold;
    } const cases[] {
        { "", "51", own },
        { R"({"payid": 12})", "12", own },
        { R"({"payid": "53", "items": ["gems,50", "coins,100", "a,b,c", "energy,many", 7]})", "53",
            { { "coins", 100 }, { "gems", 50 } } },
        { R"({"payid": "none", "items": ["GEMS,5", "gems,6"]})", "51", { { "GEMS", 5 }, { "gems", 6 } } },
        { R"({"items": ["gems,0", "gems"]})", "51", own },                     // nobody pays for nothing
        { R"({"payid": 12, "items": ["gems,50", "NewThing,1"]})", "51", own }, // this game has no "NewThing"
        { R"({"items": "gems,5"})", "51", own },
        { "[1, 2]", "51", own },
        { "soon", "51", own },
    };
    for (const auto& [value, payId, sold] : cases) {
        setStarter(value);
        const auto& row = *GiftPackageDefinition::Find(1002);
        const auto package = StarterPackage(row);
        EXPECT_EQ(package.PayIdText, payId) << value;
        EXPECT_EQ(package.Pack().RewardItems, sold) << value;
        EXPECT_EQ(package.OriginalPrice > 0, sold == own) << value;
        EXPECT_EQ(package.SaveID, row.SaveID);
    }
}

TEST_F(PackagePanels, OnlyTheNewcomersPanelsHeedIt)
{
    setStarter(R"({"items": ["gems,50", "coins,100"]})");
    packages().CompleteTaskGift(8);
    for (const auto& [name, gems] : { std::pair("UIPanel_NovicePackage", "+50"), { "UIPanel_NovicePackage2", "+50" },
             { "UIPanel_DressUpPackage", "+250" } }) {
        auto* shown = show(name);
        ASSERT_TRUE(shown) << name;
        EXPECT_EQ(shown->text_gemNum->text(), gems) << name;
        shown->Close();
        run(1);
    }
}

// ---- The panel shows one package, and goes with it

TEST_F(PackagePanels, OnceSoldItGoesAndTheNextOneStays)
{
    packages().CompleteTaskGift(3);
    packages().CompleteTaskGift(8);
    packages().CompleteTaskGift(12);
    QPointer<PackagePanel> shown = show("UIPanel_NovicePackage");
    ASSERT_TRUE(shown);
    picture("package-suitcase");
    const PayPackDefinition pack = shown->btn_Buy->Pack();
    click(shown->btn_Buy);
    run(3);
    EXPECT_FALSE(shown);
    EXPECT_EQ(queue(), QList({ 1002, 1003 }));
    Billing::Instance().TryMakePurchase(pack, {}); // as after a double tap, when the store was slow
    run(3);
    EXPECT_EQ(queue(), QList({ 1002, 1003 }));
}

TEST_F(PackagePanels, TheLastOneComesWhenTheTownsLastLevelEnds)
{
    auto& line = TaskGoalsManager::Instance();
    line.LoadData();
    const int last = line.PlayerMaxLevel();
    line.SetSaveDataFromFirestore(
        Json::Object { { "level", last }, { "finalTask", QString("%1_final").arg(last) }, { "idList", "[]" } });
    ASSERT_TRUE(line.CompleteLevel());
    EXPECT_EQ(queue(), QList({ 1007 }));
    EXPECT_TRUE(packages().OfferOnce());
}

TEST_F(PackagePanels, EachIsSoldOnAPanelOfItsOwn)
{
    for (const auto& [level, name] : { std::pair(3, "UIPanel_NovicePackage2"), { 8, "UIPanel_DressUpPackage" },
             { 12, "UIPanel_GourmetPackage" }, { 16, "UIPanel_General1Package" }, { 21, "UIPanel_General2Package" },
             { 36, "UIPanel_General3Package" }, { 40, "UIPanel_General4Package" } }) {
        packages().CompleteTaskGift(level);
        const int gems = Currencies::Instance().Gems();
        packages().OpenGiftPackageView(false);
        run(2);
        auto* shown = panel(name);
        ASSERT_TRUE(shown) << name;
        picture(name);
        const int sold = shown->text_gemNum->text().toInt();
        click(shown->btn_Buy);
        run(3);
        panels().HideAllUI();
        run(1);
        EXPECT_GT(sold, 0) << name;
        EXPECT_EQ(Currencies::Instance().Gems(), gems + sold) << name;
        EXPECT_EQ(queue(), QList<int>()) << name;
    }
}

TEST_F(PackagePanels, ItMayBeSoldWhileItOpens)
{
    const int gems = Currencies::Instance().Gems();
    for (double moment : { .6, .7, .8, 1. }) {
        packages().CompleteTaskGift(3);
        panels().ShowUI(UIPanelDataBase("UIPanel_NovicePackage", UIShowLayer::Popup));
        run(moment);
        click(panel("UIPanel_NovicePackage")->btn_Buy);
        run(3);
        EXPECT_FALSE(panel("UIPanel_NovicePackage")) << moment;
        panels().HideAllUI();
        run(1);
        click(QPointF(5, 5)); // a tap elsewhere: or the next panel would take this finger for a hasty one
    }
    EXPECT_EQ(Currencies::Instance().Gems(), gems + 4 * 200);
}

TEST_F(PackagePanels, WhenItsTimeIsOverTheNextOneHasItsTurn)
{
    packages().CompleteTaskGift(3);
    packages().CompleteTaskGift(8);
    QPointer<PackagePanel> shown = show("UIPanel_NovicePackage2");
    ASSERT_TRUE(shown);
    phone().settings.Set("payment", "later");
    click(shown->btn_Buy);
    run(1);
    EXPECT_TRUE(shown);
    later(49);
    Quelto::TimerSystem::Instance().OnUpdatePerSecond(); // the countdown notices the end before the panel does
    EXPECT_EQ(shown->text_countDown->text(), "0");
    run(2);
    EXPECT_FALSE(shown);
    EXPECT_EQ(queue(), QList({ 1002 }));
    EXPECT_GT(packages().PushGiftEndTime(), TimeManager::UtcNow().addSecs(47 * 3600));
}

TEST_F(PackagePanels, TheLunchBoxIsSoldOnce)
{
    auto& lunch = NewComerGiftManager::Instance();
    lunch.Init();
    lunch.TryOpenGift();
    run(2);
    QPointer<PackagePanel> shown = panel("UIPanel_NewComerGift");
    ASSERT_TRUE(shown);
    click(shown->btn_Buy);
    run(3);
    EXPECT_FALSE(shown);
    EXPECT_FALSE(lunch.ChickOpen());
}

TEST_F(PackagePanels, WithoutAPackageItStaysAway)
{
    for (const char* name : { "UIPanel_NovicePackage", "UIPanel_General2Package", "UIPanel_NewComerGift" })
        EXPECT_FALSE(show(name)) << name;
    EXPECT_FALSE(panels().HasUI());
    EXPECT_EQ(logged, QStringList());
}
