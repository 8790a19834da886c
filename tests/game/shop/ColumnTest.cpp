// The shop as a whole: its sections, and the ways that lead to a shelf and back.
#include "base/LanguageManager.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/menu/HVPageView.h"
#include "game/shell/wallet/InternalShopData.h"
#include "game/shell/wallet/TopResourceManager.h"
#include "game/shop/goods/ShopSystem.h"
#include "game/shop/offerwall/OfferWall.h"
#include "game/shop/panels/UI_InternalShop.h"
#include "game/shop/shelves/UI_Shop_GemsOrCoins.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "tests/support/Boards.h"
#include "ui/panels/UIPanelData_MainMenu.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"

struct Column : BoardTest {
    Column()
    {
        Quelto::TimerSystem::TryExcuteWithServerUtc({}, {});
        TopResourceManager::Make();
        UI_TutorManager::Instance().CloseTutor();
    }
    void wait(double seconds = 1.5)
    {
        for (int i = 0; i < 4; ++i) { // layouts settle when they are drawn
            picture();
            run(seconds / 4);
        }
    }
    UI_InternalShop* show(CurrencyID shelf)
    {
        panels.ShowUI(InternalShopData(shelf));
        wait();
        return panels.IsFirstUI<UI_InternalShop>("UI_InternalShop");
    }
    static ShopShelf* shelf(const UI_ShopContainer* shop, const QString& name)
    {
        return findItem<ShopShelf>(shop->content, name);
    }
    TopResourceManager& bar() { return *panels.TryGetUI<TopResourceManager>("UI_TopResource"); }
    UISystem& panels = UISystem::Instance();
};

// Midnight comes while the player stands before the shelves.
TEST_F(Column, ANewDayComesWithinASecondButNeverUnderAFinger)
{
    Quelto::TimerSystem::Instance().InitSystem();
    setClocks("2026-03-01T10:00:00Z");
    wait();
    auto* shop = show(CurrencyID::Free)->uI_ShopContainer.get();
    auto* today = shelf(shop, "UI_Shop_Daily");
    const auto isFor = [](CurrencyID currency) {
        return [=](auto& pack) { return pack->currencyID == currency && pack->cost > 0; };
    };
    const auto packs = ShopSystem::Instance().DailyGoods();
    const auto gems = std::ranges::find_if(packs, isFor(CurrencyID::Gems));
    ASSERT_NE(gems, packs.end());
    const ShopPack chosen = *gems;
    const auto* button = today->Cells()[gems - packs.begin()]->btn_buy.get();
    const QPointF place = centerOf(button);
    const int before = Currencies::Instance().Gems();

    press(place);
    setClocks("2026-03-01T23:59:59Z");
    run(3);
    EXPECT_TRUE(today->Cells()[gems - packs.begin()]->Shows(chosen));
    release(place);
    EXPECT_EQ(Currencies::Instance().Gems(), before - chosen->cost) << "the player gets what was shown";
    run(.1);
    EXPECT_FALSE(today->Cells()[gems - packs.begin()]->Shows(chosen));
    click(place);
    EXPECT_EQ(Currencies::Instance().Gems(), before - chosen->cost) << "and nothing that wasn't";

    run(2);
    setClocks("2026-03-02T23:59:59Z");
    const ShopPack second = ShopSystem::Instance().DailyGoods()[0];
    run(2);
    EXPECT_FALSE(today->Cells()[0]->Shows(second));
}

TEST_F(Column, EachBoardHasItsOwnSections)
{
    TaskGoalsManager::Instance().SetSaveDataFromFirestore(Json::Object { { "level", 7 } }); // an expedition is open
    const auto names = [&](MergeLevelType board) {
        MergeLevelManager::Instance().ChangeMergeLevelByLevelType(board);
        auto* panel = show(CurrencyID::NONE);
        picture("shop_" + GetName(board));
        QStringList names;
        for (const auto* section : panel->uI_ShopContainer->Sections())
            names << section->objectName();
        panel->Close();
        wait();
        return names.join(' ').remove("UI_Shop_");
    };
    EXPECT_EQ(names(MergeLevelType::mainLine), "AD MonthCard Offer Daily MainLineTask Personal Packages gems coins");
    EXPECT_EQ(names(MergeLevelType::dungeon1), "Dungeon AD MonthCard Daily Discount gems coins");
    EXPECT_EQ(names(MergeLevelType::mainLine), "AD MonthCard Offer Daily MainLineTask Personal Packages gems coins");
}

TEST_F(Column, OddJobsHangWhereTheMakersOfTheGameWantThem)
{
    const auto places = [&](int level, const char* rules) { // 1: below gems, 2: below coins
        restart();
        TaskGoalsManager::Instance().SetSaveDataFromFirestore(Json::Object { { "level", level } });
        phone().settings.Set("remoteConfig", Json::Object { { "offer_wall_enabled", rules } });
        QString places;
        for (const auto place : { OfferWall::BelowGems, OfferWall::BelowCoins })
            if (OfferWall::IsOpen(place))
                places += QString::number(place);
        return places;
    };
    const char* both = R"({"pos1_isopen": 2, "pos2_isopen": "2", "openlv": 10})";
    EXPECT_EQ(places(9, both), "");
    EXPECT_EQ(places(10, both), "12");
    EXPECT_EQ(places(10, R"({"pos1_isopen": 1, "openlv": 10})"), "2");
    EXPECT_EQ(places(10, R"({"pos2_isopen": 0})"), "1");
    EXPECT_EQ(places(1, R"({"pos1_isopen": "yes", "openlv": "soon"})"), "12");
}

TEST_F(Column, WhoIsShortOfGemsSeesTheOddJobsAndIsPaidOnceForOne)
{
    TaskGoalsManager::Instance().SetSaveDataFromFirestore(Json::Object { { "level", 30 } });
    auto* shop = show(CurrencyID::Gems)->uI_ShopContainer.get();
    auto* button = findItem(shop->content, "wallBelowGems/offerWall");
    ASSERT_TRUE(button);
    const QRectF place = button->mapRectToItem(stage().canvas, button->boundingRect());
    EXPECT_LE(place.bottom(), stage().canvas->height());
    EXPECT_GT(place.top(), stage().canvas->height() / 2);
    picture("shop_odd_jobs");

    QStringList credits;
    Quelto::BraxoSdkListener::Instance().Enable();
    Quelto::BraxoSdkListener::Instance().OnOfferwallAdCredited.listen(
        nullptr, [&](const QString& credit) { credits << credit; });
    phone().settings.Set("offerwall", "succeed");
    click(button);
    click(button);
    run(1);
    EXPECT_EQ(credits.size(), 1);
}

TEST_F(Column, WhatThePlayerReadsStaysInItsPlace)
{
    auto* shop = show(CurrencyID::Gems)->uI_ShopContainer.get();
    auto* gems = shelf(shop, "gems");
    const auto place = [&] { return centerOf(gems).y(); };
    const double before = place();
    EXPECT_LE(before + gems->height() / 2, stage().canvas->height());
    for (const double more : { 300., 0. }) {
        auto* above = shop->Sections()[1];
        above->setHeight(above->implicitHeight() + more);
        run(.1);
        EXPECT_NEAR(place(), before, 1) << more;
    }
    shop->Locate(CurrencyID::NONE, false);
    run(1);
    EXPECT_GT(place(), before) << "it is further down than the orders";
}

TEST_F(Column, AnOpenShopLearnsAnotherLanguage) // the settings can be opened over the shop
{
    const auto* gems = shelf(show(CurrencyID::Gems)->uI_ShopContainer, "gems");
    const QString before = gems->sign->text();
    Localization::SpeakLike([](const QString& text) { return text + "us"; });
    LanguageManager::OnLanguageChangeFinishEvent()();
    run(.1);
    EXPECT_EQ(gems->sign->text(), before + "us");
}

// ---- Ways to a shelf, and back

TEST_F(Column, WhoHasTooLittleComesBackToWhatWasWanted)
{
    auto& wallet = Currencies::Instance();
    for (const char* panel : { "UIPanel_TopPopup", "UIPanel_Store" }) { // opening the shop closes UIPanel_Store
        panels.ShowUI(UIPanelDataBase(panel, UIShowLayer::Popup));
        wait();
        EXPECT_FALSE(wallet.Spend(CurrencyID::Gems, 1'000'000, "test"));
        wait();
        auto* shop = panels.IsFirstUI<UI_InternalShop>("UI_InternalShop");
        ASSERT_TRUE(shop) << panel;
        click(findItem(shop, "close"));
        wait();
        EXPECT_TRUE(panels.IsFirstUI(panel)) << panel;
        panels.HideUI(panel);
        wait();
    }
    EXPECT_EQ(reports().count("gems_lack"), 2);

    auto* shop = show(CurrencyID::NONE)->uI_ShopContainer.get();
    const auto place = [&] { return shop->scroll->property("contentY").toDouble(); };
    const double before = place();
    EXPECT_FALSE(wallet.Spend(CurrencyID::Coins, 1'000'000, "test"));
    wait();
    EXPECT_GT(place(), before + 500) << "the same shop turns to the shelf";
    EXPECT_EQ(panels.TryGetUIList({ "UI_InternalShop" }).size(), 1);
    wallet.Add(CurrencyID::Coins, 500, "test");
    wait();
    EXPECT_NEAR(place(), before, 1);
}

TEST_F(Column, CountersLeadToTheirShelf)
{
    panels.ShowUI(UIPanelData_MainMenu());
    wait(3);
    auto* shop = findItem<UI_ShopContainer>(stage().canvas, "UI_MainMenu/shop");
    ASSERT_TRUE(shop);
    const auto isInSight = [&](const QQuickItem* shelf) {
        const QRectF place = shelf->mapRectToItem(stage().canvas, shelf->boundingRect());
        return shelf->isVisible() && place.top() > 0 && place.bottom() < 1984;
    };
    for (const auto& [counter, shelf] : { std::pair { bar().gO_Coin.get(), 1 }, { bar().gO_Gem.get(), 2 } }) {
        click(counter);
        run(.02);
        click(counter); // a second tap on the way
        wait();
        EXPECT_TRUE(isInSight(shop->Sections()[shop->Sections().size() - shelf])) << shelf;
        EXPECT_FALSE(panels.HasUIInShow());
    }
}

TEST_F(Column, CountersOverAPopupLeadThereAndBack)
{
    panels.ShowUI(UIPanelData_MainMenu());
    wait(3);
    click(bar().gO_Energy);
    click(bar().gO_Coin); // while the popup is on its way
    wait();
    EXPECT_TRUE(panels.IsFirstUI("UIPanel_TopPopup"));
    for (const bool isByCross : { true, false }) {
        click(bar().gO_Coin);
        run(.02);
        click(bar().gO_Gem);
        wait();
        auto* shop = panels.IsFirstUI("UI_InternalShop");
        ASSERT_TRUE(shop);
        click(isByCross ? findItem(shop, "close") : bar().gO_Energy);
        wait();
        EXPECT_TRUE(panels.IsFirstUI("UIPanel_TopPopup"));
    }
}

TEST_F(Column, ThereIsOneShopHoweverOftenItIsAskedFor)
{
    show(CurrencyID::NONE);
    panels.ShowUI(UIPanelDataBase("UIPanel_TopPopup", UIShowLayer::Popup));
    wait();
    EXPECT_FALSE(Currencies::Instance().Spend(CurrencyID::Gems, 1'000'000, "test"));
    wait();
    EXPECT_TRUE(panels.IsFirstUI("UI_InternalShop"));
    EXPECT_EQ(panels.TryGetUIList({ "UI_InternalShop" }).size(), 1);
}

TEST_F(Column, AVisitForgetsWhatTheLastOneWanted)
{
    for (const auto& gift : ShopSystem::Instance().DailyGoods()) // a free gift would decide where the page begins
        gift->todayBuyCount = gift->countLimit;
    panels.ShowUI(UIPanelData_MainMenu());
    wait(3);
    HVPageView::SkipToPage(HVPageView::Shop);
    wait();
    auto* shop = findItem<UI_ShopContainer>(stage().canvas, "UI_MainMenu/shop");
    const auto place = [&] { return shop->scroll->property("contentY").toDouble(); };
    const double start = place();
    shop->Locate(CurrencyID::NONE, false);
    EXPECT_FALSE(Currencies::Instance().Spend(CurrencyID::Gems, 1'000'000, "test"));
    wait();
    HVPageView::SkipToPage(HVPageView::Home);
    wait();
    HVPageView::SkipToPage(HVPageView::Shop);
    wait();
    Currencies::Instance().Add(CurrencyID::Gems, 5, "test");
    wait();
    EXPECT_NEAR(place(), start, 1);
}

TEST_F(Column, ALessonIsNotInterrupted)
{
    panels.ShowUI(UIPanelData_MainMenu());
    wait(3);
    UI_TutorManager::Instance().OpenTutor();
    ASSERT_TRUE(UI_TutorManager::Instance().RunTutorWithName("SettingChangePosTip"));
    EXPECT_FALSE(Currencies::Instance().Spend(CurrencyID::Gems, 1'000'000, "test"));
    wait();
    EXPECT_FALSE(panels.HasUIInShow());
}
