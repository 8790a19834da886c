// The three chains of gifts: their rounds, what is in them, and that each gift is given and paid for once.
#include "app/start/ActivitySystemOpenConfig.h"
#include "base/TimeManager.h"
#include "game/ads/AdManager.h"
#include "game/board/model/RewardBoxManager.h"
#include "game/events/cyclegift/Activity_CycleGift_Vorl2_Manager.h"
#include "game/events/cyclegift/CycleGiftPanel.h"
#include "game/events/cyclegift/UI_CycleGift_Card.h"
#include "game/items/LootTable.h"
#include "game/items/MergeItemDefinition.h"
#include "game/shell/player/PlayerData.h"
#include "game/shop/purchase/Billing.h"
#include "game/shop/purchase/StorePrices.h"
#include "sdk/core/config/RemoteConfigSystem.h"
#include "sdk/core/data/JsonUtil.h"
#include "tests/support/Mainline.h"
#include "tests/support/PhoneGame.h"
#include "ui/panels/UISystem.h"
#include <random>

// Plays the three gift chains through their rounds, their saves, payments and the panel, and
// checks that each pack moves its chain on once and gives its goods once. Most tests put one
// configuration under every chain's key with setAll(), which restarts the game, and then work
// either on the chain itself or on the crates of its panel. Time and the outcome of payments and
// adverts are set by hand. The last part mixes actions, deliveries and restarts at random and
// compares what is owned with a tally of promises.
static const QString ofThree = R"({"start": "2026-03-02", "end": "2026-03-05", "cycle": 7, "packages": [
    {"type": "free", "rewards": [{"name": "coins", "num": 5}, {"name": "gems", "num": 1}, {"name": "energy", "num": 7}]},
    {"type": "pay", "pay_id": "081", "rewards": [{"name": "gems", "num": 60}]},
    {"type": "ad", "rewards": [{"name": "coins", "num": 40}]}]})";

// Every start goes through startAgain(), so each test meets the chains as a player does who opens
// the game. The remote configuration lives in this object and is handed over again at each start.
struct CycleGifts : MainlineTest {
    CycleGifts()
    {
        line().SetSaveDataFromFirestore(Json::Object { { "level", 12 } });
        startAt("2026-03-03T10:00:00Z");
    }
    void startAt(const char* time)
    {
        setClocks(time);
        startAgain();
    }
    // The parameter chooses how the old run ends, by default an orderly restart. The phone's
    // settings are written after that, so a payment ending set by a test lasts only until the next
    // start.
    void startAgain(void (SavedGameTest::*how)() = &SavedGameTest::restart)
    {
        restartGame([&] {
            (this->*how)();
            phone().settings.Set("remoteConfig", remote);
            phone().settings.Set("payment", "succeed");
            phone().settings.Set("advert", "succeed");
            phone().settings.Set("advertSeconds", 1);
        });
        Quelto::BraxoSdkListener::Instance().Enable();
        loop().startSteps(nullptr, InitActivity);
        run(.1);
        // Owed rewards and open orders are handled before the activities start. A purchase can
        // therefore arrive while its chain is still closed, and the payment tests rely on that.
        OwedRewards::Instance().GiveAll();
        Billing::Instance().QueryOrder();
        run(.1);
        Quelto::Activity::ActivitySystem::Instance().InitSystemAsync(ActivitySystemOpenConfig());
        run(.3);
    }
    void setAll(const QString& config)
    {
        // The configuration is read at the start of a game, hence the restart. The clock isn't
        // touched, so chains whose start date stays the same keep their round and their place.
        for (const auto* chain : CycleGiftChain::All())
            remote.set(chain->remoteKey.toStdString(), config);
        startAgain();
    }

    // Returns null if the panel has closed itself within the two seconds or isn't the first one,
    // so callers that go on to use it check the result.
    CycleGiftPanel* show(const CycleGiftChain& chain)
    {
        UISystem::Instance().ShowUI(UIPanelDataBase(chain.Panel(), UIShowLayer::Popup));
        run(2);
        return UISystem::Instance().IsFirstUI<CycleGiftPanel>(chain.Panel());
    }
    // Finds a crate by where it stands, not by its number in the chain. While the belt moves there
    // may be none at a place, and the result is null.
    static UI_CycleGift_Card* crate(const CycleGiftPanel& panel, int place) // place 0 is at the hatch
    {
        QList<UI_CycleGift_Card*> all;
        for (auto* item : panel.cardItems->childItems())
            if (auto* card = qobject_cast<UI_CycleGift_Card*>(item); card && card->isVisible())
                all << card;
        const auto& places = panel.property("cardPosition").toList();
        for (auto* card : all)
            if (card->position() == places[place].toPointF())
                return card;
        return nullptr;
    }
    // A crate shows its price on one of three buttons, and the first visible one is clicked. A
    // missing crate ends only this helper with a failure; the test itself goes on.
    void tap(const CycleGiftPanel& panel, int place) // taps the button that shows the crate's price
    {
        const auto* card = crate(panel, place);
        ASSERT_TRUE(card);
        for (const UiButton* button :
            { card->btn_buy.get(), card->btn_ad.get(), static_cast<UiButton*>(card->btn_pay) })
            if (button->isVisible())
                return click(button);
    }
    // The waits belong to the sequence: the popup needs time to appear before it can be clicked,
    // and the belt has to stand still before the next tap.
    void collect() // takes what the popup shows, and waits until the belt has moved on
    {
        run(2);
        click(findItem(stage().canvas, "collect"));
        run(4);
    }

    // An empty number means the chain named plain CycleGift, the other two are 3 and 4. Any other
    // number finds nothing that could be dereferenced.
    static CycleGiftChain& gifts(const char* number = "")
    {
        return *CycleGiftChain::Find(QString("CycleGift") + number);
    }
    static int coins() { return Currencies::Instance().Coins(); }
    static int gems() { return Currencies::Instance().Gems(); }
    Json remote = Json::Object();
};

// ---- Rounds

TEST_F(CycleGifts, TakeTurnsAsTheyComeWithTheGame)
{
    // The remote configuration is still empty here, so the chains use what the game brings along.
    // Two chains on offer at once would appear joined by a plus and fail the comparison.
    QStringList seen;
    for (const char* day : { "2026-03-03", "2026-03-04", "2026-03-08", "2026-03-11", "2026-03-18", "2026-03-25" }) {
        startAt(qPrintable(QString(day) + "T10:00:00Z"));
        QStringList open;
        for (const auto* chain : CycleGiftChain::All())
            if (chain->IsOnOffer())
                open << chain->name;
        seen << open.join('+');
    }
    EXPECT_EQ(seen, QStringList({ "", "CycleGift4", "CycleGift4", "CycleGift", "CycleGift3", "CycleGift4" }));
    for (auto* chain : CycleGiftChain::All()) {
        const CycleGiftConfig config(
            Quelto::RemoteConfigSystem::Instance().GetRemoteConfig_String(chain->remoteKey), chain->remoteKey);
        // The built-in lists are read a second time on their own, so that a pack for money whose
        // id has no price is found without waiting for its round.
        EXPECT_GT(config.packs.size(), 7) << chain->name.toStdString();
        for (const auto& pack : config.packs)
            if (pack.price == CycleGiftPack::Money) {
                EXPECT_GT(StorePrices::Instance().SearchPriceInfo(pack.payID.toInt()).UsdCost, 0);
            }
    }
}

TEST_F(CycleGifts, KeepTheirPlaceUntilTheNextRound)
{
    setAll(ofThree);
    for (auto* chain : CycleGiftChain::All()) {
        // The second pack is refused until the first has been taken.
        EXPECT_FALSE(chain->ClaimReward(1));
        EXPECT_TRUE(chain->ClaimReward(0) && chain->ClaimReward(1));
    }
    // A round is known by its start, so a later end leaves the place at 2.
    setAll(QString(ofThree).replace("03-05", "03-06")); // the same round, with another end
    for (auto* chain : CycleGiftChain::All()) {
        EXPECT_EQ(chain->CurrentIndex(), 2);
        EXPECT_TRUE(chain->ClaimReward(2));
        EXPECT_TRUE(chain->CanBuy(0)) << "after the last one comes the first";
        // This leaves each chain at its second pack. Otherwise the first pack on offer a week
        // later wouldn't show that the new round starts over.
        chain->ClaimReward(0);
    }
    startAt("2026-03-10T10:00:00Z");
    for (auto* chain : CycleGiftChain::All())
        EXPECT_TRUE(chain->CanBuy(0)) << "it is another round";

    // With an end on 9 March and a cycle of 7 days there is no gap: one round runs from the 9th to
    // the 16th, and the next follows at once.
    setAll(QString(ofThree).replace("\"2026-03-05\"", "\"2026-03-09\"")); // each round begins where the last one ends
    setClocks("2026-03-15T23:59:58Z");
    // Two seconds before midnight plus four leads into the next round while the game runs. The
    // plain chain goes straight on, the other two have to be started again.
    run(4);
    EXPECT_TRUE(gifts().HasCycleGift());
    for (const char* number : { "3", "4" })
        EXPECT_FALSE(gifts(number).HasCycleGift()) << "the next one begins with the next start";
    startAgain();
    EXPECT_TRUE(gifts("3").HasCycleGift() && gifts("4").HasCycleGift());
}

TEST_F(CycleGifts, AreShutWhereTheyAreDamaged)
{
    const QString free = R"({"type":"free","rewards":[{"name":"coins","num":5}]})";
    const auto of
        = [](const QString& packs) { return R"({"start":"2026-03-02","end":"2026-03-05","packages":)" + packs + "}"; };
    // Each text has one thing wrong: broken JSON, missing parts, bad dates, an unknown type or
    // item, a price without its cost or id, or an unusable number. One bad pack beside a good one
    // is enough to shut the whole chain.
    for (const QString& config :
        { QString("{"), QString("[]"), QString("{}"), of("[]"), of("[" + free + ",{}]"),
            QString(of("[" + free + "]")).replace("03-02", "03-06"), // ends before it starts
            QString(of("[" + free + "]")).replace("2026-03-05", "soon"), of("[" + free + R"(,{"type":"free"}])"),
            of("[" + QString(free).replace("free", "song") + "]"),
            of("[" + QString(free).replace("free", "gems") + "]"), of("[" + QString(free).replace("free", "pay") + "]"),
            of("[" + QString(free).replace("coins", "Coinz") + "]"), of("[" + QString(free).replace("5", "0") + "]"),
            of("[" + QString(free).replace("5", "\"many\"") + "]") }) {
        // The difference has to be exactly one: a damaged text is reported at the start and not
        // again each time somebody asks the chain.
        const auto before = reports().count("[activity_cyclegift3]");
        setAll(config);
        for (const auto* chain : CycleGiftChain::All())
            EXPECT_FALSE(chain->IsOnOffer() || chain->CanBuy(0)) << config.toStdString();
        EXPECT_EQ(reports().count("[activity_cyclegift3]"), before + 1) << config.toStdString();
    }
    EXPECT_FALSE(show(gifts())) << "it closes by itself";
    setAll(""); // no value is no fault
    EXPECT_FALSE(gifts().IsOpen());
    // The same frame with an undamaged pack opens, which shows that the refusals above came from
    // the damage.
    setAll(of("[" + free + "]"));
    EXPECT_TRUE(gifts().CanBuy(0));
}

TEST_F(CycleGifts, TravelToANewPhone)
{
    setAll(ofThree);
    for (auto* chain : CycleGiftChain::All())
        chain->ClaimReward(0);
    auto& others = Activity_CycleGift_Vorl2_Manager::Instance();
    // The plain chain saves a block of its own, while the manager gathers the other two under
    // their configuration keys.
    const Json blocks = others.GetSaveDataToFirestore(), own = gifts().GetLocalDataForCloudData();
    EXPECT_EQ(blocks["activity_cyclegift3"]["CycleGift_Vorl2_Indexactivity_cyclegift3"].toInt(), 1);
    pickUp(1);
    startAgain();
    EXPECT_EQ(gifts("3").CurrentIndex(), 0);
    // Chain 3 gets an empty block and chain 4 its real one, so the result shows that each reads
    // only its own part: 0 for the third, 1 for the fourth.
    Activity_CycleGift_Vorl2_Manager::Instance().SetSaveDataFromFirestore(Json::Object {
        { "activity_cyclegift3", Json::Object() }, { "activity_cyclegift4", blocks["activity_cyclegift4"] } });
    gifts().SetCloudDataToLocalData(own);
    startAgain();
    EXPECT_EQ(gifts().CurrentIndex(), 1);
    EXPECT_EQ(gifts("3").CurrentIndex(), 0);
    EXPECT_EQ(gifts("4").CurrentIndex(), 1);
}

// ---- What the chains hold

TEST_F(CycleGifts, HoldWhatTheOrdersAskFor)
{
    // Neither name is an item to hand out as it stands. RewardBox is replaced by one of the real
    // boxes, and DynamicReward_3 by an item whose name ends in _3.
    setAll(R"({"start":"2026-03-02","end":"2026-03-05","cycle":7,"packages":[{"type":"free","rewards":
        [{"name":"RewardBox","num":2},{"name":"DynamicReward_3"}]}]})");
    const Rewards rewards = gifts().RewardsOf(0);
    EXPECT_TRUE(CycleGiftBoxes::RewardBoxStr.contains(rewards[0].name));
    EXPECT_EQ(rewards[0].num, 2);
    // A box fits if at least one thing it can yield is needed by at least one order that is still
    // open.
    const auto isAskedFor = [](const QString& box) {
        const auto pool = LootTable::FindPrefabsFromPool(MergeItemDefinition::Find(box)->PondId);
        return std::ranges::any_of(line().leftTaskIdList(), [&](const QString& order) {
            return std::ranges::any_of(
                TaskGoalsDefinition::Find(order)->needItemList, [&](auto& need) { return pool.contains(need.name); });
        });
    };
    EXPECT_TRUE(isAskedFor(rewards[0].name)) << rewards[0].name.toStdString();
    EXPECT_TRUE(rewards[1].name.endsWith("_3")) << rewards[1].name.toStdString();

    for (int i = 0; i < 10; ++i) { // the gifts are chosen once a round
        startAgain();
        EXPECT_EQ(gifts().RewardsOf(0), rewards);
    }
    QSet<QString> boxes;
    // Each step of seven days is one cycle and so a new round with a new choice. Twelve rounds
    // with the same box would mean that the choice is never made again.
    for (int week = 0; week < 12; ++week) {
        passSeconds(7 * 86400);
        startAgain();
        boxes << gifts().RewardsOf(0)[0].name;
    }
    EXPECT_GT(boxes.size(), 1);
}

// ---- Money

TEST_F(CycleGifts, MoveOnOnceForEachPurchaseWheneverItComes)
{
    for (const char* number : { "", "3", "4" }) {
        setAll(ofThree);
        const int before = gems();
        // Asks for the second pack each time, whatever the ending. Hiding the panels closes the
        // reward popup, so that the gems are counted before the test compares them.
        const auto buy = [&](const char* ending) {
            phone().settings.Set("payment", ending);
            Billing::Instance().TryMakePurchase(gifts(number).ForSale(1), {});
            run(.3);
            UISystem::Instance().HideAllUI();
            run(1);
        };
        // ClaimReward() moves a chain on without putting the gift into the purse. That is why the
        // gem in the first pack doesn't appear in the sums below.
        while (gifts(number).CurrentIndex() != 1)
            gifts(number).ClaimReward(gifts(number).CurrentIndex());
        buy("cancel");
        EXPECT_TRUE(gifts(number).CanBuy(1));
        buy("succeed");
        EXPECT_TRUE(gifts(number).CanBuy(2));
        // The chain was open and moved on with the purchase itself, so no paid step is left over.
        EXPECT_FALSE(gifts(number).IsPaid());
        EXPECT_EQ(gems(), before + 60);

        gifts(number).ClaimReward(2);
        gifts(number).ClaimReward(0);
        buy("later");
        startAgain(&SavedGameTest::kill); // the purchase is delivered before the chain is open
        run(2);
        UISystem::Instance().HideAllUI();
        run(1);
        EXPECT_EQ(gems(), before + 120);
        // The gems came with the delivery, but the closed chain couldn't move. It stands at the
        // same pack and remembers that this one is paid.
        EXPECT_TRUE(gifts(number).CanBuy(1) && gifts(number).IsPaid());
        EXPECT_TRUE(gifts(number).MoveOnPaid(1));
        // The remembered payment opens one step only. It is used up by the second pack and does
        // nothing for the third.
        EXPECT_FALSE(gifts(number).MoveOnPaid(2) || gifts(number).IsPaid());
        EXPECT_EQ(gems(), before + 120);
    }
}

TEST_F(CycleGifts, WhatWasPaidOpensTheWayInTheNextRoundToo)
{
    setAll(ofThree);
    gifts().ClaimReward(0);
    phone().settings.Set("payment", "later");
    Billing::Instance().TryMakePurchase(gifts().ForSale(1), {});
    run(.3);
    // The purchase arrives on a day without a round, so the paid step has to be kept until the
    // next one starts on 9 March.
    startAt("2026-03-06T10:00:00Z"); // between two rounds
    startAt("2026-03-10T10:00:00Z");
    EXPECT_TRUE(gifts().CanBuy(0) && gifts().IsPaid());
    EXPECT_FALSE(gifts().MoveOnPaid(0)) << "it is for nothing anyway";
    gifts().ClaimReward(0);
    // The payment wasn't spent on the free pack and still opens the one that costs money.
    EXPECT_TRUE(gifts().MoveOnPaid(1));
}

TEST_F(CycleGifts, ALetterMovesThemOnQuietly)
{
    setAll(ofThree);
    gifts().ClaimReward(0);
    gifts("3").ClaimReward(0);
    auto& game = GameManager::Instance();
    game.GiveRewardItem({ "mail_cycleGift", 2 }, "mail", {});
    // The number in the letter names a pack by its place, not a number of steps. The chain stands
    // at 1, so a letter for 2 changes nothing and a letter for 1 moves it to 2.
    EXPECT_EQ(gifts().CurrentIndex(), 1);
    game.GiveRewardItem({ "mail_cycleGift", 1 }, "mail", {});
    game.GiveRewardItem({ "mail_cycleGift3", 1 }, "mail", {});
    EXPECT_EQ(gifts().CurrentIndex(), 2);
    EXPECT_EQ(gifts("3").CurrentIndex(), 2);
    EXPECT_EQ(gifts("4").CurrentIndex(), 0);
}

// ---- By touch

TEST_F(CycleGifts, RollUpOneAfterTheOther)
{
    setAll(ofThree);
    for (const char* number : { "", "3", "4" }) {
        auto* panel = show(gifts(number));
        ASSERT_TRUE(panel);
        const int coinsBefore = coins(), gemsBefore = gems();
        tap(*panel, 1); // not its turn yet
        run(1);
        EXPECT_EQ(gifts(number).CurrentIndex(), 0);

        tap(*panel, 0);
        // The taps that follow come after a twentieth of a second, before the gift is dealt with.
        // They mustn't take the pack twice or reach the crate behind it.
        run(.05);
        tap(*panel, 0);
        tap(*panel, 1);
        picture("cyclegift_taken" + QString(number));
        collect();
        EXPECT_EQ(gifts(number).CurrentIndex(), 1);
        EXPECT_EQ(coins(), coinsBefore + 5);
        EXPECT_EQ(gems(), gemsBefore + 1) << "also what its crate didn't show";

        tap(*panel, 0); // for money
        collect();
        // One gem from the free pack and 60 from the paid one.
        EXPECT_EQ(gems(), gemsBefore + 61);
        EXPECT_EQ(gifts(number).CurrentIndex(), 2);

        tap(*panel, 0); // an advert
        // The advert lasts one second here, and its reward popup comes only after that.
        run(3);
        collect();
        // 5 coins from the first pack and 40 for the advert. The third pack is the last, so the
        // chain is back at 0.
        EXPECT_EQ(coins(), coinsBefore + 45);
        EXPECT_EQ(gifts(number).CurrentIndex(), 0);
        EXPECT_TRUE(crate(*panel, 0)->btn_buy->isVisible()) << "the first one is there again";
        panel->Close();
        run(1);
    }
}

TEST_F(CycleGifts, NothingIsTakenWhileTheyRoll)
{
    const QString free = R"({"type":"free","rewards":[{"name":"coins","num":5}]},)";
    // Eight equal packs, so that a tap too many would find another free one. chopped(1) removes
    // the comma after the last, which JSON doesn't allow.
    setAll(R"({"start":"2026-03-02","end":"2026-03-05","packages":[)" + free.repeated(8).chopped(1) + "]}");
    auto* panel = show(gifts());
    // The point is kept, not the button, because the crates move on beneath it.
    const QPointF hatch = centerOf(crate(*panel, 0)->btn_buy);
    const int before = coins();
    click(hatch);
    run(2);
    click(findItem(stage().canvas, "collect"));
    // Fourteen clicks, a tenth of a second apart, cover the time in which the belt moves. None of
    // them may take a second pack.
    for (int i = 0; i < 14; ++i, run(.1)) // until the next crate stands at the hatch
        click(hatch);
    EXPECT_LE(gifts().CurrentIndex(), 1);
    run(2);
    EXPECT_EQ(coins(), before + 5);

    click(hatch);
    run(2);
    click(findItem(stage().canvas, "collect"));
    run(1.2); // the crates are on their way
    // Closing the panel halfway through the movement mustn't lose or repeat the gift: two packs
    // are taken and 10 coins are there.
    click(findItem(panel, "close"));
    run(1);
    EXPECT_EQ(coins(), before + 10);
    panel = show(gifts());
    ASSERT_TRUE(panel);
    EXPECT_EQ(gifts().CurrentIndex(), 2);
    // One second after the end of the round the open panel has to go by itself.
    setClocks("2026-03-05T00:00:01Z");
    run(2);
    EXPECT_FALSE(UISystem::Instance().TryGetUI("UIPanel_CycleGift"));
}

TEST_F(CycleGifts, WhatWasPaidForIsNotForSaleAgain)
{
    setAll(ofThree);
    gifts().ClaimReward(0);
    // Sets the mark of a paid step directly in the save, without a purchase. The crate then has to
    // offer its other button, which moves the chain on without giving the gems.
    SaveUtils::SetBool("CycleGift2_Buy", true);
    auto* panel = show(gifts());
    const int before = gems();
    EXPECT_FALSE(crate(*panel, 0)->btn_pay->isVisible());
    picture("cyclegift_paid");
    tap(*panel, 0);
    run(4);
    EXPECT_EQ(gifts().CurrentIndex(), 2);
    EXPECT_EQ(gems(), before);
    // The tap mustn't have started a second purchase either.
    EXPECT_EQ(phone().CallStatic("unfinishedPurchases", {}).toString(), "[]");
}

TEST_F(CycleGifts, GemsArePaidOrNothingHappens)
{
    // The only pack comes again and again.
    setAll(R"({"start":"2026-03-02","end":"2026-03-05","packages":[
        {"type":"gems","cost":70,"rewards":[{"name":"coins","num":5}]}]})");
    auto* panel = show(gifts("4"));
    const int coinsBefore = coins();
    tap(*panel, 0);
    collect();
    // 100 gems at first, less 70. The second tap finds only 30, so neither gems nor coins change.
    EXPECT_EQ(gems(), 30);
    EXPECT_EQ(coins(), coinsBefore + 5);
    tap(*panel, 0);
    run(2);
    EXPECT_EQ(gems(), 30);
    EXPECT_EQ(coins(), coinsBefore + 5);
}

TEST_F(CycleGifts, NobodyPaysGemsWhoTapsOnAfterAGift)
{
    // The number of taps a second, from slow to hectic. The gem pack rolls to the very point where
    // the free one stood, and the tapping goes on there.
    for (const double aSecond : { 2, 3, 4, 8 }) {
        SCOPED_TRACE(aSecond);
        setAll(
            R"({"start":"2026-03-02","end":"2026-03-05","packages":[{"type":"free","rewards":[{"name":"coins","num":5}]},
            {"type":"gems","cost":5,"rewards":[{"name":"coins","num":5}]}]})");
        const auto* panel = show(gifts("4"));
        const QPointF gift = centerOf(crate(*panel, 0)->btn_buy);
        // Counted anew in each turn, because taking the last pack at the end of a turn costs 5
        // gems.
        const int before = gems();
        click(gift);
        run(2);
        click(findItem(stage().canvas, "collect"));
        tapOnAndOn(gift, aSecond);
        EXPECT_EQ(gifts("4").CurrentIndex(), 1);
        EXPECT_EQ(gems(), before);
        gifts("4").Take(1); // takes the last pack, so that the first one comes again
    }
}

TEST_F(CycleGifts, AnAdvertPaysAlsoWhenTheRoundHasEnded)
{
    setAll(ofThree);
    gifts().ClaimReward(0);
    gifts().ClaimReward(1);
    auto* panel = show(gifts());
    const int before = coins();
    phone().settings.Set("advertSeconds", 5);
    tap(*panel, 0);
    run(1);
    // The round ends while the advert is still running. The panel closes, but the 40 coins for
    // watching still have to come.
    setClocks("2026-03-05T00:00:01Z");
    run(5);
    collect();
    EXPECT_FALSE(UISystem::Instance().TryGetUI("UIPanel_CycleGift"));
    EXPECT_EQ(coins(), before + 40);
}

// ---- Killed at any moment

// How often each chain has moved on stands on the phone, beside what was promised.
struct GiftsAtRandom : PhoneGameTest, testing::WithParamInterface<int> {
    // The offers are set before begin() loads the game. There are five packs and no cycle, and the
    // end is ten years away, so no new round puts an index back to 0.
    GiftsAtRandom()
    {
        for (const char* number : { "2", "3", "4" })
            phone.onOffer[QString("activity_cyclegift") + number]
                = R"({"start":"2026-03-02","end":"2036-03-02","packages":[
                {"type":"free","rewards":[{"name":"coins","num":5},{"name":"RewardBox"}]},
                {"type":"pay","pay_id":81,"rewards":[{"name":"gems","num":60},{"name":"DynamicReward_2","num":2}]},
                {"type":"gems","cost":3,"rewards":[{"name":"Desserts_2"}]},
                {"type":"pay","pay_id":82,"rewards":[{"name":"coins","num":130}]},
                {"type":"ad","rewards":[{"name":"coins","num":40}]}]})";
        begin();
    }
    void begin() override
    {
        loadGame();
        connect();
    }
    // Drawn at random like the other actions, so the chains stay closed for a while after a
    // restart and purchases can arrive in that time.
    static void open() // opens the chains; a purchase may come before that
    {
        auto& activities = Quelto::Activity::ActivitySystem::Instance();
        if (activities.InitState() != Quelto::Activity::ActivityModuleState::Success)
            activities.InitSystemAsync(ActivitySystemOpenConfig());
    }
    static void add(const QString& key, int more) { SaveUtils::SetInt(key, SaveUtils::GetInt(key) + more); }

    // Does what a tap would do, without the panel, and notes what the player is due for it. Place
    // and goods are read before anything moves, because afterwards the chain stands at another
    // pack.
    void use(CycleGiftChain& chain)
    {
        const int index = chain.CurrentIndex();
        if (!chain.CanBuy(index))
            return;
        const auto& pack = chain.Packs()[index];
        const Rewards rewards = chain.RewardsOf(index);
        const int moves = chain.Moves();
        if (pack.price == CycleGiftPack::Advert) {
            chain.Give(index, rewards, chain.GetEndTime());
            promise(rewards);
        } else if (pack.price != CycleGiftPack::Money) {
            // The price is promised as a negative number of gems, so the final sum also notices
            // gems that were taken twice or not at all.
            if (chain.Take(index))
                promise(rewards + Rewards { { "gems", -pack.cost } });
        } else if (!chain.MoveOnPaid(index) && phone.underway.isEmpty()) {
            phone.asked = chain.ForSale(index);
            Billing::Instance().TryMakePurchase(phone.asked, {});
        }
        // The difference is 0 if nothing moved, as after a purchase that has only been asked for.
        add(chain.name, chain.Moves() - moves);
    }
    // Hands the oldest waiting answer to the game. Whether it counted as a purchase is read from
    // the number of paid orders, and an answer that doesn't raise it promises nothing.
    void deliver()
    {
        const QString text = phone.underway.takeFirst();
        const auto& order = *std::ranges::find(phone.orders, text.section('|', -1), &Phone::Order::token);
        auto& chain = *CycleGiftChain::Find(order.pack.SaveID);
        const int before = PlayerData::Instance().Pay_Orders, moves = chain.Moves();
        const bool wasPaid = chain.IsPaid();
        phone.callback("onPaymentMerchantWithPayload", text);
        if (PlayerData::Instance().Pay_Orders == before)
            return;
        // An open chain at this pack moves on, which gives 1 + 0, and a closed one remembers the
        // payment, which gives 0 + 1. A sum of 2 would open two packs for one payment.
        EXPECT_EQ(chain.Moves() - moves + chain.IsPaid() - wasPaid, 1) << "it opens the way once";
        add(chain.name, chain.Moves() - moves);
        promise(order.pack.RewardItems);
    }
};
// Three runs, with the seeds 0, 1 and 2.
INSTANTIATE_TEST_SUITE_P(, GiftsAtRandom, testing::Range(0, 3));

TEST_P(GiftsAtRandom, EachIsGivenOnceAndPaidOnce)
{
    std::mt19937 dice(GetParam());
    // The seeded generator yields the same numbers everywhere, and a plain remainder keeps it so.
    // The standard distributions may differ between libraries.
    const auto below = [&](int end) { return int(dice() % end); };
    // On average one payment in five fails.
    phone.pays = [&] { return below(5) > 0; };
    const Goods atFirst = owned();
    const auto check = [] {
        // A closed chain is passed over. With five packs, 7 moves on the phone have to put an open
        // one at index 2.
        for (const auto* chain : CycleGiftChain::All())
            if (chain->IsOpen()) {
                EXPECT_EQ(chain->CurrentIndex(), SaveUtils::GetInt(chain->name) % 5) << chain->name.toStdString();
            }
    };
    for (int i = 0; i < 400; ++i) {
        // Of twelve equal chances five use a chain, two open them, two deliver, and one each hides
        // the panels, lets time pass and restarts. A delivery with nothing underway does nothing.
        const int what = below(12);
        if (what < 5)
            use(*CycleGiftChain::All()[below(3)]);
        else if (what < 7)
            open();
        else if (what < 9 && !phone.underway.isEmpty())
            deliver();
        else if (what == 9)
            UISystem::Instance().HideAllUI(); // what lies in a popup is given
        else if (what == 10)
            run(below(40));
        else if (what == 11)
            restart(phone.landed);
        // In one turn out of three no frame runs, so a restart can also follow directly on an
        // action.
        if (below(3))
            frame();
        check();
    }
    // Purchases still underway are delivered first, since their goods are only promised on
    // arrival. Without this a paid order could be missing from both sides of the comparison.
    while (!phone.underway.isEmpty())
        deliver();
    frame();
    restart(phone.landed); // what was still owed is given
    // What was there at first plus every promise, with prices as negative amounts. Equality means
    // that nothing was lost or given twice, however the run was interrupted.
    Goods due = atFirst;
    due += promised();
    EXPECT_EQ(owned(), due);
    // At least five moves are one full turn through the packs, so the run can't pass by having
    // done almost nothing.
    EXPECT_GT(SaveUtils::GetInt("CycleGift3"), 4);
}
