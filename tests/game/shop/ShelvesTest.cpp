// The shop's shelves: what lies there, what it costs, and how it is bought by touch.
#include "base/PlayGameTimeManager.h"
#include "game/board/model/RewardBoxManager.h"
#include "game/shop/goods/ShopSystem.h"
#include "game/shop/purchase/Billing.h"
#include "game/shop/shelves/RenewableShelf.h"
#include "game/shop/shelves/UI_Shop_GemsOrCoins.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "tests/support/Boards.h"

struct Shelves : BoardTest {
    Shelves()
    {
        phone().settings.Set("advert", "succeed");
        phone().settings.Set("advertSeconds", 1);
        phone().settings.Set("payment", "succeed");
        Quelto::BraxoSdkListener::Instance().Enable();
        Quelto::TimerSystem::TryExcuteWithServerUtc({}, {});
        Billing::Instance().QueryOrder();
        wallet.Add(CurrencyID::Gems, 1000 - wallet.Gems(), "test");
        wallet.Add(CurrencyID::Coins, 1000 - wallet.Coins(), "test");
    }
    QQuickItem* openPage()
    {
        return fromText("UiBackdrop { width: 1080; height: 4320; color: UiPalette.sand; foot: UiPalette.sandFoot\n"
                        "Column { x: 20; y: 30; spacing: 36 } }");
    }
    // The shelf follows the shop, as in the game.
    ShopShelf* put(QQuickItem* page, const char* name, bool isForCoins = false)
    {
        auto* shelf = qobject_cast<ShopShelf*>(catalogue().make(name, page->childItems()[0]));
        if (auto* money = qobject_cast<UI_Shop_GemsOrCoins*>(shelf))
            money->isForCoins = isForCoins;
        const auto fill = [shelf] { shelf->setVisible(shelf->RefreshUIData()); };
        shop().refreshShopAction.listen(shelf, fill);
        fill();
        run(.5);
        return shelf;
    }
    template <class T = ShopShelf> T* openShelf(const char* name) { return qobject_cast<T*>(put(openPage(), name)); }
    static UI_Shop_NormalItem* cellFor(const ShopShelf* shelf, CurrencyID currency)
    {
        for (int i = 0; i < shop().DailyGoods().size(); ++i)
            if (shop().DailyGoods()[i]->currencyID == currency)
                return shelf->Cells()[i];
        return nullptr;
    }
    static int bag() // how many things are in the bag
    {
        int all = 0;
        for (const auto& reward : RewardBoxManager::Instance().ItemsToShow(MergeLevelType::mainLine))
            all += reward.num;
        return all;
    }
    static ShopSystem& shop() { return ShopSystem::Instance(); }
    Currencies& wallet = Currencies::Instance();
};

TEST_F(Shelves, StandBelowEachOther)
{
    auto* page = openPage();
    for (const char* name : { "UI_Shop_Daily", "UI_Shop_MainLineTask", "UI_Shop_Personal", "UI_Shop_Packages" })
        EXPECT_TRUE(put(page, name)->isVisible()) << name;
    put(page, "UI_Shop_GemsOrCoins");
    put(page, "UI_Shop_GemsOrCoins", true);
    picture("shop_shelves");
    page->setY(-1900);
    picture("shop_shelves_below");
}

TEST_F(Shelves, AGiftIsTakenOnce)
{
    auto* cell = cellFor(openShelf("UI_Shop_Daily"), CurrencyID::Free);
    EXPECT_EQ(cell->btn_buy->text(), "Free");
    const int before = bag();
    for (int i = 0; i < 3; ++i, run(1))
        click(cell->btn_buy);
    EXPECT_EQ(bag(), before + 1);
    EXPECT_TRUE(cell->btn_buy->disabled());
}

TEST_F(Shelves, WhatCostsCoinsIsSoldUntilThereIsNoMore)
{
    auto* cell = cellFor(openShelf("UI_Shop_Daily"), CurrencyID::Coins);
    const int price = cell->btn_buy->text().toInt(), coins = wallet.Coins();
    const int left = cell->card->note().section(' ', 0, 0).toInt();
    ASSERT_GT(price * left, 0);
    for (int i = 0; i < left + 2; ++i, run(2))
        click(cell->btn_buy);
    EXPECT_EQ(coins - wallet.Coins(), price * left);
    EXPECT_EQ(cell->card->note(), "");
}

TEST_F(Shelves, AnAdvertPaysEvenWhenTheShopHasGone)
{
    auto* shelf = openShelf("UI_Shop_Daily");
    auto* cell = cellFor(shelf, CurrencyID::AD);
    const auto pack = *std::ranges::find(shop().DailyGoods(), CurrencyID::AD, &ShopPackData::currencyID);
    EXPECT_TRUE(cell->btn_watchAD->isVisible());
    click(cell->btn_watchAD);
    run(.2);
    EXPECT_TRUE(cell->btn_watchAD->waiting());
    EXPECT_EQ(pack->todayBuyCount, 0);
    destroyItem(shelf);
    run(3);
    EXPECT_EQ(pack->todayBuyCount, 1);
}

TEST_F(Shelves, NoDotPromisesAnAdvertThatIsNotThere)
{
    auto* shelf = openShelf("UI_Shop_Daily");
    click(cellFor(shelf, CurrencyID::Free)->btn_buy);
    EXPECT_TRUE(shop().HasGift());
    const auto pack = *std::ranges::find(shop().DailyGoods(), CurrencyID::AD, &ShopPackData::currencyID);
    const QString purpose = QMetaEnum::fromType<ADTag>().valueToKey(int(pack->WatchedFor()));
    phone().settings.Set("remoteConfig", Json::Object { { "ads_limit", QString("{\"%1\": 0}").arg(purpose) } });
    run(2);
    EXPECT_TRUE(cellFor(shelf, CurrencyID::AD)->btn_watchAD->disabled());
    EXPECT_FALSE(shop().HasGift());
}

TEST_F(Shelves, OnTheFirstDayAFewGemsTakeTheAdvertsPlace)
{
    PlayGameTimeManager::Instance().SetFirstGame();
    auto* shelf = openShelf("UI_Shop_Daily");
    EXPECT_FALSE(cellFor(shelf, CurrencyID::AD));
    for (auto* cell : shelf->Cells())
        EXPECT_FALSE(cell->btn_watchAD->isVisible());
    EXPECT_FALSE(openShelf<RenewableShelf>("UI_Shop_MainLineTask")->btn_watchAD->isVisible());
}

TEST_F(Shelves, ForFiveGemsThereIsSomethingElse)
{
    auto* shelf = openShelf<RenewableShelf>("UI_Shop_MainLineTask");
    const auto before = shop().GetMainLineTaskList();
    for (int i = 0; i < 8; ++i, run(.1))
        click(shelf->btn_Refresh); // taps that go on renew the goods once
    EXPECT_EQ(wallet.Gems(), 995);
    EXPECT_NE(shop().GetMainLineTaskList(), before);
    wallet.Spend(CurrencyID::Gems, 995, "test");
    run(2);
    const auto now = shop().GetMainLineTaskList();
    click(shelf->btn_Refresh);
    EXPECT_EQ(shop().GetMainLineTaskList(), now);
    run(2);
    click(shelf->btn_watchAD);
    run(3);
    EXPECT_NE(shop().GetMainLineTaskList(), now);
}

TEST_F(Shelves, NoTapBuysWhatHasJustComeThere)
{
    auto* shelf = openShelf("UI_Shop_MainLineTask");
    run(1);
    shop().RenewMainLineTaskPack();
    click(shelf->Cells()[0]->btn_buy);
    EXPECT_EQ(wallet.Gems(), 1000);
    run(2);
    click(shelf->Cells()[0]->btn_buy);
    EXPECT_LT(wallet.Gems(), 1000);
}

TEST_F(Shelves, ABasketLeavesWhenItsTimeIsOver)
{
    auto* shelf = openShelf("UI_Shop_Personal");
    EXPECT_TRUE(shelf->isVisible());
    passSeconds(24 * 3600 + 2);
    run(.1);
    EXPECT_FALSE(shelf->isVisible());
}

TEST_F(Shelves, DearerGemsBringCardsWhileTheAlbumHasASeason)
{
    TestSeason season;
    auto* shelf = openShelf("UI_Shop_GemsOrCoins");
    shelf->RefreshUIData();
    EXPECT_EQ(shelf->Cells()[0]->card->more(), "");
    EXPECT_EQ(shelf->Cells()[1]->card->more(), "Season_Pack3,1");
    EXPECT_EQ(shelf->Cells()[5]->card->more(), "Season_Pack5,4");
    const int before = bag();
    click(shelf->Cells()[1]->btn_buy);
    run(2);
    EXPECT_EQ(wallet.Gems(), 1130);
    EXPECT_EQ(bag(), before + 1);
    season.runs = false;
    shelf->RefreshUIData();
    EXPECT_EQ(shelf->Cells()[5]->card->more(), "");
}

TEST_F(Shelves, TheBestValueIsTheBestAtWhatTheStoreAsks)
{
    const std::pair<double, QList<int>> cases[] { { 49.99, { 5 } }, { 89.99, { 4 } }, { 0, {} } }; // 0: not in dollars
    for (const auto& [largest, best] : cases) {
        restartGame();
        Quelto::BraxoSdkListener::Instance().Enable();
        Json products = phone().settings["products"];
        products.set("6", Json::Object { { "price", "89,99 €" }, { "usd", largest } });
        phone().settings.Set("products", products);
        const auto* shelf = openShelf("UI_Shop_GemsOrCoins");
        QList<int> tagged;
        for (int i = 0; i < shelf->Cells().size(); ++i)
            if (shelf->Cells()[i]->tag->text() == "Best value")
                tagged << i;
        EXPECT_EQ(tagged, best) << largest;
    }
}

TEST_F(Shelves, AnExpeditionHasGoodsOfItsOwn)
{
    MergeLevelManager::Instance().ChangeMergeLevelByLevelType(MergeLevelType::dungeon2);
    auto* page = openPage();
    auto* packs = put(page, "UI_Shop_Dungeon");
    EXPECT_TRUE(packs->isVisible());
    EXPECT_EQ(packs->Cells()[0]->card->note(), "1 left");
    auto* shelf = qobject_cast<RenewableShelf*>(put(page, "UI_Shop_Discount"));
    EXPECT_TRUE(shelf->isVisible());
    picture("shop_expedition");

    const auto lies = [](const char* name) {
        return std::ranges::any_of(shop().GetDiscountList(), [=](auto& pack) { return pack->rewardItem[0].name == name; });
    };
    EXPECT_TRUE(shop().BuyShopItem(ShopTag::discount, shop().GetDiscountList()[2], {}));
    const int gems = wallet.Gems();
    click(shelf->btn_Refresh);
    run(.5);
    EXPECT_EQ(wallet.Gems(), gems - 5);
    EXPECT_TRUE(lies("LoveHeart_5") && lies("MagicWand") && !lies("LagoonOtter_1"));
    click(shelf->btn_watchAD);
    MergeLevelManager::Instance().ChangeMergeLevelByLevelType(MergeLevelType::mainLine); // the player leaves meanwhile
    run(3);
    MergeLevelManager::Instance().ChangeMergeLevelByLevelType(MergeLevelType::dungeon2);
    EXPECT_TRUE(lies("LagoonOtter_1"));
    EXPECT_FALSE(shop().GetDiscountList()[2]->IsSoldOut());
}
