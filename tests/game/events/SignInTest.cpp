// Seven days of signing in, VIP for them, and the outfits that are won there.
#include "base/TimeManager.h"
#include "engine/run/Random.h"
#include "game/board/model/BoardOrders.h"
#include "game/board/model/RewardBoxManager.h"
#include "game/events/signin/DressNpcManager.h"
#include "game/events/signin/SignInSystem.h"
#include "game/items/RewardText.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "tests/support/Days.h"
#include "ui/panels/UISystem.h"

// Checks signing in on a fixed date with the game at level 6, mostly by starting it again some
// days later. A test claims or buys, closes the popups that hand the gifts over, and compares
// gems, outfits or the days still open with sums worked out by hand. Many starts follow a kill,
// which loses what hasn't landed, so they show that a claim and its gift are kept or lost
// together. The last two tests leave the days aside and look at how outfits are worn, saved and
// chosen.
struct SignIn : DaysTest {
    SignIn()
    {
        // The level comes first, since signing in is closed below level 6 and the start on the
        // next line has to find it open.
        reachLevel(6);
        startOn("2026-03-02T10:00:00Z");
    }
    static void reachLevel(int level)
    {
        TaskGoalsManager::Instance().SetSaveDataFromFirestore(Json::Object { { "level", level } });
    }
    // "succeed" brings VIP at once, "cancel" brings nothing, and with "later" the purchase arrives
    // at a following start.
    void buyVip(const char* ending = "succeed") { buy(signIn().VipPack(), ending); }
    void takePopups()
    {
        run(1);
        // Nine rounds at most, so that a popup which keeps coming back can't hang the test.
        for (int i = 0; i < 9 && UISystem::Instance().HasUI(); ++i) { // popups come one after the other
            UISystem::Instance().HideAllUI();
            run(1);
        }
    }
    static SignInSystem& signIn() { return SignInSystem::Instance(); }
    static DressNpcManager& outfits() { return DressNpcManager::Instance(); }
    static int gems() { return Currencies::Instance().Gems(); }
    // A day is ready if it has come and its free gift, or for a VIP the VIP's gift, is still to be
    // had. A day taken without VIP is thus not ready, but becomes so again when VIP is bought.
    static QList<int> readyDays()
    {
        QList<int> days;
        for (int day = 1; day <= SignInSystem::CycleDay; ++day)
            if (day <= signIn().curDay()
                && !(signIn().ChickClaimPassReward(day, true)
                    && (!signIn().IsVip() || signIn().ChickClaimPassReward(day, false))))
                days << day;
        return days;
    }
    // Free gifts come first in the text, then the VIP's, whether or not the player is one.
    static QString paysOn(int day)
    {
        return RewardText::WriteList(signIn().FreeRewards(day) + signIn().VipRewards(day));
    }

    // The VIP's gems for days 2 to 7 in their order, 165 in all; day 1 has the outfit instead. The
    // 10 gems of day 5 are free for everyone.
    static constexpr int gemsOfVip = 10 + 15 + 20 + 30 + 40 + 50, gemsOfDay5 = 10;
};

TEST_F(SignIn, EachOfSevenDaysPaysOnceAndThenTheNextOnesBegin)
{
    for (int day = 1; day <= 7; ++day) {
        EXPECT_EQ(signIn().curDay(), day);
        // On day 7 this asks for day 8, which no cycle has, and must be refused too.
        EXPECT_FALSE(signIn().TryClaimReward(day + 1)) << "it hasn't come yet";
        const int before = gems();
        EXPECT_TRUE(signIn().HasCanClaim());
        EXPECT_TRUE(signIn().TryClaimReward(day));
        EXPECT_FALSE(signIn().TryClaimReward(day));
        EXPECT_FALSE(signIn().HasCanClaim());
        takePopups();
        EXPECT_EQ(gems() - before, day == 5 ? gemsOfDay5 : 0) << day;
        // Thirty days away after day 3 still lead to day 4: missed dates are not counted, and the
        // cycle doesn't start over.
        startDaysLater(day == 3 ? 30 : 1);
    }
    // The seventh start after the first opens a new cycle, with another of the townsfolk's outfits
    // as the prize.
    EXPECT_EQ(signIn().curDay(), 1);
    EXPECT_EQ(readyDays(), QList<int> { 1 });
    EXPECT_EQ(signIn().GetCurDressNpcData()->name, "Lily");
}

TEST_F(SignIn, PaysCardsWhileThereIsAnAlbum)
{
    // This gift is chosen when the cycle begins and must stay the same after a restart, even if
    // the choice would now be different.
    const QString wanted = signIn().FreeRewards(2).value(0).name;
    startAgain();
    EXPECT_EQ(signIn().FreeRewards(2).value(0).name, wanted) << "what the orders lacked on the first day";
    EXPECT_EQ(paysOn(3), "coins,100;gems,15;InfiniteEnergy,60");
    EXPECT_EQ(paysOn(1), "energy,10;DressNpc_Rozez_1,1;energy,50");
    // Claimed before the album exists, to see below that the claim outlives the change of gifts.
    signIn().TryClaimReward(1);
    const TestSeason album;
    signIn().Init();
    // With an album, the 100 coins and the endless energy each turn into a pack of cards, while
    // the gems stay.
    EXPECT_EQ(paysOn(3), "Season_Pack2,1;gems,15;Season_Pack2,1");
    EXPECT_FALSE(signIn().TryClaimReward(1));
}

TEST_F(SignIn, ADayCountsWithTheFirstStartOnAnotherDateOfTheServer)
{
    // Each row is a start with both clocks set, and the day that signing in must then show. Any
    // change of the server's date counts as one day, be it backwards or two years ahead; the
    // phone's date has no say.
    const struct {
        const char *server, *device;
        int day;
    } starts[] {
        { "2026-03-02T10:00:00Z", "2026-03-03T10:00:00Z", 1 }, // the phone is a day ahead
        { "2026-03-02T23:59:50Z", "2026-03-02T23:59:50Z", 1 },
        { "2026-03-03T00:00:01Z", "2026-03-02T12:00:00Z", 2 },
        { "2026-03-03T23:00:00Z", "2026-03-03T23:00:00Z", 2 },
        // The clocks are set back, and right again at the next visit.
        { "2026-02-01T10:00:00Z", "2026-02-01T10:00:00Z", 3 },
        { "2026-03-03T23:30:00Z", "2026-03-03T23:30:00Z", 4 },
        { "2028-02-29T12:00:00Z", "2028-02-29T12:00:00Z", 5 },
    };
    for (const auto& [server, device, day] : starts) {
        // The clocks are set before the start, because the day is counted there and not while the
        // game runs.
        clocks().device.set(timeFrom(device).toMSecsSinceEpoch());
        clocks().server.set(timeFrom(server).toMSecsSinceEpoch());
        startAgain();
        EXPECT_EQ(signIn().curDay(), day) << server;
        run(20); // midnight may pass meanwhile
        EXPECT_EQ(signIn().curDay(), day) << server;
    }
}

TEST_F(SignIn, OpensWithItsLevel)
{
    reachLevel(5);
    // The fixture's start at level 6 has already left a record; without it the next start is like
    // a first one below the level.
    SaveUtils::DeleteKey("saveKey_SignInData");
    startAgain();
    EXPECT_FALSE(signIn().IsOpen());
    EXPECT_FALSE(signIn().HasCanClaim());
    signIn().Bought(signIn().VipPack()); // as if bought in an older game
    startAgain();
    reachLevel(6);
    // Tells the running game of the new level, so signing in must open without another start, and
    // with the VIP that was bought while it was closed.
    TaskGoalsManager::Instance().changeLevelAction(6);
    EXPECT_TRUE(signIn().IsOpen());
    EXPECT_TRUE(signIn().IsVip());
    EXPECT_EQ(signIn().GetCurDressNpcData()->Key(), "Rozez_1");
}

TEST_F(SignIn, VipGetsWhatTheDaysBeforeHaveToGive)
{
    startDaysLater(1);
    startDaysLater(1);
    // Day 1 is passed over and day 2 taken without VIP, so on day 4 both an untouched day and a
    // half-taken one lie behind.
    signIn().TryClaimReward(2);
    takePopups();
    startDaysLater(1);
    int refreshed = 0;
    // Listening starts before the cancelled purchase, so the single refresh expected below also
    // shows that cancelling causes none.
    signIn().refreshed.listen(nullptr, [&] { ++refreshed; });
    buyVip("cancel");
    EXPECT_EQ(readyDays(), QList<int>({ 1, 3, 4 }));
    buyVip();
    EXPECT_EQ(refreshed, 1);
    // Day 2 is back, as its VIP gift is still open.
    EXPECT_EQ(readyDays(), QList<int>({ 1, 2, 3, 4 }));
    startAgain(&SavedGameTest::kill);
    const int before = gems();
    // Days may be claimed in any order. After each kill the day must count as taken, and its gift
    // must not be lost with the open popup.
    for (const int day : { 2, 1, 4, 3 }) {
        EXPECT_TRUE(signIn().TryClaimReward(day));
        run(.1); // killed while the popup is open
        startAgain(&SavedGameTest::kill);
        EXPECT_FALSE(signIn().TryClaimReward(day));
    }
    // Day 1 gives the outfit and no gems, days 2 to 4 give 10, 15 and 20. Outfit 0 was there from
    // the beginning.
    EXPECT_EQ(gems() - before, 10 + 15 + 20);
    EXPECT_EQ(outfits().GetNpcGetSkinList("Rozez"), QList<int>({ 0, 1 }));
}

TEST_F(SignIn, WhatAVipLeavesIsKept)
{
    buyVip();
    // If this early claim were marked as taken, the 15 gems of day 3 would be missing from the sum
    // at the end.
    signIn().TryClaimReward(3); // day 3 hasn't come yet
    for (int day = 2; day <= 7; ++day)
        startDaysLater(1);
    signIn().TryClaimReward(6);
    takePopups();
    const int before = gems();
    // The eighth day begins a new cycle: VIP ends, and what wasn't taken is set aside for
    // ChickClaimLostReward().
    startDaysLater(1);
    EXPECT_FALSE(signIn().IsVip());
    signIn().ChickClaimLostReward();
    startAgain(&SavedGameTest::kill); // killed in the same frame, so nothing was saved
    EXPECT_EQ(gems(), before);
    signIn().ChickClaimLostReward();
    run(1);
    picture("signin-left-over");
    // This time the gifts had a second to be saved before the kill, so asking once more must not
    // pay them again.
    startAgain(&SavedGameTest::kill);
    signIn().ChickClaimLostReward();
    takePopups();
    // Day 6 was taken before the gems were counted, so its 40 are subtracted: 165 - 40 + 10 = 135.
    // The 10 are the free gems of day 5, which are kept for a VIP as well.
    EXPECT_EQ(gems() - before, gemsOfVip - 40 + gemsOfDay5);
    EXPECT_EQ(outfits().GetNpcGetSkinList("Rozez"), QList<int>({ 0, 1 }));

    // Seven starts lead through a whole cycle without VIP to day 1 of the next.
    for (int day = 2; day <= 8; ++day) // without VIP nothing is kept
        startDaysLater(1);
    signIn().ChickClaimLostReward();
    EXPECT_FALSE(UISystem::Instance().HasUI());
}

TEST_F(SignIn, VipThatComesLateIsWorthTheSame)
{
    for (int day = 2; day <= 7; ++day)
        startDaysLater(1);
    const int before = gems();
    buyVip("later");
    EXPECT_FALSE(signIn().IsVip());
    // The purchase was meant for days that are over, so it doesn't make the player a VIP now; all
    // 165 gems and the outfit are given at once instead.
    startDaysLater(1); // the next seven days have begun
    EXPECT_FALSE(signIn().IsVip());
    takePopups();
    EXPECT_EQ(gems() - before, gemsOfVip);
    EXPECT_EQ(outfits().GetNpcGetSkinList("Rozez"), QList<int>({ 0, 1 }));

    buyVip("later");
    startAgain(); // another start on the same day
    EXPECT_TRUE(signIn().IsVip());
    takePopups();
    // Here the purchase arrives within its own cycle: the gifts wait to be claimed day by day, so
    // the gems haven't changed.
    EXPECT_EQ(gems() - before, gemsOfVip);
}

TEST_F(SignIn, AnotherGameHasDaysOfItsOwn)
{
    const PayPackDefinition pack = signIn().VipPack();
    // Taken before the purchase and the claim, so loading it has to undo both.
    const Json copy = signIn().GetSaveDataToFirestore();
    // Each round buys and claims first, and then loads a record that knows nothing of it: VIP must
    // be gone and day 1 open again.
    for (const Json& other : { copy, Json() }) { // Json(): a game without a record
        signIn().Bought(pack);
        signIn().TryClaimReward(1);
        takePopups();
        signIn().SetSaveDataFromFirestore(other);
        startAgain();
        EXPECT_FALSE(signIn().IsVip());
        EXPECT_EQ(readyDays(), QList<int> { 1 });
    }
    signIn().Bought(pack); // what was paid for is delivered in the other game, too
    EXPECT_TRUE(signIn().IsVip());
}

TEST_F(SignIn, WhoHasAllOutfitsGetsGems)
{
    for (const auto& outfit : DressNpcAsset::Instance().defineData)
        outfits().TryAddNewSkin(outfit.name, outfit.id);
    EXPECT_EQ(paysOn(1), "energy,10;DressNpc_Rozez_1,1;energy,50") << "these seven days have begun with it";
    // Only the next cycle looks anew for an outfit. As none is left to win, 300 gems take its
    // place.
    for (int day = 2; day <= 8; ++day)
        startDaysLater(1);
    EXPECT_EQ(paysOn(1), "energy,10;gems,300;energy,50");
    const int before = gems();
    buyVip("later");
    startAgain();
    EXPECT_TRUE(signIn().IsVip());
    signIn().TryClaimReward(1);
    takePopups();
    // Another start neither pays the 300 gems again nor changes the prize of the running cycle.
    startAgain();
    EXPECT_EQ(gems(), before + 300);
    EXPECT_EQ(paysOn(1), "energy,10;gems,300;energy,50");
}

TEST_F(SignIn, VipThatIsPaidTwiceIsGivenTwice)
{
    buyVip("later");
    loop().run(600, 1);
    // The player insists, although the game says that the first purchase may still come.
    for (int taps = 0; taps < 2; ++taps, loop().run(4, 1))
        buyVip("later");
    startAgain();
    takePopups();
    EXPECT_TRUE(signIn().IsVip());
    // By now one of the two payments has made the player a VIP and the other has been paid out in
    // gems at once.
    const int before = gems();
    startAgain();
    takePopups();
    EXPECT_EQ(gems(), before) << "it was delivered already";
    for (int day = 2; day <= 8; ++day)
        startDaysLater(1);
    signIn().ChickClaimLostReward();
    takePopups();
    // The 100 gems are those the player began with. One payment came as gems at the start, the
    // other as what the days had left over: 100 + 2 * 165 + 10 = 440.
    EXPECT_EQ(gems(), 100 + 2 * gemsOfVip + gemsOfDay5);
}

// Whatever is claimed or bought, and whenever the game is killed: in the end the player has what was paid for, and each
// day's gift.
TEST_F(SignIn, NothingIsLostOrPaidTwiceInAWinter)
{
    Random dice; // not the game's own source, which each start makes anew
    // A fixed seed, so each run of the test plays the same winter.
    dice.seed(1);
    int bought = 0, cycles = 0;
    const auto endSomehow = [&](int days) {
        run(dice.below(2) * .1); // 0: what this frame has saved hasn't landed
        startDaysLater(days, dice.below(2) ? &SavedGameTest::kill : &SavedGameTest::restart);
    };
    const int before = gems();
    // Each round moves on by one day of the cycle, however many dates it skips. After 30 rounds it
    // goes on until day 1, so that the last cycle is complete and its leftovers can be claimed.
    for (int start = 0; start < 30 || signIn().curDay() != 1; ++start) {
        if (start < 30 && !signIn().IsVip() && !dice.below(6)) {
            // Counted as bought even if the game is killed before anything has landed, since a
            // payment has to be made good in any case.
            buyVip(dice.below(2) ? "later" : "succeed");
            ++bought;
        }
        if (dice.below(2))
            signIn().TryClaimReward(1 + dice.below(7));
        if (dice.below(2))
            signIn().ChickClaimLostReward();
        endSomehow(0);
        // Day 7 comes once in each cycle and is the last chance for the free gems of day 5. A VIP
        // may leave them, as they are kept; if they were taken before, the claim is refused and
        // nothing changes.
        if (signIn().curDay() == 7) {
            if (!signIn().IsVip()) // only VIPs get later what they haven't taken
                signIn().TryClaimReward(5);
            run(.1);
            ++cycles;
        }
        endSomehow(1 + dice.below(3));
    }
    signIn().ChickClaimLostReward();
    takePopups();
    // Makes sure that the dice have bought VIP at least three times, or the sum below would prove
    // little.
    EXPECT_GT(bought, 2);
    EXPECT_EQ(gems() - before, bought * gemsOfVip + cycles * gemsOfDay5);
}

TEST_F(SignIn, ADamagedTextCostsWhatIsDamaged)
{
    buyVip();
    signIn().TryClaimReward(1);
    takePopups();
    const QString whole = SaveUtils::GetString("saveKey_SignInData");
    // Pins the exact text: numbers, flags and lists are all saved as strings, and a saved game
    // depends on these names.
    EXPECT_EQ(whole,
        R"({"cycleIndex":"0","curDay":"1","lastSignIn":"3/2/2026 10:00:00 AM +00:00","isVip":"True","curClaim_Free":"[1]",)"
        R"("curClaim_Vip":"[1]","SkinIndex":"Rozez_1","hasLostReward":"False","lostRewardList":"null"})");
    // Cut off at the end, cut off at the start, and with one name missing. What is lost here is
    // what the game can fill in again, such as cycle 0 and day 1, so the whole text must come
    // back.
    for (const QString& damaged : { whole.chopped(30), whole.mid(20), QString(whole).replace("\"SkinIndex\":", "") }) {
        SaveUtils::SetString("saveKey_SignInData", damaged);
        startAgain();
        EXPECT_TRUE(signIn().IsVip()) << qPrintable(damaged);
        // The claims were readable, so day 1 stays taken and can't be had twice.
        EXPECT_EQ(readyDays(), QList<int>()) << qPrintable(damaged);
        EXPECT_EQ(signIn().GetCurDressNpcData()->Key(), "Rozez_1") << qPrintable(damaged);
        // The damaged text is put aside under a key of its own before the mended one replaces it.
        EXPECT_EQ(SaveUtils::GetString("saveKey_SignInData_damaged"), damaged);
        EXPECT_EQ(SaveUtils::GetString("saveKey_SignInData"), whole);
    }
    // Here nothing usable is left, or the values are of the wrong kind. The game has to begin with
    // day 1, and since the claims are gone too, that day can be claimed again.
    for (const char* saved : { "", "null", "{", "[]", R"({"curDay":"soon","isVip":1,"curClaim_Free":"{}"})",
             R"({"SkinIndex":"Rozez_9"})" }) { // an outfit of a newer game
        SaveUtils::SetString("saveKey_SignInData", saved);
        startAgain();
        EXPECT_EQ(signIn().curDay(), 1) << saved;
        EXPECT_EQ(signIn().Prize().name, "gems") << saved << ": the player has that outfit";
        EXPECT_TRUE(signIn().TryClaimReward(1)) << saved;
        takePopups();
    }
}

// ---- Outfits

TEST_F(SignIn, TheTownsfolkWearWhatTheyAreGiven)
{
    QStringList changed;
    outfits().changed.listen(nullptr, [&](const QString& name) { changed << name; });
    outfits().SetCurNpcSkin("Rozez", 1);
    EXPECT_EQ(outfits().GetNpcSkinIndex("Rozez"), 0) << "it isn't hers yet";
    GameManager::Instance().GiveRewardItem({ "DressNpc_Rozez_1", 1 }, "test", stage().center());
    // A newer game's outfit.
    GameManager::Instance().GiveRewardItem({ "DressNpc_Rozez_7", 1 }, "test", stage().center());
    outfits().SetCurNpcSkin("Rozez", 1);
    // Choosing the outfit that is already worn must not be announced: one change is expected from
    // three calls, as the first was refused.
    outfits().SetCurNpcSkin("Rozez", 1);
    EXPECT_EQ(changed, QStringList("Rozez"));
    EXPECT_EQ(BoardOrder::FigureOf("Rozez"), "Figures[Rozez_1]");
    EXPECT_EQ(
        SaveUtils::GetString("DressNpcData"), R"({"useSkin":"{\"Rozez\":1}","mySkinDict":"{\"Rozez\":[0,1,7]}"})");

    const QString whole = SaveUtils::GetString("DressNpcData");
    // The undamaged text comes first for comparison; then the end, an inner brace and the
    // beginning are missing. The outfit worn must be found each time, and so must number 7, which
    // a newer game will need.
    for (const QString& text : { whole, whole.chopped(3), QString(whole).replace("1}", "1"), whole.mid(3) }) {
        SaveUtils::SetString("DressNpcData", text);
        startAgain();
        EXPECT_EQ(BoardOrder::FigureOf("Rozez"), "Figures[Rozez_1]") << qPrintable(text);
        EXPECT_TRUE(outfits().GetNpcGetSkinList("Rozez").contains(7)) << qPrintable(text);
    }
    outfits().SetCurNpcSkin("Rozez", 7);
    EXPECT_EQ(BoardOrder::FigureOf("Rozez"), "Figures[Rozez_0]") << "there is no picture of it here";
}

TEST_F(SignIn, EachTimeSomebodyElseHasANewOutfit)
{
    // A reference, so the assignments below replace the list that the game itself chooses from.
    auto& all = DressNpcAsset::Instance().defineData;
    const auto now = TimeManager::ServerUtcNow();
    const auto winAll = [&] {
        for (const auto& outfit : all)
            outfits().TryAddNewSkin(outfit.name, outfit.id);
    };
    const auto next = [](int cycle) { return outfits().TryGetNotAcquiredSkin(cycle); };

    all = { { "A", 0 }, { "A", 1 }, { "B", 0 }, { "B", 1 }, { "B", 2 }, { "C", 1 }, { "C", 5, true, now.addDays(6) } };
    EXPECT_EQ(next(0), "Rozez_1");
    EXPECT_EQ(next(1), "C_5") << "around its day a special one comes first";
    // Two days after its day the special outfit is an ordinary one no longer preferred, and the
    // cycle's number picks the person: with A, B and C, cycles 1 to 4 give B, C, A and B again.
    all.last().OpenTime = now.addDays(-2);
    EXPECT_EQ(next(1).first(1) + next(2).first(1) + next(3).first(1) + next(4).first(1), "BCAB");
    outfits().TryAddNewSkin("B", 1);
    // Once B_1 is there the same person's next outfit follows; when B has them all, the turn
    // passes to C. Outfit 0 isn't offered.
    EXPECT_EQ(next(1), "B_2");
    outfits().TryAddNewSkin("B", 2);
    EXPECT_EQ(next(1), "C_1");
    winAll();
    // With everything won, the cycle's number runs through the ordinary outfits A_1, B_1, B_2 and
    // C_1, counted from 0. Cycle 4 is back at the first, and C_5 is left out.
    EXPECT_EQ((QStringList { next(1), next(2), next(3), next(4) }), QStringList({ "B_1", "B_2", "C_1", "A_1" }));
    all.last().OpenTime = now.addSecs(-3600);
    EXPECT_EQ(next(1), "C_5") << "the player has it, but it is its day";
    // A list with nothing but outfit 0 has no prize to offer, so the choice falls back to Rozez_1,
    // as it does for cycle 0.
    all = { { "A", 0 } };
    EXPECT_EQ(next(3), "Rozez_1");
}
