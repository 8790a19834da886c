#include "game/shop/EnergyOffer.h"
#include "app/start/Features.h"
#include "engine/run/Clock.h"
#include "game/shell/wallet/Currencies.h"
#include "game/shell/wallet/TopPopupData.h"
#include "game/shop/panels/UIPanel_TopPopup.h"
#include "game/shop/purchase/Billing.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "sdk/core/config/ConfigService.h"
#include "sdk/core/time/TimerSystem.h"
#include "tests/support/SavedGame.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/controls/UiButton.h"

struct Energy : SavedGameTest {
    Energy() { load(1); }
    static void load(int day)
    {
        startDay(day);
        Quelto::ConfigService::Initialize(true);
        GiftPackageDefinition::Init();
        PlugInFeatures();
        Currencies::Instance().Init();
    }
    static void startDay(int day) { setClocks(timeFrom("2026-03-01T10:00:00Z").addDays(day).toMSecsSinceEpoch()); }
    UIPanel_TopPopup* openPopup()
    {
        UISystem::Instance().ShowUI(TopPopupData());
        run(1);
        return UISystem::Instance().TryGetUI<UIPanel_TopPopup>("UIPanel_TopPopup");
    }
    Currencies& wallet = Currencies::Instance();
};

TEST_F(Energy, CostsMoreEachTimeAndLittleTheNextDay)
{
    wallet.Add(CurrencyID::Gems, 400 - wallet.Gems(), "test");
    for (const int price : { 5, 10, 20, 40, 80, 100, 100 }) {
        const int gems = wallet.Gems(), energy = wallet.Energy();
        EXPECT_EQ(EnergyOffer::Price(), price);
        EXPECT_TRUE(EnergyOffer::Buy(false, {}));
        EXPECT_EQ(wallet.Gems(), gems - price);
        EXPECT_EQ(wallet.Energy(), energy + 100);
    }
    EXPECT_FALSE(EnergyOffer::Buy(false, {})); // 45 gems are left
    EXPECT_EQ(wallet.Gems(), 45);
    startDay(2);
    EXPECT_EQ(EnergyOffer::Price(), 5);
    clocks().device.set(clocks().device.now() + 5 * 3'600'000); // prices go by the server's clock
    EXPECT_EQ(openPopup()->countDown->text(), "New prices in 13h 59m");
}

TEST_F(Energy, IsFreeTheFirstTimeThatItRunsOut)
{
    wallet.Spend(CurrencyID::Energy, wallet.Energy(), "test");
    const int gems = wallet.Gems();
    auto* popup = openPopup();
    ASSERT_TRUE(popup);
    EXPECT_EQ(popup->btn_CostGem->text(), "Free");
    picture("energy_free");
    const QPointF finger = centerOf(popup->btn_CostGem);
    for (const double aSecond : { 2, 3, 4, 8 })
        tapOnAndOn(finger, aSecond);
    EXPECT_EQ(wallet.Energy(), 100);
    EXPECT_EQ(wallet.Gems(), gems);

    wallet.Spend(CurrencyID::Energy, 100, "test");
    EXPECT_EQ(openPopup()->btn_CostGem->text(), "5");
    picture("energy");
}

// The popup opens under the finger of who taps on a producer.
TEST_F(Energy, IsSoldOnceToWhoCalmlyTapsOn)
{
    EnergyOffer::Buy(true, {});
    phone().settings.Set("payment", "succeed");
    Quelto::BraxoSdkListener::Instance().Enable();
    Billing::Instance().QueryOrder();
    for (const bool isForGems : { true, false }) {
        wallet.Spend(CurrencyID::Energy, wallet.Energy(), "test");
        auto* popup = openPopup();
        const int gems = wallet.Gems();
        const QPointF finger = centerOf(isForGems ? popup->btn_CostGem.get() : popup->btn_CostMoney.get());
        for (int i = 0; i < 15; ++i, run(.8))
            click(finger);
        EXPECT_EQ(gems - wallet.Gems(), isForGems ? 5 : 0);
        if (auto* collect = findItem(stage().canvas, "collect"))
            click(collect);
        run(2);
        EXPECT_GE(wallet.Energy(), 100);
        EXPECT_FALSE(UISystem::Instance().IsFirstUI("UIPanel_TopPopup"));
    }
    EXPECT_EQ(PlayerData::Instance().Pay_Orders, 1);
}

TEST_F(Energy, CallsForWhatThePlayerCanHave)
{
    wallet.Spend(CurrencyID::Gems, wallet.Gems() - 5, "test");
    auto* popup = openPopup();
    EXPECT_TRUE(popup->btn_CostGem->pulse());
    EXPECT_FALSE(popup->btn_AD->pulse());
    click(popup->btn_CostGem);
    EXPECT_FALSE(popup->btn_CostGem->pulse()); // without gems it would only lead to the shop
    EXPECT_TRUE(popup->btn_AD->pulse());
}

TEST_F(Energy, IsGivenAtOnceToWhoHasBoughtThePass)
{
    phone().settings.Set("payment", "succeed");
    Quelto::BraxoSdkListener::Instance().Enable();
    Quelto::TimerSystem::TryExcuteWithServerUtc({}, {});
    Billing::Instance().QueryOrder();
    auto* popup = openPopup();
    click(popup->noAdverts->btn_buyAD);
    run(2);
    auto* thanks = UISystem::Instance().IsFirstUI("UIPanel_ADGift");
    ASSERT_TRUE(thanks);
    picture("no-adverts-thanks");
    thanks->Close();
    run(1.5);
    EXPECT_FALSE(popup->noAdverts->isVisible());
    EXPECT_EQ(popup->btn_AD->icon(), ""); // the pass shows no adverts
    picture("energy_pass");
    const int energy = wallet.Energy();
    click(popup->btn_AD);
    EXPECT_EQ(wallet.Energy(), energy + 50);
    EXPECT_EQ(UISystem::Instance().IsFirstUI("UIPanel_TopPopup"), popup);
}

TEST_F(Energy, FastTapsBuyOnce)
{
    wallet.Add(CurrencyID::Gems, 1000 - wallet.Gems(), "test");
    for (int i = 0; i < 5; ++i)
        EnergyOffer::Buy(false, {});
    auto* popup = openPopup();
    const int gems = wallet.Gems();
    EXPECT_EQ(popup->btn_CostGem->text(), "100"); // the highest price, which stays
    for (int i = 0; i < 20; ++i, run(.1))
        click(popup->btn_CostGem);
    EXPECT_EQ(gems - wallet.Gems(), 100);
    run(.6);
    click(popup->btn_CostGem);
    EXPECT_EQ(gems - wallet.Gems(), 200);
}

TEST_F(Energy, TheNextAdvertIsATapAway)
{
    phone().settings.Set("advert", "succeed");
    phone().settings.Set("advertSeconds", 1);
    Quelto::BraxoSdkListener::Instance().Enable();
    Quelto::TimerSystem::TryExcuteWithServerUtc({}, {}); // no adverts without the server's time
    const int energy = wallet.Energy();
    auto* popup = openPopup();
    for (int watched = 1; watched <= 2; ++watched) {
        click(popup->btn_AD);
        run(5);
        click(findItem(stage().canvas, "collect"));
        run(2);
        // The pass is offered once, after the first advert.
        if (auto* pass = UISystem::Instance().IsFirstUI("UIPanel_ADGift")) {
            EXPECT_EQ(watched, 1);
            picture("no-adverts");
            pass->Close();
            run(1);
        } else
            EXPECT_NE(watched, 1);
        EXPECT_EQ(wallet.Energy(), energy + 50 * watched);
        ASSERT_EQ(UISystem::Instance().IsFirstUI("UIPanel_TopPopup"), popup);
    }
}

TEST_F(Energy, TheDaysPacksGrow)
{
    const auto next = [] {
        return PlayerData::Instance().BuyEnergyDailyCurrentDayWithLevel().soldOut ? 0 : EnergyOffer::DayPack()->GiftId;
    };
    const auto deliver = [](int id) { EnergyOffer::Bought(EnergyOffer::ForSale(*GiftPackageDefinition::Find(id))); };
    const auto first = EnergyOffer::ForSale(*EnergyOffer::DayPack());
    startDay(2);
    EXPECT_EQ(EnergyOffer::ForSale(*EnergyOffer::DayPack()), first) << "if it is paid already, it isn't for sale anew";
    const auto yesterdays = EnergyOffer::ForSale(*GiftPackageDefinition::Find(2002));
    for (const int id : { 2001, 2002, 2003, 2004, 2005 }) {
        EXPECT_EQ(next(), id);
        deliver(id);
        deliver(id); // paid twice, which takes no other pack away
    }
    EXPECT_EQ(next(), 0);
    startDay(3);
    EnergyOffer::Bought(yesterdays); // yesterday's pack comes late
    EXPECT_EQ(next(), 2002);
    deliver(2002);
    restart();
    load(3);
    EXPECT_EQ(next(), 2003);
}

TEST_F(Energy, TheDaysPackIsSetFromAfar)
{
    const auto row = EnergyOffer::DayPack()->Pack();
    const auto remote = [&](const char* value) {
        restart();
        load(1);
        phone().settings.Set("remoteConfig", Json::Object { { "EnergyGiftPackage", value } });
        return EnergyOffer::DayPack()->Pack();
    };
    const auto other = remote(R"([{"energy": "7", "gems": 8, "coins": "many", "payid": 61}])");
    EXPECT_EQ(other.RewardItems, Rewards({ { "energy", 7 }, { "gems", 8 } }));
    EXPECT_EQ(other.PayID(), 61);
    EXPECT_EQ(other.SaveID, row.SaveID);
    EXPECT_EQ(remote(R"([{"energy": 7}])").PayID(), row.PayID());
    for (const char* damaged : { "", "[{", "{}", "[]", "[5]", R"([{"payid": 61}])", R"([{"energy": -5}])" })
        EXPECT_EQ(remote(damaged), row) << damaged;
}

TEST_F(Energy, TheDaysPackIsBoughtByTouchAndComesAfterARestartToo)
{
    phone().settings.Set("payment", "later"); // paid, and the game hears of it after the next start
    click(openPopup()->btn_CostMoney);
    run(1);
    restart();
    load(1);
    Quelto::BraxoSdkListener::Instance().Enable();
    Billing::Instance().QueryOrder();
    const int energy = Currencies::Instance().Energy();
    run(2);
    click(findItem(stage().canvas, "collect"));
    run(2);
    EXPECT_EQ(Currencies::Instance().Energy(), energy + 300);
    auto* popup = openPopup();
    EXPECT_EQ(popup->txtKind->text(), "Elevenses");

    phone().settings.Set("payment", "succeed");
    for (int i = 0; i < 4; ++i) {
        click(popup->btn_CostMoney);
        run(2);
        EXPECT_EQ(popup->mainGroup->opacity(), 0); // hidden while the popup of prizes is open
        click(findItem(stage().canvas, "collect"));
        run(2);
        EXPECT_EQ(UISystem::Instance().IsFirstUI("UIPanel_TopPopup"), popup);
        EXPECT_EQ(popup->mainGroup->opacity(), 1);
    }
    EXPECT_TRUE(popup->btn_CostMoney_Not->isVisible());
    picture("energy_soldout");
    click(popup->btn_CostMoney_Not);
    run(.3);
    picture("energy_soldout_why");
    for (const int day : { 2, 3 }) {
        startDay(day);
        run(1);
        EXPECT_TRUE(popup->btn_CostMoney->isVisible());
        EXPECT_EQ(popup->btn_CostMoney->Pack(), EnergyOffer::ForSale(*EnergyOffer::DayPack())) << "today's";
    }
}
