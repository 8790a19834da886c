// The pass of seven days around the tile game: its days, its two sides, what a buyer leaves, and what is delivered
// late.
#include "engine/run/Random.h"
#include "game/items/RewardText.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/shell/GameManager.h"
#include "game/shell/wallet/TopResourceManager.h"
#include "minigame/host/MatchGameManager.h"
#include "minigame/package/state/GameManager.h"
#include "minigame/package/state/JigsawActiveManager.h"
#include "tests/support/Days.h"
#include "ui/panels/UISystem.h"

using enum RewardLadder::Side;

// Begins at noon-free ten o'clock UTC on the pass's first day, at the level from which its days
// count. Level and date are set first, as a day is counted when the game starts.
struct MatchPass : DaysTest {
    static constexpr auto saveKey = "match_PassData";

    MatchPass()
    {
        reachLevel(9);
        startOn("2026-12-01T10:00:00Z");
    }
    static void reachLevel(int level)
    {
        TaskGoalsManager::Instance().SetSaveDataFromFirestore(Json::Object { { "level", level } });
    }
    void nextWeek() // starts the game once a day, until the pass begins anew
    {
        // On day 1 of 7 it takes 7 starts to reach the next day 1, on day 7 just one.
        const int starts = MatchGameManager::passDays + 1 - pass().signinDay();
        for (int day = 0; day < starts; ++day)
            startDaysLater(1);
    }
    void buy(const char* ending = "succeed") { DaysTest::buy(pass().GetBuyPayBack(), ending); }
    void takeLeftOver()
    {
        pass().ChickLastRewardClaim();
        run(1);
        // Each popup closed may let the next one open, so they are closed one by one; the limit
        // keeps a popup that returns from holding the test forever.
        for (int i = 0; i < 9 && UISystem::Instance().HasUI(); ++i) {
            UISystem::Instance().HideAllUI();
            run(1);
        }
    }
    static MatchGameManager& pass() { return MatchGameManager::Instance(); }
    static bool claim(int day) { return pass().TryClaimPassReward(day, {}); }
    static int gems() { return Currencies::Instance().Gems(); }
    // Adds up the gems on one side of the pass from day `first` on, so gemsOf(Paid) - gemsOf(Paid,
    // 3) is what days 1 and 2 bring to a buyer.
    static int gemsOf(RewardLadder::Side side, int first = 1)
    {
        int all = 0;
        for (const auto& step : pass().Pass().steps)
            for (const auto& reward : step.rewards[side])
                all += step.key >= first && reward.IsRewardGems() ? reward.num : 0;
        return all;
    }
    // Writes a day as "free | paid". Days count from 1, the steps from 0.
    static QString prizes(int day)
    {
        const auto& [free, paid] = pass().Pass().steps.value(day - 1).rewards;
        return RewardText::WriteList(free) + " | " + RewardText::WriteList(paid);
    }
};

// The date decides, not the hours: from 23:59:50 to 00:00:01 is 11 seconds and yet a new day. At
// most one day is counted per start, however long the pause was.
TEST_F(MatchPass, ADayCountsWithTheFirstStartOnALaterDateOfTheServer)
{
    const struct {
        const char *server, *device;
        int day;
    } starts[] {
        { "2026-12-01T23:59:50Z", "2026-12-02T10:00:00Z", 1 }, // the phone's clock is ahead
        { "2026-12-02T00:00:01Z", "2026-12-01T12:00:00Z", 2 },
        { "2026-12-02T23:00:00Z", "2026-12-02T23:00:00Z", 2 },
        { "2026-12-06T10:00:00Z", "2026-12-06T10:00:00Z", 3 }, // days without a start cost nothing
        { "2028-01-01T10:00:00Z", "2028-01-01T10:00:00Z", 4 },
        { "2026-12-07T10:00:00Z", "2026-12-07T10:00:00Z", 4 }, // clock right again: the next start counts a day
        { "2026-12-08T10:00:00Z", "2026-12-08T10:00:00Z", 5 },
        { "2026-12-09T10:00:00Z", "2026-12-09T10:00:00Z", 6 },
        { "2026-12-10T10:00:00Z", "2026-12-10T10:00:00Z", 7 },
        { "2026-12-11T10:00:00Z", "2026-12-11T10:00:00Z", 1 },
    };
    EXPECT_EQ(pass().signinDay(), 1);
    for (const auto& [server, device, day] : starts) {
        clocks().device.set(timeFrom(device).toMSecsSinceEpoch());
        clocks().server.set(timeFrom(server).toMSecsSinceEpoch());
        // The day is counted at the start, so both clocks must be set before it. The rows build on
        // each other: after the wrong year 2028 an earlier date counts no day but is remembered,
        // or 2026-12-08 couldn't be day 5.
        startAgain();
        EXPECT_EQ(pass().signinDay(), day) << server;
    }
}

TEST_F(MatchPass, ADayCountsAlsoWhereTheJigsawBeginsInPlay)
{
    // Below level 9 a start on a later date counts nothing. Once the level is reached, the
    // jigsaw's beginning counts the day in the running game, and a restart on the same date must
    // not count it again.
    reachLevel(8);
    startDaysLater(7);
    EXPECT_EQ(pass().signinDay(), 1);
    reachLevel(9);
    EXPECT_TRUE(Match::JigsawActiveManager::Instance().ChickActive_Jigsaw());
    EXPECT_EQ(pass().signinDay(), 2);
    startAgain();
    EXPECT_EQ(pass().signinDay(), 2);
}

TEST_F(MatchPass, EachDayPaysOnceAndItsOtherSideOnceItIsBought)
{
    startDaysLater(1);
    const int before = gems();
    EXPECT_TRUE(claim(1));
    EXPECT_TRUE(claim(2));
    EXPECT_FALSE(claim(1));
    EXPECT_FALSE(claim(3)) << "it hasn't come yet";
    // The free sides of days 1 and 2 are taken, day 3 hasn't come, and the paid sides can't be had
    // yet.
    EXPECT_FALSE(pass().ChickPassRewardCanClaim());
    EXPECT_EQ(gems(), before);

    buy("cancel");
    EXPECT_FALSE(pass().isbuypass());
    int told = 0;
    // Listens only after the cancelled purchase, so the one call counted below belongs to the
    // successful one.
    pass().passBought.listen(nullptr, [&] { ++told; });
    buy();
    EXPECT_EQ(told, 1);
    EXPECT_EQ(pass().GetExPower(), 2);
    EXPECT_TRUE(pass().ChickPassRewardCanClaim());
    run(.1);
    startAgain(&SavedGameTest::kill);
    // The days taken before can be claimed again, now for their paid side, and in whatever order.
    // The game is killed while the prizes fly: the claim must stay made and the gems must still
    // arrive.
    for (const int day : { 2, 1 }) {
        EXPECT_TRUE(claim(day));
        run(.1); // the prizes are still on their way
        startAgain(&SavedGameTest::kill);
        EXPECT_FALSE(claim(day));
    }
    // Only the paid sides of days 1 and 2 are expected, so this also relies on their free sides
    // holding no gems.
    EXPECT_EQ(gems() - before, gemsOf(Paid) - gemsOf(Paid, 3));
}

TEST_F(MatchPass, ItsTwoLivesGrowFromTheMomentOnInWhichItIsBought)
{
    buy();
    startDaysLater(1);
    // The pass raises the limit and doesn't hand out the lives; a day is far more than the two
    // need to grow.
    EXPECT_EQ(Match::GameManager::Instance().Power(), 5 + MatchGameManager::passLives);
}

TEST_F(MatchPass, WhatABuyerLeavesIsAddedToWhatIsOwedAlready)
{
    claim(1);
    buy();
    claim(1);
    run(.1);
    // The first day's prizes are in the purse by now. What the first week will still owe is its
    // paid side from day 2 on and its free side.
    const int before = gems(), paidLater = gemsOf(Paid, 2);
    nextWeek();
    EXPECT_EQ(pass().signinDay(), 1);
    EXPECT_FALSE(pass().isbuypass());
    EXPECT_EQ(pass().GetExPower(), 0);
    buy();
    nextWeek();
    pass().ChickLastRewardClaim();
    // The claim of this frame is lost with the kill, so the debt must still be there for the next
    // call.
    startAgain(&SavedGameTest::kill); // killed in the same frame, so nothing was saved
    EXPECT_EQ(gems(), before);
    pass().ChickLastRewardClaim();
    run(1);
    startAgain(&SavedGameTest::kill); // killed while the popup with the gifts is open
    takeLeftOver();
    // The first week's rest and the whole second week, free sides included. Day 1 of the first
    // week was claimed before `before`, so counting its free side here works only as it has no
    // gems.
    EXPECT_EQ(gems() - before, paidLater + gemsOf(Paid) + 2 * gemsOf(Free));

    nextWeek(); // without the paint box, nothing is left over
    takeLeftOver();
    EXPECT_EQ(gems() - before, paidLater + gemsOf(Paid) + 2 * gemsOf(Free));
}

TEST_F(MatchPass, APurchaseThatComesLateCountsForTheWeekThatRuns)
{
    for (int day = 2; day <= MatchGameManager::passDays; ++day)
        startDaysLater(1);
    // The payment is still open when the game goes on. It is delivered at the next start, which is
    // already day 1 of a new week, and that week gets the pass.
    buy("later");
    EXPECT_FALSE(pass().isbuypass());
    startDaysLater(1);
    EXPECT_EQ(pass().signinDay(), 1);
    EXPECT_TRUE(pass().isbuypass());
    startAgain();
    const int before = gems();
    // The pass is already there, so a second payment can't unlock anything. It is made good with
    // the gems of a whole paid side, while the days of this week can still be claimed.
    pass().BuyMatchPass(); // as if the paint box were paid for twice
    startAgain();
    EXPECT_EQ(gems() - before, gemsOf(Paid));
    EXPECT_TRUE(claim(1));
}

TEST_F(MatchPass, ACopyFromTheCloudTakesThePlaceOfWhatWasHere)
{
    buy();
    claim(1);
    const Json copy = pass().GetSaveDataToFirestore();
    nextWeek(); // another week with another jigsaw
    EXPECT_FALSE(pass().isbuypass());
    // Eight days have now gone by since the copy was made. The start that follows still counts
    // only one day for it, from 1 to 2.
    passSeconds(86400); // the game runs on meanwhile
    pass().SetSaveDataFromFirestore(copy);
    startAgain();
    EXPECT_TRUE(pass().isbuypass());
    // Purchase, day and claims come from the copy; nothing of the newer, unbought week may be
    // mixed in.
    EXPECT_EQ(pass().signinDay(), 2);
    EXPECT_FALSE(claim(1));
    EXPECT_TRUE(claim(2));
}

TEST_F(MatchPass, ItsPrizesAreSetFromAfar)
{
    const QString ours1 = prizes(1), ours2 = prizes(2), ours3 = prizes(3);
    const struct {
        const char *value, *payId;
        QString day1, day2;
    } values[] {
        { R"({"payid":"4"})", "4", ours1, ours2 },
        { R"({"payid":4,"rewardict":{"2":{"free":"coins,5","vip":"gems,1;energy,2"},"9":{"free":"coins,5"}}})", "4",
            ours1, "coins,5 | gems,1;energy,2" },
        { R"({"rewardict":"{\"1\":\"{\\\"free\\\":\\\"gems,7\\\"}\"}"})", "17", "gems,7 |" + ours1.section('|', 1),
            ours2 },
        { R"({"rewardict":{"1":{"free":"Hovercraft,1"},"first":7}})", "17", ours1, ours2 }, // from a newer game
        { R"({"payid":{},"rewardict":[)", "17", ours1, ours2 },
    };
    for (const auto& [value, payId, day1, day2] : values) {
        startAgain();
        Json remote = phone().settings["remoteConfig"];
        remote.set("match_passreward", value);
        phone().settings.Set("remoteConfig", remote);
        // Loading twice must give the same result: the remote values replace ours and don't pile
        // up. Day 3 is named in no row and must never change.
        for (int loading = 0; loading < 2; ++loading) {
            pass().Init();
            EXPECT_EQ(pass().GetBuyPayBack().PayIdText, payId) << value;
            EXPECT_EQ(prizes(1), day1) << value;
            EXPECT_EQ(prizes(2), day2) << value;
            EXPECT_EQ(prizes(3), ours3) << value;
        }
    }
}

TEST_F(MatchPass, WhatIsSetFromAfarAfterTheStartHoldsOnceTheEaselOpens)
{
    // Claimed before the new values arrive. Opening the easel loads the prizes again, and that
    // must not wipe out what was taken.
    claim(1);
    phone().settings.Set("remoteConfig",
        Json::Object { { "match_passreward", R"({"payid":"4","rewardict":{"2":{"free":"coins,5"}}})" } });
    TopResourceManager::Make();
    UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_Match_Jigsaw", UIShowLayer::Popup));
    run(2);
    EXPECT_EQ(pass().GetBuyPayBack().PayIdText, "4");
    EXPECT_EQ(prizes(2).section(" |", 0, 0), "coins,5");
    EXPECT_FALSE(claim(1)) << "it was taken before";
}

TEST_F(MatchPass, PaysCardsWhileAnAlbumCanBeOpenedAndElseWhatTheyCost)
{
    for (int day = 2; day <= 4; ++day)
        startDaysLater(1);
    buy();
    // What a day pays is worked out when it is asked for, so the same day changes with the album's
    // season without a restart.
    EXPECT_FALSE(prizes(4).contains("Season_"));
    TestSeason album; // the album's season begins while the game runs
    EXPECT_TRUE(prizes(4).contains("Season_Pack3,1"));
    EXPECT_TRUE(prizes(7).contains("Joker_Card,1"));
    album.runs = false; // the album's season ends while the paint box is open
    const int before = gems();
    claim(4);
    run(.1);
    // The pack is paid in gems at its price, decided at the moment of the claim and not when the
    // panel was opened.
    EXPECT_EQ(gems() - before, MergeItemDefinition::Find("Season_Pack3")->PriceGems);
}

TEST_F(MatchPass, ThePaintBoxClaimsAndSells)
{
    for (int day = 2; day <= 4; ++day)
        startDaysLater(1);
    TopResourceManager::Make();
    UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_Match_7DayPass", UIShowLayer::Popup));
    run(3);
    auto* panel = UISystem::Instance().TryGetUI("UIPanel_Match_7DayPass");
    // Gives the one button that is visible on a day; its name tells the day's state. The cast at
    // the end gives both returns the same type, which the lambda needs.
    const auto buttonOf = [&](int day) {
        for (const char* name : { "claim", "get", "done", "paper" })
            if (auto* button = findItem(findItem(panel, "day" + QString::number(day)), name); button->isVisible())
                return button;
        return static_cast<QQuickItem*>(nullptr);
    };
    const auto buttons = [&] {
        QStringList names;
        for (int day = 1; day <= MatchGameManager::passDays; ++day)
            names << buttonOf(day)->objectName();
        return names.join(' ');
    };
    // Four days have come and their free sides wait; the other three still lie under paper.
    EXPECT_EQ(buttons(), "claim claim claim claim paper paper paper");
    picture(); // drawing lays out the pans
    // The first tap takes the free prize and puts the price in the button's place. The taps that
    // follow at once must not start a purchase.
    tapOnAndOn(centerOf(buttonOf(1)), 4);
    EXPECT_FALSE(pass().isbuypass()) << "the price has come under the finger";
    for (const int day : { 2, 4 }) {
        click(buttonOf(day));
        run(2);
    }
    // Day 3 was left out on purpose: its free side is still to be claimed, while the others now
    // offer the purchase.
    EXPECT_EQ(buttons(), "get get claim get paper paper paper");
    picture("paint-box");
    phone().settings.Set("payment", "succeed");
    click(buttonOf(1));
    run(2);
    EXPECT_TRUE(pass().isbuypass());
    // The purchase makes days 1, 2 and 4 claimable again for their paid side; on day 3 both sides
    // are open. After its next claim day 1 has nothing left and is done.
    EXPECT_EQ(buttons(), "claim claim claim claim paper paper paper");
    click(buttonOf(1));
    run(2);
    EXPECT_EQ(buttons(), "done claim claim claim paper paper paper");
    picture("paint-box-bought");
}

TEST_F(MatchPass, ThePopupGoesOnceItIsSold)
{
    UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_Match_PassBuy", UIShowLayer::Popup));
    run(2);
    click(findItem(UISystem::Instance().TryGetUI("UIPanel_Match_PassBuy"), "buy"));
    run(2);
    EXPECT_TRUE(pass().isbuypass());
    EXPECT_FALSE(UISystem::Instance().HasUI());
}

TEST_F(MatchPass, ADamagedTextCostsWhatIsDamaged)
{
    startDaysLater(1);
    buy();
    claim(1);
    run(.1);
    // The exact text is checked first, because the records below are cut out of it by position and
    // by search.
    const QString whole = SaveUtils::GetString(saveKey);
    EXPECT_EQ(whole,
        R"({"isbuy":"True","freeClaim":"[1]","vipClaim":"[1]","lastReward":"[]","signinDay":"2",)"
        R"("lastSignTime":"12/2/2026 10:00:00 AM +00:00"})");
    const struct {
        QString saved;
        bool isBought;
        int day;
        // Each field is read by itself, so damage in one must not spoil the others. chopped(9)
        // cuts into the time at the end; mid(9) removes the opening and the name of "isbuy", so
        // just the purchase is lost. An unfinished list keeps the 1 it had, and an unreadable day
        // becomes 0.
        QList<int> taken;
    } records[] {
        { whole.chopped(9), true, 3, { 1 } }, // the time of the last start is lost, so today counts again
        { whole.mid(9), false, 2, { 1 } },
        { QString(whole).replace("[1]", "[1,"), true, 2, { 1 } },
        { QString(whole).replace("\"[1]\"", "\"null\""), true, 2, {} }, // as older games wrote it
        { QString(whole).replace("\"signinDay\":\"2\"", "\"signinDay\":\"two\""), true, 0, { 1 } },
        { "null", false, 1, {} },
    };
    for (const auto& [saved, isBought, day, taken] : records) {
        SaveUtils::SetString(saveKey, saved);
        // The same date as before, so the day grows only in the row whose last start can't be read
        // any more: from 2 to 3.
        startAgain();
        EXPECT_EQ(pass().isbuypass(), isBought) << qPrintable(saved);
        EXPECT_EQ(pass().signinDay(), day) << qPrintable(saved);
        EXPECT_EQ(pass().Pass().taken[Free], taken) << qPrintable(saved);
    }
}

// Whatever is claimed or bought, and whenever the game is killed: in the end the player has what was paid for.
TEST_F(MatchPass, NothingIsLostOrPaidTwiceInAWinter)
{
    Random dice; // the game's own is made anew with each start
    // A fixed seed, so that a failure can be repeated.
    dice.seed(1);
    int bought = 0, owed = 0;
    // Ends the game in one of four ways: in the same frame or .1 seconds later, killed or properly
    // restarted. With 0 days the date stays, with 1 a new day begins.
    const auto endSomehow = [&](int days) {
        run(dice.below(2) * .1); // 0: what this frame has saved hasn't landed
        startDaysLater(days, dice.below(2) ? &SavedGameTest::kill : &SavedGameTest::restart);
    };
    const int before = gems();
    // At least 30 starts, and then on to the next day 1, so that the last week is complete and can
    // be settled. No more is bought in these extra days.
    for (int start = 0; start < 30 || pass().signinDay() != 1; ++start) {
        if (start < 30 && !pass().isbuypass() && !dice.below(6)) {
            buy(dice.below(2) ? "later" : "succeed");
            // Counted as soon as it is paid. Even a kill in this very frame must not lose the
            // purchase.
            ++bought;
        }
        // Claims a random day of the 7; a day that hasn't come or was taken is refused, which is
        // part of the game here.
        if (dice.below(2))
            claim(1 + dice.below(7));
        if (dice.below(2))
            pass().ChickLastRewardClaim();
        endSomehow(0);
        if (pass().signinDay() == MatchGameManager::passDays) {
            if (!pass().isbuypass()) // only buyers get later what they haven't taken
                claim(MatchGameManager::passDays);
            // The claim has to be saved before the day ends: a kill in the same frame would lose
            // it, and someone who hasn't bought can't make up for it next week.
            run(.1);
            ++owed;
        }
        endSomehow(1);
    }
    takeLeftOver();
    // Makes sure that the dice did lead to purchases; without them the sum below would prove
    // little.
    EXPECT_GT(bought, 2);
    // Each purchase is worth one full paid side, and each week one free side. For weeks without a
    // purchase this holds only while the free gems lie on day 7, as that is the one day surely
    // claimed.
    EXPECT_EQ(gems() - before, bought * gemsOf(Paid) + owed * gemsOf(Free));
}
