// What Mr William of the hotel sells: tea for three, a tray for two, and the day's trolley.
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/offers/bundle/CombinatieGiftManager.h"
#include "game/offers/bundle/UIPanel_CombinatieGift.h"
#include "game/offers/remote/DailyGiftManager.h"
#include "game/offers/remote/OneAddOneGiftManager.h"
#include "game/offers/remote/UIPanel_DailyGift.h"
#include "game/offers/remote/UIPanel_OneAddOneGift.h"
#include "game/shop/purchase/Billing.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "tests/support/Boards.h"
#include "ui/panels/UISystem.h"

// The tests sell three offers through their real panels: a bundle in up to three parts, a purchase
// with a free second half, and a daily offer in three steps. startAt sets up a game at a given
// time, show opens a panel, a click pays, collect takes the rewards, and the wallet and managers
// are then compared with what was expected. Purchases are saved, so a later startAt tells whether
// an offer stays closed for its round and returns in the next. Each startAt also makes payments
// succeed again, so a test that wants another outcome sets it afterwards.
struct Tea : BoardTest {
    Tea() { start(); }
    void start()
    {
        TaskGoalsManager::Instance().SetSaveDataFromFirestore(
            Json::Object { { "level", 20 }, { "finalTask", "" }, { "completeAll", false }, { "keptOpen", "" } });
        phone().settings.Set("payment", "succeed");
        Quelto::BraxoSdkListener::Instance().Enable();
    }
    // `forThree` is the remote value; empty: the game's own.
    void startAt(const char* time, const std::string& forThree = {})
    {
        // Clock, level and remote value are in place before the managers start, and open orders
        // are asked for once all three can receive them. Payment is back to "succeed" by then, so
        // an order left at "later" is delivered here.
        restartGame();
        setClocks(time);
        start();
        // The bundle's remote value is given as text and parsed here, so even a damaged case must
        // be valid JSON; the damage lies in its fields.
        if (!forThree.empty())
            phone().settings.Set("remoteConfig", Json::Object { { "CombiatieGift", Json::parse(forThree) } });
        guard("the start", [] { CombinatieGiftManager::Instance().Init(); });
        OneAddOneGiftManager::Instance().Init();
        DailyGiftManager::Instance().Init();
        Billing::Instance().QueryOrder();
        run(.3);
    }
    template <class T> T* show(const char* name)
    {
        UISystem::Instance().ShowUI(UIPanelDataBase(name, UIShowLayer::Popup));
        run(2);
        return UISystem::Instance().IsFirstUI<T>(name);
    }
    void collect() // closes the popup of rewards
    {
        run(2);
        click(findItem(stage().canvas, "collect"));
        // Long enough for the popup to go and for a panel with something left to give to come
        // back, as TheSecondPlateIsOnTheHouse expects.
        run(3);
    }
    static bool isForThree() { return CombinatieGiftManager::Instance().IsOpen(); }
    static int gems() { return Currencies::Instance().Gems(); }
    static int energy() { return Currencies::Instance().Energy(); }
};

// With just a bracket added this is a complete offer of one part. A test appends further fields
// and the bracket itself, such as `, "openLv": 21}`, so that one field alone makes the difference.
static const std::string whole // a remote value, but for its last bracket
    = R"({"isOpen": true, "payIDAll": 79, "payID1": 76, "gift1List": [{"name": "gems", "number": 130}])";

TEST_F(Tea, ForThreeComesOnItsDays)
{
    // The end is also known while the offer is closed: on Thursday 8 January it is the coming
    // Monday, and a second after that Monday begins it is the one a week later. With a loop of
    // seven days, 1 to 2 March returns as 5 to 6 April, so on 31 March the end is 6 April. Without
    // dates the three days count from midnight, from 31 March to 3 April.
    const struct {
        std::string remote; // empty: what comes with the game, from Friday to Monday
        const char *now, *end;
        bool isOpen;
    } rounds[] {
        { "", "2026-01-08T23:59:59Z", "2026-01-12T00:00:00Z", false },
        { "", "2026-01-09T00:00:00Z", "2026-01-12T00:00:00Z", true },
        { "", "2026-01-11T23:59:58Z", "2026-01-12T00:00:00Z", true },
        { "", "2026-01-12T00:00:01Z", "2026-01-19T00:00:00Z", false },
        { "", "2026-01-31T12:00:00Z", "2026-02-02T00:00:00Z", true }, // the end of a month
        { "", "2027-01-01T00:00:00Z", "2027-01-04T00:00:00Z", true }, // the end of a year
        { whole + R"(, "startTime": "2028-02-28 00:00", "endTime": "2028-03-01 00:00"})", "2028-02-29T12:00:00Z",
            "2028-03-01T00:00:00Z", true },
        { whole + R"(, "startTime": "2026-03-01 00:00", "endTime": "2026-03-02 00:00", "loopDay": 7})",
            "2026-03-31T00:00:00Z", "2026-04-06T00:00:00Z", false },
        { whole + "}", "2026-03-31T12:00:00Z", "2026-04-03T00:00:00Z", true }, // without dates: from today on
        { whole + R"(, "endTime": "2026-03-01 00:00", "loopDay": 0})", "2026-03-31T12:00:00Z", nullptr, false },
    };
    for (const auto& [remote, now, end, isOpen] : rounds) {
        startAt(now, remote);
        EXPECT_EQ(isForThree(), isOpen) << now;
        // A past end that doesn't repeat leaves no round whose end could be compared.
        if (end) {
            EXPECT_EQ(CombinatieGiftManager::Instance().GetEndTime(), timeFrom(end)) << now;
        }
    }
    startAt("2026-01-09T10:00:00Z");
    // Friday's offer was open at the start; with the clock back on Thursday it has to close
    // without another one.
    setClocks("2026-01-08T10:00:00Z"); // the clock was set right
    EXPECT_FALSE(isForThree());
}

TEST_F(Tea, ForThreeStaysAwayWhereItIsDamaged)
{
    // The day is a Friday, when the game's own offer would be open, so a damaged value closes the
    // offer instead of falling back to that. A level of 21 is one above the player's. One bad part
    // takes the whole offer away, even with a sound first part.
    for (const std::string& remote :
        { std::string("{}"), std::string(R"({"isOpen": true})"), whole + R"(, "openLv": 21})",
            whole + R"(, "openLv": "high"})", whole + R"(, "startTime": "soon"})", whole + R"(, "loopDay": "often"})",
            whole + R"(, "payID2": 77, "gift2List": [{"name": "gems", "number": "many"}]})",
            whole + R"(, "payID2": 77, "gift2List": [{"name": "OfNextYear_1", "number": 1}]})",
            std::string(R"({"isOpen": true, "gift1List": [{"name": "gems", "number": 130}]})") }) {
        startAt("2026-01-09T10:00:00Z", remote);
        EXPECT_FALSE(isForThree()) << remote;
    }
    logged.clear();
}

TEST_F(Tea, ForThreeIsSoldInPartsOrWholeOnceInARound)
{
    // `same` is a later time in the round of the purchase, `next` lies in the following one. The
    // two purchases are two weeks apart, so the first can't close the round of the second.
    const struct {
        const char *now, *same, *next;
        int gems;
        // The panel exists only once the loop has opened it, so each row brings a function that
        // finds its button there.
        PayButton* (*buttonOf)(UIPanel_CombinatieGift&);
    } purchases[] {
        { "2026-01-09T10:00:00Z", "2026-01-11T23:00:00Z", "2026-01-16T10:00:00Z", 200,
            [](auto& panel) { return panel.trans_gift2->buy.get(); } },
        { "2026-01-23T10:00:00Z", "2026-01-23T11:00:00Z", "2026-01-30T10:00:00Z", 670,
            [](auto& panel) { return panel.btn_buyAll.get(); } },
    };
    for (const auto& purchase : purchases) {
        startAt(purchase.now);
        auto* panel = show<UIPanel_CombinatieGift>("UIPanel_CombinatieGift");
        ASSERT_TRUE(panel);
        EXPECT_EQ(panel->t_costParts->text(), "$9.97");
        picture("tea_for_three");
        const int before = gems();
        click(purchase.buttonOf(*panel));
        collect();
        EXPECT_EQ(gems(), before + purchase.gems);
        EXPECT_FALSE(UISystem::Instance().TryGetUI("UIPanel_CombinatieGift"));
        // One part sold ends the offer for this round just as the whole does; the parts can't be
        // bought one after another.
        EXPECT_FALSE(isForThree());
        // The restart shows that this was saved and doesn't just live in the manager.
        startAt(purchase.same);
        EXPECT_FALSE(isForThree());
        startAt(purchase.next);
        EXPECT_TRUE(isForThree());
    }
}

TEST_F(Tea, ForThreeThatComesAWeekLateTakesNoTurnAway)
{
    startAt("2026-01-09T10:00:00Z");
    auto* panel = show<UIPanel_CombinatieGift>("UIPanel_CombinatieGift");
    phone().settings.Set("payment", "later");
    click(panel->trans_gift1->buy);
    // Only the first tap may become an order, or the player would pay for the part and for the
    // whole. Hence the list of open purchases holds 76 alone.
    click(panel->btn_buyAll); // the other thumb taps, too
    run(1);
    EXPECT_EQ(phone().CallStatic("unfinishedPurchases", {}).toString(), "[76]");
    // Nothing has been delivered yet, so the round isn't used up.
    EXPECT_TRUE(isForThree());
    // The order arrives in the next round. It pays its 130 gems, but that round must stay for
    // sale.
    startAt("2026-01-16T10:00:00Z");
    const int before = gems();
    collect();
    EXPECT_EQ(gems(), before + 130);
    EXPECT_TRUE(isForThree());
}

TEST_F(Tea, ForThreeWithoutAPartClosesUp)
{
    startAt("2026-01-09T10:00:00Z", whole + "}");
    auto* panel = show<UIPanel_CombinatieGift>("UIPanel_CombinatieGift");
    ASSERT_TRUE(panel);
    EXPECT_TRUE(panel->trans_gift1->isVisible());
    EXPECT_FALSE(panel->trans_gift2->isVisible());
    EXPECT_EQ(panel->t_costParts->text(), ""); // one plate costs less than all three: nothing to strike out
    picture("tea_for_one");
}

TEST_F(Tea, ForThreeIsOnlyCheaperThanWhatTheStoreReallyAsks)
{
    // The button shows the store's own text in all three cases. The struck-out sum of $9.97
    // appears just with the price of 2.99 dollars; with 2.49, or a price in euros, there is none.
    for (const auto& [price, dollars, oldPrice] :
        { std::tuple("$2.99", 2.99, "$9.97"), { "$2.49", 2.49, "" }, { "2,99 €", 3.49, "" } }) {
        startAt("2026-01-09T10:00:00Z");
        // Set after the start but before the panel opens, so the panel is built with these prices.
        phone().settings.Set("products",
            Json::Object { { "77", Json::Object { { "price", price }, { "usd", dollars } } },
                { "79", Json::Object { { "price", "$5.99" }, { "usd", 5.99 } } } });
        const auto* panel = show<UIPanel_CombinatieGift>("UIPanel_CombinatieGift");
        ASSERT_TRUE(panel);
        EXPECT_EQ(panel->trans_gift2->buy->text(), price);
        EXPECT_EQ(panel->t_costParts->text(), oldPrice) << price;
    }
}

TEST_F(Tea, EveryPanelGoesWithItsRound)
{
    const struct {
        const char *name, *last, *over;
    } panels[] { { "UIPanel_CombinatieGift", "2026-01-11T23:59:50Z", "2026-01-12T00:00:01Z" },
        { "UIPanel_OneAddOneGift", "2026-01-07T23:59:50Z", "2026-01-08T00:00:01Z" },
        { "UIPanel_DailyGift", "2026-01-08T23:59:50Z", "2026-01-09T00:00:01Z" } };
    for (const auto& panel : panels) {
        // Ten seconds before the end leave room for the start and the opening, which take 2.3
        // seconds together.
        startAt(panel.last);
        EXPECT_TRUE(show<UIPanelBase>(panel.name)) << panel.name;
        // The clock passes the end while the panel is open, and the panel has to notice by itself,
        // as nothing closes it here.
        setClocks(panel.over);
        run(2);
        EXPECT_FALSE(UISystem::Instance().TryGetUI(panel.name)) << panel.name;
    }
}

TEST_F(Tea, HeWaitsInHisRoomWhileTheTillIsClosed)
{
    startAt("2026-01-09T10:00:00Z");
    phone().settings.Set("payment", "none");
    // A QPointer turns null when its object is deleted, so the check below also proves that the
    // panel outlived the failed purchase.
    const QPointer panel = show<UIPanel_CombinatieGift>("UIPanel_CombinatieGift");
    ASSERT_TRUE(panel);
    click(panel->btn_buyAll);
    run(1);
    auto* note = UISystem::Instance().IsFirstUI<UIPanelBase>("UIPanel_ShowText");
    ASSERT_TRUE(note && panel);
    // The panel must stay in full view behind the note, and be the first one again after it
    // closes.
    EXPECT_EQ(panel->maskGroup->opacity(), 1);
    note->Close();
    run(1);
    EXPECT_EQ(UISystem::Instance().IsFirstUI("UIPanel_CombinatieGift"), panel);
}

TEST_F(Tea, TheSecondPlateIsOnTheHouse)
{
    startAt("2026-01-05T10:00:00Z");
    auto* panel = show<UIPanel_OneAddOneGift>("UIPanel_OneAddOneGift");
    ASSERT_TRUE(panel);
    // Before the purchase the free half is locked and has no button to tap.
    EXPECT_TRUE(panel->go_lockfree->isVisible());
    EXPECT_FALSE(panel->btn_free->isVisible());
    picture("tray_for_sale");
    const int gemsBefore = gems(), energyBefore = energy();
    click(panel->trans_buyPart->buy);
    collect();
    EXPECT_EQ(gems(), gemsBefore + 60);
    EXPECT_EQ(energy(), energyBefore + 100);
    // The same panel as before the purchase, not a new one, now with the lock gone and the price
    // button hidden.
    ASSERT_EQ(UISystem::Instance().IsFirstUI("UIPanel_OneAddOneGift"), panel); // back for the other half
    EXPECT_FALSE(panel->go_lockfree->isVisible());
    EXPECT_FALSE(panel->trans_buyPart->buy->isVisible());
    picture("tray_on_the_house");
    // Quick taps in a row must give the free half once: 100 energy from the purchase and 100 from
    // here make the 200 below, where three gifts would make 400.
    for (int taps = 0; taps < 3; ++taps, run(.05))
        click(panel->btn_free);
    collect();
    EXPECT_EQ(energy(), energyBefore + 200);
    EXPECT_FALSE(UISystem::Instance().TryGetUI("UIPanel_OneAddOneGift"));
}

TEST_F(Tea, TheTrolleyServesOneDishAtEachVisit)
{
    startAt("2026-01-05T10:00:00Z");
    int before = gems();
    // The price, the gems and the number of steps still to come after this one. The panel closes
    // with each purchase and has to be opened anew for the next step.
    for (const auto& [price, gemsOnIt, covers] :
        { std::tuple("$0.99", 60, 2), { "$1.99", 130, 1 }, { "$2.99", 200, 0 } }) {
        auto* panel = show<UIPanel_DailyGift>("UIPanel_DailyGift");
        ASSERT_TRUE(panel);
        EXPECT_EQ(panel->trans_RewardList->buy->text(), price);
        EXPECT_EQ(panel->property("stepsToCome"), covers);
        picture(QString("trolley_%1").arg(covers));
        click(panel->trans_RewardList->buy);
        collect();
        // The expected balance grows along, by 60, 130 and then 200 gems, so each step is measured
        // from the one before.
        EXPECT_EQ(gems(), before += gemsOnIt);
        EXPECT_FALSE(UISystem::Instance().TryGetUI("UIPanel_DailyGift"));
    }
    // After the third step nothing is left for the day.
    EXPECT_FALSE(DailyGiftManager::Instance().ChickOpen());
}
