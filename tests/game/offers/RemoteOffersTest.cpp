// What the town offers for money by itself: its windows, and what becomes of a purchase whenever it arrives.
#include "base/TimeManager.h"
#include "engine/run/Pace.h"
#include "game/board/controller/MergeController.h"
#include "game/menu/pages/HomeFeature.h"
#include "game/offers/OfferPushChain.h"
#include "game/offers/remote/DailyGiftManager.h"
#include "game/offers/remote/NewComerGiftManager.h"
#include "game/offers/remote/OneAddOneGiftManager.h"
#include "game/shell/wallet/TopPopupData.h"
#include "game/shop/purchase/Billing.h"
#include "game/shop/purchase/OrderBook.h"
#include "game/shop/purchase/StorePrices.h"
#include "tests/support/Mainline.h"
#include "ui/panels/UISystem.h"

struct RemoteOffers : MainlineTest {
    RemoteOffers()
    {
        line().SetSaveDataFromFirestore(Json::Object { { "level", 20 }, { "keptOpen", "" } });
        startAt("2026-01-06T10:00:00Z");
    }

    void startAt(const QString& time)
    {
        setClocks(time);
        start([this] { restart(); });
    }
    void start(const std::function<void()>& how)
    {
        restartGame([&] {
            how();
            phone().settings.Set("remoteConfig", remote);
        });
        loop().startSteps(nullptr, InitActivity);
        run(.1);
        Quelto::BraxoSdkListener::Instance().Enable();
        Billing::Instance().QueryOrder();
        run(.1);
    }
    Json remote = Json::Object(); // remote values, from the next start on
    void playAWhile()
    {
        OfferPushChain::Instance(); // the chain of offers exists from the start on
        pace().heldUp += 1000;
        run(1);
    }

    void buy(const PayPackDefinition& pack, const char* ending = "succeed")
    {
        phone().settings.Set("payment", ending);
        Billing::Instance().TryMakePurchase(pack, {});
        run(.1);
    }

    static int has(const QString& what) // counts what still lies in a popup, too
    {
        int sum = what == "gems" ? Currencies::Instance().Gems() : Currencies::Instance().Energy();
        const Json owed = OwedRewards::Instance().GetSaveDataToFirestore();
        for (const Json& parcel : owed.array())
            for (const Json& reward : parcel["rewards"].array())
                sum += reward["name"].toQString() == what ? int(reward["num"].toInt()) : 0;
        return sum;
    }

    static OneAddOneGiftManager& pair() { return OneAddOneGiftManager::Instance(); }
    static DailyGiftManager& daily() { return DailyGiftManager::Instance(); }
    static NewComerGiftManager& starter() { return NewComerGiftManager::Instance(); }
};

TEST_F(RemoteOffers, StandInTheirWindow)
{
    remote.set("test", Json::parse(R"([
        { "SaveId": "weekend", "cycle": 7, "startTime": "2026-01-30", "endTime": "2026-02-01", "reward": "gems,1" },
        { "SaveId": "leap", "startTime": "2028-02-28", "endTime": "2028-03-01 12:00", "reward": "gems,1" },
        { "SaveId": "party", "startTime": "2026-12-31", "endTime": "2027-01-01", "reward": "gems,1" }])"));
    const std::pair<const char*, QString> days[] {
        { "2026-01-29T23:59:59Z", "weekend of 2026-01-30, later" },
        { "2026-01-30T00:00:00Z", "weekend of 2026-01-30" },
        { "2026-02-01T00:00:00Z", "weekend of 2026-01-30" },
        { "2026-02-01T00:00:01Z", "weekend of 2026-02-06, later" },
        { "2026-03-01T00:00:00Z", "weekend of 2026-02-27" },
        { "2026-12-30T00:00:00Z", "party of 2026-12-31, later" },
        { "2027-01-01T00:00:00Z", "party of 2026-12-31" },
        { "2027-01-01T08:00:00Z", "weekend of 2027-01-01" },
        { "2026-02-08T12:00:00Z", "weekend of 2026-02-13, later" }, // the clock was set back
        { "2027-12-31T20:00:00Z", "weekend of 2027-12-31" },
        { "2028-01-02T12:00:00Z", "weekend of 2028-01-07, later" }, // the weekends go on for ever
        { "2028-02-29T12:00:00Z", "leap of 2028-02-28" },
        { "2028-03-01T13:00:00Z", "weekend of 2028-03-03, later" },
    };
    startAt("2026-01-06T10:00:00Z");
    const auto all = RemoteGiftInfo::ReadAll("test");
    ASSERT_TRUE(all);
    for (const auto& [time, expected] : days) {
        setClocks(time);
        const auto window = RemoteGiftInfo::InForce(*all).window;
        const auto now = TimeManager::ServerUtcNow();
        const char* when = window.end < now ? ", over" : window.Holds(now) ? "" : ", later";
        EXPECT_EQ(RemoteGiftInfo::InForce(*all).saveID + window.start.toString("' of 'yyyy-MM-dd") + when, expected)
            << time;
    }
}

// ---- Buy one, get one: gems for 60, and 100 energy come with the first of January's pairs

TEST_F(RemoteOffers, ThePairIsBoughtAndItsOtherHalfCollectedOnce)
{
    ASSERT_TRUE(pair().ChickOpen() && pair().CanBuy());
    EXPECT_EQ(pair().GetEndTime(), timeFrom("2026-01-08T00:00:00Z"));
    const int gems = has("gems"), energy = has("energy");
    pair().GetFreeReward();
    buy(pair().Pack(), "cancel");
    EXPECT_EQ(has("energy"), energy);
    EXPECT_TRUE(pair().CanBuy());

    buy(pair().Pack());
    EXPECT_EQ(has("gems"), gems + 60);
    EXPECT_EQ(has("energy"), energy + 100);
    start([this] { restart(); });
    EXPECT_TRUE(pair().ChickOpen() && pair().IsFreeReady() && !pair().CanBuy())
        << "it waits as long as the offer stands";
    for (int taps = 0; taps < 2; ++taps)
        pair().GetFreeReward();
    EXPECT_EQ(has("energy"), energy + 200);
    EXPECT_FALSE(pair().ChickOpen());

    startAt("2026-01-12T10:00:00Z");
    EXPECT_TRUE(pair().ChickOpen() && pair().CanBuy()) << "the next one has come";
    startAt("2026-01-06T10:00:00Z");
    EXPECT_TRUE(pair().ChickOpen()) << "a clock that was set wrong leaves nobody without";
}

TEST_F(RemoteOffers, ThePairsOtherHalfIsNeverLost)
{
    const struct {
        const char* name;
        std::function<void()> happens;
    } cases[] {
        { "its time is over, and the game goes on", [&] { setClocks("2026-01-09T10:00:00Z"), run(.2); } },
        { "the next one has come", [&] { startAt("2026-01-13T10:00:00Z"); } },
        { "the clock was set back", [&] { startAt("2025-12-13T10:00:00Z"); } },
        { "it was switched off", [&] { remote.set("oneandonegift", "[]"), start([this] { restart(); }); } },
        { "it can't be read any more", [&] { remote.set("oneandonegift", "[{"), start([this] { restart(); }); } },
        { "another phone",
            [&] {
                const Json copy = pair().GetSaveDataToFirestore();
                const Json owed = OwedRewards::Instance().GetSaveDataToFirestore();
                const Json wallet = Currencies::Instance().GetData_ToFirestore();
                start([&] {
                    pickUp(1);
                    pair().SetSaveDataFromFirestore(copy);
                    OwedRewards::Instance().SetSaveDataFromFirestore(owed);
                    Currencies::Instance().ResetData_ByFirestore(wallet);
                    line().SetSaveDataFromFirestore(Json::Object { { "level", 20 }, { "keptOpen", "" } });
                    restart();
                });
            } },
    };
    for (const auto& [name, happens] : cases) {
        remote = Json::Object();
        startAt("2026-01-06T10:00:00Z");
        const int energy = has("energy");
        buy(pair().Pack());
        ASSERT_TRUE(pair().IsFreeReady()) << name;
        happens();
        EXPECT_FALSE(pair().IsFreeReady()) << name;
        EXPECT_EQ(has("energy"), energy + 200) << name;
    }
}

TEST_F(RemoteOffers, APairThatComesLateIsWholeAndTakesNoNewOneAway)
{
    const int energy = has("energy");
    buy(pair().Pack(), "later");
    loop().run(600, 1);
    // The player insists, although the game says that the first purchase may still come.
    for (int taps = 0; taps < 2; ++taps, loop().run(4, 1))
        buy(pair().Pack(), "later");
    start([this] { restart(); });
    EXPECT_EQ(has("energy"), energy + 200);
    EXPECT_FALSE(pair().CanBuy());
    pair().GetFreeReward();
    EXPECT_EQ(has("energy"), energy + 400);

    startAt("2026-02-02T10:00:00Z"); // the same pair, four weeks later
    buy(pair().Pack(), "later");
    startAt("2026-02-09T10:00:00Z");
    EXPECT_EQ(has("energy"), energy + 600);
    EXPECT_TRUE(pair().ChickOpen() && pair().CanBuy());
}

TEST_F(RemoteOffers, WhatTheOrdersLackIsChosenOnceForEachPair)
{
    remote.set("oneandonegift", Json::parse(R"([{ "cycle": 7, "startTime": "2026-01-05", "endTime": "2026-01-08",
        "reward": "{\"buy\":\"DynamicReward_1,2\",\"free\":\"DynamicReward_3,1\"}" }])"));
    start([this] { restart(); });
    const auto pack = pair().Pack();
    EXPECT_TRUE(pack.RewardItems[0].name.endsWith("_1")) << pack.RewardItems[0].name.toStdString();
    EXPECT_TRUE(pair().FreeReward()[0].name.endsWith("_3"));
    buy(pack);
    EXPECT_EQ(pair().FreeReward(), pack.LaterItems);
    const auto isKnown = [] { return SaveUtils::GetString("dr_namedict").contains("oaogift"); };
    EXPECT_TRUE(isKnown());
    startAt("2026-01-13T10:00:00Z");
    EXPECT_FALSE(isKnown());
}

TEST_F(RemoteOffers, ThePairComesAgainAlsoWithoutAFirstDay)
{
    remote.set("oneandonegift",
        Json::parse(R"([{ "cycle": 7, "endTime": "2026-01-08", "reward": { "buy": "gems,60", "free": "gems,5" } }])"));
    start([this] { restart(); });
    buy(pair().Pack());
    start([this] { restart(); });
    EXPECT_FALSE(pair().CanBuy());
    startAt("2026-01-13T10:00:00Z");
    EXPECT_TRUE(pair().ChickOpen() && pair().CanBuy());
}

// ---- The day's packs

TEST_F(RemoteOffers, TheDaysPacksFollowEachOther)
{
    const auto next = [] { return daily().ChickOpen() ? daily().Pack().SaveID.section(':', 1) : ""; };
    for (const char* name : { "elevenses", "tea", "supper" }) {
        ASSERT_EQ(next(), name);
        const auto pack = daily().Pack();
        buy(pack, "later");
        buy(pack);
        start([this] { restart(); }); // now the first purchase comes, too, and takes no other pack away
    }
    EXPECT_EQ(next(), "");

    setClocks("2026-01-07T00:00:00Z");
    run(1.1);
    EXPECT_EQ(next(), "elevenses") << "it is a new day";
    EXPECT_EQ(daily().StepsToCome(), 2);
    EXPECT_EQ(daily().GetEndTime(), timeFrom("2026-01-08T00:00:00Z"));

    const int gems = has("gems");
    buy(daily().Pack(), "later");
    setClocks("2026-01-08T00:00:00Z");
    EXPECT_TRUE(std::ranges::find(HomeFeature::All(), QString("dailyGift"), &HomeFeature::name)->IsShown());
    startAt("2026-01-08T10:00:00Z");
    EXPECT_EQ(has("gems"), gems + 60);
    EXPECT_EQ(next(), "elevenses") << "yesterday's came late";

    remote.set("daily_pack", Json::parse(R"([{ "reward": "gems,60" }, { "reward": "gems,90", "openLv": 21 }])"));
    start([this] { restart(); });
    EXPECT_EQ(daily().StepsToCome(), 0) << "the next one isn't for this player";
}

// ---- The starter pack

TEST_F(RemoteOffers, TheStarterPackStaysForThreeDaysOrUntilItIsBought)
{
    EXPECT_FALSE(starter().ChickOpen());
    starter().TryOpenGift();
    start([this] { restart(); });
    EXPECT_TRUE(starter().ChickOpen());
    const auto end = starter().GetEndTime();
    EXPECT_EQ(end.date(), QDate(2026, 1, 9));
    setClocks(end.toString(Qt::ISODate));
    EXPECT_TRUE(starter().ChickOpen());
    setClocks(end.addSecs(1).toString(Qt::ISODate));
    EXPECT_FALSE(starter().ChickOpen());

    setClocks("2026-01-07T10:00:00Z");
    const int energy = has("energy");
    buy(starter().Pack());
    EXPECT_EQ(has("energy"), energy + 200);
    starter().TryOpenGift(); // a new phone doesn't know that energy has run out before
    EXPECT_FALSE(starter().ChickOpen());
    const Json copy = starter().GetSaveDataToFirestore();
    starter().SetSaveDataFromFirestore(nullptr);
    EXPECT_TRUE(starter().ChickOpen());
    starter().SetSaveDataFromFirestore(copy);
    EXPECT_FALSE(starter().ChickOpen());
}

TEST_F(RemoteOffers, TheStarterPackComesTheSecondTimeAndAfterTheFreeEnergy)
{
    const auto comesAfter = [](int times) {
        MergeController::energyOut()(times);
        return starter().ChickOpen();
    };
    Currencies::Instance().Spend(CurrencyID::Energy, Currencies::Instance().Energy(), "test");
    EXPECT_FALSE(comesAfter(1));
    Saved<bool>("Tutorial_GetEnergy") = true;
    EXPECT_FALSE(comesAfter(0));
    EXPECT_TRUE(comesAfter(2));
}

TEST_F(RemoteOffers, WhoHasBoughtTheStarterPackIsNotOfferedMoreEnergy)
{
    for (const bool buys : { false, true }) {
        start([=, this] { pickUp(buys); });
        starter().TryOpenGift();
        run(2);
        auto& panels = UISystem::Instance();
        ASSERT_TRUE(panels.IsFirstUI("UIPanel_NewComerGift"));
        if (buys)
            buy(starter().Pack());
        else
            panels.HideUI("UIPanel_NewComerGift");
        run(3);
        panels.HideUI("UIPanel_ShowRewards");
        run(2);
        EXPECT_EQ(!buys, panels.TryGetUI("UIPanel_TopPopup") != nullptr);
    }
}

TEST_F(RemoteOffers, NothingIsOfferedRightBeforeAndAfterTheStarterPack)
{
    auto& wallet = Currencies::Instance();
    auto& offers = OfferPushChain::Instance();
    auto& panels = UISystem::Instance();
    wallet.Spend(CurrencyID::Energy, wallet.Energy() - 11, "test");
    EXPECT_FALSE(offers.IsResting());
    wallet.Spend(CurrencyID::Energy, 1, "test");
    EXPECT_TRUE(offers.IsResting()) << "it is about to come";
    starter().TryOpenGift();
    run(2);
    ASSERT_TRUE(panels.IsFirstUI("UIPanel_NewComerGift"));
    panels.HideAllUI();
    EXPECT_TRUE(offers.IsResting());
    passSeconds(900);
    EXPECT_FALSE(offers.IsResting());
}

TEST_F(RemoteOffers, AnOfferComesOnceADayAndNoneToWhoHasPaid)
{
    starter().TryOpenGift();
    for (const char* others : { "oneandonegift", "daily_pack", "CombiatieGift" })
        remote.set(others, "[]");
    start([this] { restart(); });
    playAWhile();
    Currencies::Instance().Spend(CurrencyID::Energy, Currencies::Instance().Energy(), "test");
    OfferPushChain::Instance().ChickContinuousPushGift();
    run(1);
    EXPECT_TRUE(UISystem::Instance().IsFirstUI("UIPanel_NewComerGift"));
    EXPECT_FALSE(starter().OfferOnce()) << "at home, a minute later";
    start([this] { restart(); });
    EXPECT_FALSE(starter().OfferOnce()) << "after another start";
    playAWhile();
    UISystem::Instance().HideAllUI();
    const auto isOfferedOnTheBoard = [this] {
        Currencies::Instance().Spend(CurrencyID::Energy, Currencies::Instance().Energy(), "test");
        OfferPushChain::Instance().ChickContinuousPushGift();
        run(1);
        return UISystem::Instance().IsFirstUI("UIPanel_NewComerGift");
    };
    EXPECT_FALSE(isOfferedOnTheBoard());
    passSeconds(86400);
    OrderBook::Instance().Add({ .purchaseToken = "gems", .purchaseDate = TimeManager::UtcNow() });
    EXPECT_FALSE(isOfferedOnTheBoard());
    EXPECT_TRUE(starter().OfferOnce());
}

// ---- What is offered when the energy popup closes

TEST_F(RemoteOffers, WhoeverHasNoEnergyLeftIsOfferedOneThingNowAndThen)
{
    remote.set("pushpopcd", 60);
    start([this] { restart(); });
    auto& panels = UISystem::Instance();
    auto& wallet = Currencies::Instance();
    const QStringList names { "UIPanel_OneAddOneGift", "UIPanel_NewComerGift", "UIPanel_DailyGift" };
    for (const auto& name : names) // plain ones: it doesn't matter here what they show
        panels.AddResident(
            name, qobject_cast<UIPanelBase*>(fromText("UIPanelBase { mainGroup: frame; Item { id: frame } }")));
    QStringList seen;
    const auto closeEnergyPopup = [&](double later) { // whether something was offered
        const auto before = seen.size();
        passSeconds(later);
        panels.ShowUI(TopPopupData());
        run(1);
        panels.HideUI("UIPanel_TopPopup");
        run(1);
        for (const auto& name : names)
            if (panels.TryGetUIOnlyOpen(name))
                seen << name;
        panels.HideAllUI();
        run(1);
        return seen.size() > before;
    };
    Saved<bool>("Tutorial_GetEnergy") = true; // no lesson comes in between
    wallet.Spend(CurrencyID::Energy, wallet.Energy() - 2, "test");
    starter().TryOpenGift();
    run(1);
    panels.HideAllUI();
    run(1);
    EXPECT_FALSE(closeEnergyPopup(0)) << "one was shown just before";
    wallet.Spend(CurrencyID::Energy, 1, "test");
    EXPECT_FALSE(closeEnergyPopup(60)) << "the game has just been opened";
    playAWhile();
    wallet.Spend(CurrencyID::Energy, wallet.Energy(), "test");
    EXPECT_TRUE(closeEnergyPopup(0));
    EXPECT_FALSE(closeEnergyPopup(10)) << "not that soon again";
    for (int i = 0; i < 50; ++i) {
        wallet.Spend(CurrencyID::Energy, wallet.Energy(), "test"); // some energy has grown
        EXPECT_TRUE(closeEnergyPopup(60));
    }
    EXPECT_EQ(seen.size(), 51) << "one at a time";
    EXPECT_EQ(QSet<QString>(seen.begin(), seen.end()).size(), names.size());
}

// ---- What comes from afar

TEST_F(RemoteOffers, DamageShutsAnOfferUnlessItHasValuesOfItsOwn)
{
    const auto sold = [&](const Json& value) {
        for (const char* key : { "oneandonegift", "daily_pack", "newcomer_pack" })
            remote.set(key, value);
        start([this] { restart(); });
        starter().TryOpenGift();
        const auto name = [](bool isOpen, const PayPackDefinition& pack) {
            return isOpen ? pack.SaveID + " " + pack.PayIdText + ";" : "";
        };
        return name(pair().ChickOpen(), pair().Pack()) + name(daily().ChickOpen(), daily().Pack())
            + name(starter().ChickOpen(), starter().Pack());
    };
    for (const char* damaged : { "", "[{", "{}", "[5]", "[null]", "[{}]", R"([{"reward":null}])",
             R"([{"reward":"gems,many"}])", R"([{"reward":"gems,60;DynamicReward,1"}])",
             R"([{"reward":"gems,60;Blendr_7,1"}])", R"([{"reward":"gems,60","payID":"none"}])" })
        EXPECT_EQ(sold(damaged), "newComerGift_local 14;") << damaged;
    EXPECT_EQ(sold("[]"), "");
    EXPECT_EQ(sold(R"([{"reward":"gems,60","isOpen":"False"}])"), "");
    EXPECT_EQ(sold(R"([{"reward":"gems,x"},{"SaveId":"b","reward":"gems,60;","payID":"x,74"}])"),
        "DailyGift:b 74;newComerGift_remote 74;");
    EXPECT_EQ(sold(R"([{"reward":{"buy":"gems,60","free":"gems,5"},"openLv":12}])"),
        "OneAddOneGift 23;DailyGift: 23;newComerGift_remote 23;");
}

TEST_F(RemoteOffers, ThoseThatShipWithTheGameArePricedAsTheStoreHasThem)
{
    for (const char* key : { "oneandonegift", "daily_pack" })
        for (const auto& gift : RemoteGiftInfo::ReadAll(key).value_or(QList<RemoteGiftInfo>())) {
            EXPECT_FLOAT_EQ(StorePrices::Instance().SearchPriceInfo(gift.pack.PayID()).UsdCost, gift.pack.Cost)
                << gift.saveID.toStdString();
            for (const auto& reward : gift.pack.RewardItems + gift.pack.LaterItems)
                EXPECT_TRUE(reward.IsCurrency() || reward.name.startsWith("DynamicReward_")
                    || MergeItemDefinition::Find(reward.name))
                    << reward.name.toStdString();
        }
}
