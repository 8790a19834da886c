// The day's event: which board comes when, and that its gifts come once, whatever happens.
#include "base/Localization.h"
#include "engine/data/SavingTrouble.h"
#include "engine/run/Random.h"
#include "game/board/model/RewardBoxManager.h"
#include "game/events/daily/DailyActiveSystem.h"
#include "game/events/daily/DailyDefinition.h"
#include "game/mainline/screen/BoardEntry.h"
#include "game/menu/wallpapers/ChooseSkinSystem.h"
#include "tests/game/events/Today.h"
#include "tests/support/FairPlayer.h"
#include "tests/support/Mainline.h"
#include "ui/panels/UIPanelData_MainMenu.h"
#include "ui/panels/UISystem.h"

using L = MergeLevelType;
using DayEnd = DailyActiveSystem::DayEnd;

// Checks the calendar behind the day's event and the payment of its gifts, on a clock that the
// tests set. The fixture begins on 4 May 2026 at level 5 with daily1; a test then moves the clock
// and calls start, since a running game doesn't turn the day. A restart keeps what has happened,
// while a kill keeps only what was saved, so tests let a frame end before a kill if the state has
// to last. Gifts may be in the purse, owed or in the reward box, and has() adds these up.
struct DailyEventTest : MainlineTest {
    DailyEventTest()
    {
        setClocks("2026-05-04T10:00:00Z");
        line().SetSaveDataFromFirestore(Json::Object { { "level", 5 } });
        start();
    }
    static DailyActiveSystem& day() { return DailyActiveSystem::Instance(); }
    void start(void (SavedGameTest::*how)() = &SavedGameTest::restart)
    {
        restartGame([&] {
            (this->*how)();
            // Written after how has run, so the next game finds these values whichever way the
            // last one ended.
            phone().settings.Set("remoteConfig", remote);
        });
        OwedRewards::Instance().GiveAll();
    }
    void start(const QString& time)
    {
        setClocks(time);
        start();
    }
    void beginAnew(int level = 5)
    {
        // Lets the current frame end and save before everything is deleted, so that old values
        // aren't written back afterwards.
        run(.1);
        SaveUtils::DeleteAll();
        // The level has to be there before the start, because the event stays closed below level
        // 5.
        line().SetSaveDataFromFirestore(Json::Object { { "level", level } });
        start();
    }
    Json remote = Json::Object(); // remote values, from the next start on

    // Adds up three places: the purse, the parcels of OwedRewards and the reward box of the main
    // line. Only for coins is a purse looked at, so for other names the sum starts at 0. Items
    // lying on a board aren't counted.
    static int has(const QString& name) // counts what still lies in a popup, too
    {
        int sum = name == "Coins" ? Currencies::Instance().Coins() : 0;
        const auto count = [&](const Json& rewards) {
            for (const Json& reward : rewards.array())
                sum += reward["name"].toQString() == name ? int(reward["num"].toInt()) : 0;
        };
        const Json owed = OwedRewards::Instance().GetSaveDataToFirestore();
        for (const Json& parcel : owed.array())
            count(parcel["rewards"]);
        for (const auto& reward : RewardBoxManager::Instance().ItemsToShow(L::mainLine))
            sum += reward.name == name ? reward.num : 0;
        return sum;
    }
};

TEST_F(DailyEventTest, EachNewDayBringsTheNextBoard)
{
    // One save runs through all rows, so their order matters. The boards go round from daily1 to
    // daily7 and back to daily1; daily8 stands outside this ring, comes at Easter and is followed
    // by daily1.
    const std::pair<const char*, L> starts[] {
        { "2026-05-04T23:59:00Z", L::daily1 },
        { "2026-05-05T00:01:00Z", L::daily2 },
        { "2026-05-05T18:00:00Z", L::daily2 },
        { "2026-05-15T18:00:00Z", L::daily3 }, // one step, however long the player was away
        { "2026-05-16T18:00:00Z", L::daily4 },
        { "2026-05-17T18:00:00Z", L::daily5 },
        { "2026-05-18T18:00:00Z", L::daily6 },
        { "2026-05-19T18:00:00Z", L::daily7 },
        { "2026-05-20T18:00:00Z", L::daily1 },
        { "2027-03-28T08:00:00Z", L::daily8 }, // Easter
        { "2027-03-29T08:00:00Z", L::daily1 },
        { "2027-03-30T08:00:00Z", L::daily2 },
    };
    for (const auto& [time, board] : starts) {
        start(time);
        EXPECT_EQ(GetName(day().Daily_Type()), GetName(board)) << time;
        EXPECT_TRUE(day().GetNoComplete()) << time;
        EXPECT_EQ(day().ItemRewardList().size(), 5) << time;
        EXPECT_TRUE(std::ranges::all_of(day().ItemRewardList(), [](auto& gift) {
            return GameManager::Instance().CanGive(gift);
        })) << time;
        // Skips the first three gifts, which leaves the fourth and fifth. These have to be items
        // of the merge table.
        for (const auto& part : day().ItemRewardList().mid(3))
            EXPECT_LE(MergeItemDefinition::Find(part.name)->OutputChainLevel, 5) << "nobody orders what it makes";
    }
}

TEST_F(DailyEventTest, EveryBoardHasAHostATitleAndAnAim)
{
    // Walks through the numbers of the enum and lets IsDailyActive pick the event boards, so
    // another board below daily8 is checked without a change here.
    for (int type = 0; type <= int(L::daily8); ++type)
        if (IsDailyActive(L(type))) {
            const auto* event = DailyDefinition::Find(L(type));
            ASSERT_TRUE(event) << type;
            EXPECT_TRUE(catalogue().has(BoardOrder::FigureOf(event->pictureName))) << type;
            // A title that still holds a slash counts as untranslated.
            EXPECT_FALSE(Localization::Translate(event->textTitle).contains('/')) << type;
            // A board asks either for items or for a score: one of the two must be there, and not
            // both.
            EXPECT_EQ(event->AmiMergeItems.isEmpty(), event->CountsScore()) << type;
        }
}

TEST_F(DailyEventTest, TheFirstBoardAndEasterAreSetFromAfar)
{
    // 4 is taken as it is, while 7 and plain text fall back to daily1. In the last row Easter
    // falls on the fixture's own day, and daily8 wins over the 2.
    const std::tuple<Json, const char*, L> cases[] {
        { 4, "", L::daily4 },
        { 7, "", L::daily1 },
        { "nonsense", "nonsense", L::daily1 },
        { 2, "2026-05-04", L::daily8 },
    };
    for (const auto& [first, easter, board] : cases) {
        remote = Json::Object { { "first_daily_event", first }, { "easter_dailyopen", easter } };
        // With a record in place the start would keep today's board; without one it chooses the
        // first board anew.
        SaveUtils::DeleteKey("Save_Key_DailyActiveSystem");
        start();
        EXPECT_EQ(GetName(day().Daily_Type()), GetName(board)) << easter;
    }
}

TEST_F(DailyEventTest, ItOpensWithLevelFive)
{
    beginAnew(4);
    EXPECT_FALSE(day().GetNoComplete());
    // Loops over a copy, since completing an order changes the list of those that are left.
    for (const QString& order : QStringList(line().leftTaskIdList())) {
        emptyBoard();
        bring(order);
        line().CompleteTask(order);
    }
    int told = 0;
    day().refreshDaily.listen(nullptr, [&] { ++told; });
    // Rising from level 4 to 5 opens the event at once, without a restart, and tells the listeners
    // a single time.
    line().CompleteLevel();
    EXPECT_EQ(day().Daily_Type(), L::daily1);
    EXPECT_EQ(told, 1);
}

// The player may be on the board at midnight. What is saved then already belongs to the new day.
TEST_F(DailyEventTest, ADayTurnsOnlyAtAStart)
{
    // Only the clock moves and no start follows, so even a repeated TryInitDailyActiveSystem has
    // to leave daily1 in place.
    setClocks("2026-05-05T00:30:00Z");
    run(2);
    day().TryInitDailyActiveSystem();
    EXPECT_EQ(day().Daily_Type(), L::daily1);
    day().AddScore(L::daily1, 3);
    // The score was added on the 5th, so a start on the 5th finds a record of the same date and
    // stays with daily1. The step to daily2 comes on the 6th.
    start("2026-05-05T10:00:00Z");
    EXPECT_EQ(day().Daily_Type(), L::daily1);
    start("2026-05-06T10:00:00Z");
    EXPECT_EQ(day().Daily_Type(), L::daily2);
}

TEST_F(DailyEventTest, HandedInAfterMidnightItLeavesTheNewDayItsOwn)
{
    setClocks("2026-05-05T00:30:00Z");
    fulfilToday();
    day().TargetReached(L::daily1);
    start("2026-05-05T01:00:00Z");
    ASSERT_TRUE(day().HandIn());
    day().AddScore(L::daily1, 1); // the player goes on after handing in
    // Handing in daily1 on the 5th doesn't use up the 5th: daily2 still comes that day, even
    // though a score was added afterwards. Once daily2 is handed in as well, the next start on
    // that date brings nothing more.
    start("2026-05-05T10:00:00Z");
    EXPECT_EQ(day().Daily_Type(), L::daily2);
    fulfilToday();
    ASSERT_TRUE(day().HandIn());
    start("2026-05-05T11:00:00Z");
    EXPECT_FALSE(day().GetNoComplete()) << "one a day";
}

TEST_F(DailyEventTest, ANewBoardIsAsItsMapHasIt)
{
    auto& boards = MergeLevelManager::Instance();
    boards.ChangeMergeLevelByLevelType(L::daily2);
    emptyBoard();
    run(.1);
    start("2026-05-05T10:00:00Z");
    // The board was left empty the day before, so a full one shows that it was laid out anew.
    // Instance() is asked again because the restart has begun a new game, and the reference above
    // belongs to the old one.
    EXPECT_EQ(
        MergeLevelManager::Instance().Find(L::daily2)->Items().size(), MapDefinition::Find(L::daily2)->items.size());
}

TEST_F(DailyEventTest, HandingInPaysOnceAndLeadsHome)
{
    start("2026-05-05T10:00:00Z");
    EXPECT_FALSE(day().HandIn()) << "nothing is there yet";
    ASSERT_TRUE(BoardEntry::ShowMergePanelByLevelType(L::daily2));
    run(2);
    const auto items = [] { return board().ReturnItemNum([](auto&) { return true; }); };
    const int coins = has("Coins"), before = items();
    fulfilToday();
    // What fulfilToday has added is what the event wants. Handing in has to take just as many
    // items and bring the count back to where it was.
    const int wanted = items() - before;
    EXPECT_EQ(day().Open(L::daily2).size(), 1);
    const auto delivered = day().CompleteTask(L::daily2, "daily2");
    ASSERT_TRUE(delivered);
    EXPECT_EQ(delivered->items.size(), wanted);
    EXPECT_EQ(items(), before);
    // CompleteTask has already handed in the day, so from here on both ways of doing it fail.
    EXPECT_FALSE(day().HandIn());
    EXPECT_FALSE(day().CompleteTask(L::daily2, "daily2"));
    EXPECT_FALSE(day().GetNoComplete());
    EXPECT_TRUE(day().Open(L::daily2).isEmpty());
    // has() sees the 55 while they still wait in the popup. The purse itself is compared at the
    // end, after the click on collect.
    EXPECT_EQ(has("Coins"), coins + 55);

    run(2);
    auto& panels = UISystem::Instance();
    ASSERT_TRUE(panels.TryGetUI("UIPanel_ShowRewards"));
    run(1);
    click(findItem(panels.TryGetUI("UIPanel_ShowRewards"), "collect"));
    run(5);
    EXPECT_TRUE(panels.TryGetUI("UI_MainMenu"));
    EXPECT_FALSE(panels.TryGetUI("UIPanel_Merge"));
    EXPECT_EQ(Currencies::Instance().Coins(), coins + 55);
}

TEST_F(DailyEventTest, HeartsCountOnTheirBoard)
{
    remote = Json::Object { { "first_daily_event", 4 } };
    beginAnew();
    EXPECT_FALSE(GameManager::Instance().CanGive({ "love", 1 })); // on the main line hearts would count for nothing
    MergeLevelManager::Instance().ChangeMergeLevelByLevelType(L::daily4);
    emptyBoard();
    const int needed = day().Score(L::daily4).target;
    // Each round puts one heart item on the same cell and taps it. The last may carry the score
    // past the target, so the check after the kill asks for at least the target and not for an
    // equal number.
    while (day().Score(L::daily4).have < needed) {
        EXPECT_FALSE(day().IsTargetMet());
        BoardRules::Tap(put({ 4, 4 }, "LoveHeart_5"));
    }
    EXPECT_TRUE(day().IsTargetMet());
    // Ends the frame so that the score is saved; the kill that follows would lose it otherwise.
    run(.1);
    start(&SavedGameTest::kill);
    EXPECT_GE(day().Score(L::daily4).have, needed);
    EXPECT_TRUE(day().HandIn());
}

TEST_F(DailyEventTest, WhatADayLeavesIsPaidOnce)
{
    enum Did { Nothing, Reached, HandedIn };
    // The two numbers are what PayLastDay still has to give. For HandedIn both are 0, since its 55
    // coins were paid at once and are already part of coinsBefore.
    const std::tuple<Did, DayEnd, int, int> days[] {
        { Nothing, DayEnd::Missed, 0, 1 },
        { Reached, DayEnd::Reached, 55, 0 },
        { HandedIn, DayEnd::None, 0, 0 },
    };
    for (const auto& [did, end, coins, consolation] : days) {
        const auto told = reports().size();
        // Nothing is 0, so this holds for Reached and for HandedIn.
        if (did) {
            fulfilToday();
            day().TargetReached(day().Daily_Type());
        }
        if (did == HandedIn) {
            EXPECT_TRUE(day().HandIn());
        }
        run(.1);
        passSeconds(86400);
        start();
        // Only reports from this round count, hence the start at told. A day sends one report of
        // its end, whether it was missed, reached or handed in.
        EXPECT_EQ(reports().mid(told).count("trackActivityEnd"), 1);
        EXPECT_EQ(day().LastDay(), end);
        const int coinsBefore = has("Coins"), bagsBefore = has("Coins_2");
        // The first round pays, and the second asks again after a kill. Both expect the same
        // totals, so a second payment would show.
        for (int again = 0; again < 2; ++again) {
            day().PayLastDay({});
            EXPECT_EQ(day().LastDay(), DayEnd::None);
            run(.1);
            start(&SavedGameTest::kill);
            EXPECT_EQ(has("Coins"), coinsBefore + coins);
            EXPECT_EQ(has("Coins_2"), bagsBefore + consolation);
        }
    }
}

TEST_F(DailyEventTest, EasterGivesAPictureForTheHomePage)
{
    auto skin = [] { return ChooseSkinSystem::Instance().curSkinName(); };
    for (const bool isHandedIn : { true, false }) {
        setClocks("2027-03-28T10:00:00Z");
        // Wipes the save for each round, or the picture won in the first would still be set in the
        // second and the check would prove nothing.
        beginAnew();
        EXPECT_TRUE(ChooseSkinSystem::Instance().ReturnAllSkinList().contains("daily8_Skin"));
        fulfilToday();
        day().TargetReached(L::daily8);
        if (isHandedIn) {
            EXPECT_TRUE(day().HandIn());
            // One gift fewer than the five with which an Easter day begins.
            EXPECT_EQ(day().ItemRewardList().size(), 4);
            EXPECT_EQ(skin(), "daily8_Skin");
        }
        start("2027-03-29T10:00:00Z");
        // Where the day was reached but not handed in, this call has to put up the picture.
        // MainBG_F01 must not turn up among the rewards on either path.
        day().PayLastDay({});
        EXPECT_EQ(skin(), "daily8_Skin");
        EXPECT_EQ(has("MainBG_F01"), 0);
    }
}

TEST_F(DailyEventTest, AnAlbumAddsAPackOfCards)
{
    const auto packs = [] {
        return std::ranges::count_if(day().ItemRewardList(), [](auto& gift) { return gift.name == "Season_Pack1"; });
    };
    TestSeason season;
    // Each state comes twice in a row: adding again must not make a second pack, and removing
    // again must change nothing. The flag is compared as a number, so true stands for one pack and
    // false for none.
    for (const bool runs : { true, true, false, false }) {
        season.runs = runs;
        day().TryAddOrReduceCollectCardReward();
        EXPECT_EQ(packs(), runs);
    }
}

// Other devices and older games have the record in this form.
TEST_F(DailyEventTest, ItsRecordKeepsItsForm)
{
    const QString key = "Save_Key_DailyActiveSystem";
    // Compared as text and not as parsed values, so that the order of the keys counts as well.
    EXPECT_TRUE(SaveUtils::GetString(key).startsWith(
        R"({"ItemRewardList":[{"name":"Booster_1","num":1,"IsCurrency":false},{"name":"Coins","num":55,"IsCurrency":true},)"))
        << SaveUtils::GetString(key).toStdString();
    EXPECT_TRUE(SaveUtils::GetString(key).endsWith(
        R"("LastRewardList":[],"Daily_Type":13,"LastDailyType":0,"IsComplete":false,"IsGetTarget":false,"Score":0})"));
    // A day has 864,000,000,000 ticks of 100 nanoseconds. The whole-number division drops the time
    // of day and leaves the days since 1 January of the year 1.
    EXPECT_EQ(SaveUtils::GetLong("SaveKey_Daily_LastRefreshDate") / 864'000'000'000,
        QDate(1, 1, 1).daysTo(QDate(2026, 5, 4)));
}

TEST_F(DailyEventTest, ADamagedRecordCostsOneDay)
{
    fulfilToday();
    ASSERT_TRUE(day().HandIn());
    run(.1);
    const int coins = has("Coins");
    // Breaks off in the middle of a name, so it can't be parsed. The date under its own key is
    // left as it was.
    SaveUtils::SetString("Save_Key_DailyActiveSystem", R"({"ItemRewardList":[{"name":"Boo)");
    for (const auto trouble : { SavingTrouble::Damaged, SavingTrouble::None }) { // the player is told once
        start();
        EXPECT_FALSE(day().GetNoComplete()) << "today's gifts were paid";
        EXPECT_EQ(day().LastDay(), DayEnd::None);
        EXPECT_EQ(nextTrouble(), trouble);
    }
    // The next date opens an event again, and the damaged day counts neither as missed nor as
    // reached.
    start("2026-05-05T10:00:00Z");
    EXPECT_TRUE(day().GetNoComplete());
    EXPECT_EQ(day().LastDay(), DayEnd::None);
    EXPECT_EQ(has("Coins"), coins);
}

// Four months in which days are skipped, the phone's clock is turned, and the game ends or is killed at any moment.
TEST_F(DailyEventTest, NoGiftIsLostOrPaidTwice)
{
    // What the game should hold by the test's own count. The initialisers read the running game,
    // so now and landed both begin with its true state.
    struct State {
        int coins = has("Coins"), consolations = has("Coins_2");
        L board = day().Daily_Type();
        bool isReached = false, isHandedIn = false;
    };
    // A fixed seed gives the same steps in each run, so a failing step can be reached again.
    chance().seed(1);
    State now, landed;
    for (int step = 0; step < 350; ++step) {
        switch (chance().below(6)) {
        case 0:
            if (!day().IsTargetMet())
                fulfilToday();
            day().TargetReached(day().Daily_Type());
            now.isReached = true;
            break;
        case 1:
            if (day().HandIn()) {
                EXPECT_TRUE(now.isReached && !now.isHandedIn);
                now.isHandedIn = true;
                now.coins += 55;
            }
            break;
        case 2:
            // The expected numbers stay as they are, since paying only moves a gift from owed to
            // had, and the checks after the switch add up both.
            day().PayLastDay({});
            break;
        case 3: // the frame ends, and is saved
            run(.02);
            landed = now;
            break;
        // 4 and 5 both come here, so about a third of the steps end the game.
        default:
            const bool isKilled = chance().below(2);
            // A kill throws away what came after the last saved frame, so the expectation goes
            // back to that point, too.
            if (isKilled)
                now = landed;
            // below(5) gives 0 to 4, so the clock moves by -40,000 to 160,000 seconds: from about
            // 11 hours back to 44 hours on, which can pass over a whole date.
            passSeconds((chance().below(5) - 1) * 40'000);
            start(isKilled ? &SavedGameTest::kill : &SavedGameTest::restart);
            if (day().Daily_Type() != now.board) { // what is left of the old day is owed from now on
                // A day that was reached but not handed in leaves 55 coins, one that wasn't
                // reached leaves a Coins_2, and one that was handed in leaves nothing more.
                now.coins += now.isReached && !now.isHandedIn ? 55 : 0;
                now.consolations += !now.isReached;
                now.isReached = now.isHandedIn = false;
                now.board = day().Daily_Type();
            }
            landed = now;
        }
        const auto owed = day().LastDay();
        // The comparison counts as 0 or 1, so 55 is added only while a reached day waits for its
        // payment.
        ASSERT_EQ(has("Coins") + 55 * (owed == DayEnd::Reached), now.coins) << step;
        ASSERT_EQ(has("Coins_2") + (owed == DayEnd::Missed), now.consolations) << step;
    }
}

// Ten minutes in the morning and ten in the evening, each time with half a bar of energy: the town gets the rest.
// "build/t_game_events --gtest_filter=*TwoVisits*" shows what each board takes.
TEST_F(DailyEventTest, TwoVisitsOfTenMinutesReachEachAim)
{
    std::puts("level  board   minutes  last find  energy  taps  drags  rest");
    for (const int level : { 5, 20, 40 }) {
        beginAnew(level);
        for (int turn = 0; turn < 8; ++turn) {
            // Turns 0 to 6 are the 1st to the 7th of June, one step a day, and turn 7 is Easter
            // with the board outside the ring.
            start(turn < 7 ? QString("2026-06-0%1T08:00:00Z").arg(turn + 1) : "2027-03-28T08:00:00Z");
            const L type = day().Daily_Type();
            MergeLevelManager::Instance().ChangeMergeLevelByLevelType(type);
            // turn stays below 8, so no two rounds share a seed: level 5 has 40 to 47, level 20
            // has 160 to 167.
            chance().seed(level * 8 + turn);
            FairPlayer player;
            bool isReached = false;
            // The second visit is left out if the first has reached the aim, so the numbers
            // printed are those of the visits that were needed.
            for (int visit = 0; visit < 2 && !isReached; ++visit) {
                player.Pass(4 * 3600);
                // Spends what is above 50, so a bar of 80 loses 30 and both visits begin alike.
                Currencies::Instance().Spend(CurrencyID::Energy, Currencies::Instance().Energy() - 50, "town");
                isReached = player.PlayFor(10);
            }
            const auto& took = player.SoFar();
            std::printf("%5d  %s %8.1f %10.1f %7d %5d %6d %5d\n", level, qPrintable(GetName(type)), took.minutes,
                took.lastFind, took.energy, took.taps, took.drags, took.rest);
            EXPECT_TRUE(isReached);
            EXPECT_GT(took.minutes, 4) << "nobody is done at once";
            // For a day that took 10 minutes, the last new find has to come after the 6th.
            EXPECT_GT(took.lastFind, .6 * took.minutes) << "merging is dull where nothing is left to open";
        }
    }
}
