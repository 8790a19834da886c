// The rules of the card album.
#include "base/TimeManager.h"
#include "engine/data/SavingTrouble.h"
#include "engine/wiring/Upstairs.h"
#include "game/cards/CollectCardShopConfig.h"
#include "game/cards/prizes/CompletePanel.h"
#include "game/items/CardTeam.h"
#include "tests/game/cards/CardPhone.h"
#include "ui/panels/UISystem.h"

// Season7 has two pages of two cards, with one tag for each page, and Season8 has a single card.
// The packs name a pond without a season: while Season7 runs, "Lootable_Season_Pack" is looked up
// as "Lootable_Season7_Pack". All prizes of Season7 together come to 10 + 200 + 3000 = 3210 gems,
// the sum that the tests below expect.
static const QByteArray fourCards = R"([
    { "Prefab": "Season7_A_1", "Type": "common", "Rarity": 1, "Tag": "a", "Group_Icon": "Season7_A" },
    { "Prefab": "Season7_A_2", "Type": "common", "Rarity": 3, "Tag": "a", "Group_Icon": "Season7_A" },
    { "Prefab": "Season7_B_1", "Type": "common", "Rarity": 1, "Tag": "b", "Group_Icon": "Season7_B" },
    { "Prefab": "Season7_B_2", "Type": "common", "Rarity": 5, "Tag": "b", "Group_Icon": "Season7_B", "Golden": "x" },
    { "Prefab": "Season8_A_1", "Type": "common", "Rarity": 1, "Tag": "c", "Group_Icon": "Season8_A", "Golden": "X" },
    { "Prefab": "Joker_Card", "Type": "jokey" }, { "Prefab": "Joker_GoldenCard", "Type": "jokey" },
    { "Prefab": "Pack_1", "Type": "pond", "CreateCount": 1, "Pond": "Lootable_Season_Pack" },
    { "Prefab": "Pack_2", "Type": "pond", "CreateCount": 2, "Pond": "Lootable_Season_Pack" },
    { "Prefab": "Pack_4", "Type": "pond", "CreateCount": 4, "Pond": "Lootable_Season_Pack" }])",
                        anyCard = R"([{ "LootTable_Name": "Lootable_Season7_Pack",
    "Item_1": "a", "Chance_1": 1, "Item_2": "b", "Chance_2": 1 },
    { "LootTable_Name": "Lootable_Season8_Pack", "Item_1": "c", "Chance_1": 1 }])",
                        prizes = R"({ "Season7_A": [{ "name": "gems", "num": 10 }],
    "Season7_B": [{ "name": "gems", "num": 200 }, { "name": "Season_Pack1", "num": 1 }],
    "Season8_A": [{ "name": "gems", "num": 7 }], "final": [{ "name": "gems", "num": 3000 }] })";

struct CollectCardTest : CardPhoneTest {
    // Starts the game with the small tables. Tables, season and prizes are set before the restart,
    // because the game takes them up at its start. The season runs from March 1 for 10 days and
    // comes back every 30 days, so the next round begins on March 31. The gems are counted last,
    // so that won() tells only what came afterwards.
    void beginSmall(const QByteArray& ponds = anyCard)
    {
        setTables(fourCards, ponds);
        setSeason("Season7", "2026-03-01", 10, 30);
        phone.onOffer["collectCardReward"] = prizes;
        restart(phone.landed);
        album().groupCompleted.listen(nullptr, [this](const QString& group) { told << group; });
        album().albumCompleted.listen(nullptr, [this] { told << "album"; });
        told.clear();
        gems = Currencies::Instance().Gems();
    }
    int won() const { return held()["gems"] - gems; }
    QStringList told;
    int gems = 0;
};

TEST_F(CollectCardTest, TheScheduleTellsWhichSeasonRuns)
{
    // A lasts until February 1 and C until May 10. In the gap after B the coming season is already
    // named, though it doesn't run yet; after the last one, C stays named.
    const char* three = R"([{ "season": "A", "startTime": "2026-01-01Z", "lastDay": 31, "startLevel": 3 },
        { "season": "B", "startTime": "2026-02-01Z" }, { "season": "C", "startTime": "2026-05-01Z", "lastDay": 9 }])";
    // Numbers written as text count as well. Rounds begin every 30 days, on January 1, January 31
    // and March 2, and last 20 days. On March 25 the third is over, and the start falls back to
    // the schedule's first date.
    const char* monthly
        = R"([{ "season": "A", "startTime": "2026-01-01Z", "lastDay": "20", "cycle": "30", "startLevel": 9 }])";
    // A's second round begins on January 31 and ends on February 20, one day before B starts. B
    // then takes over, although A has a cycle.
    const char* replaced
        = R"([{ "season": "A", "startTime": "2026-01-01Z", "lastDay": 20, "cycle": 30, "startLevel": 9 },
        { "season": "B", "startTime": "2026-02-21Z" }])";
    struct {
        const char *schedule, *now, *season, *start;
        bool isRunning;
    } const cases[] {
        { three, "2026-01-31T23:59:59Z", "A", "2026-01-01Z", true },
        { three, "2026-02-02T00:00:00Z", "B", "2026-02-01Z", true }, // B has no "lastDay": it lasts as long as A
        { three, "2026-03-20T00:00:00Z", "C", "2026-05-01Z", false },
        { three, "2026-05-09T00:00:00Z", "C", "2026-05-01Z", true },
        { three, "2026-05-11T00:00:00Z", "C", "2026-05-01Z", false },
        { monthly, "2026-03-05T00:00:00Z", "A", "2026-03-02Z", true },
        { monthly, "2026-03-25T00:00:00Z", "A", "2026-01-01Z", false }, // between two rounds
        { replaced, "2026-02-21T12:00:00Z", "B", "2026-02-21Z", true },
        { R"([{ "season": "A", "startTime": "soon" }])", "2026-03-25T00:00:00Z", "A", nullptr, false },
    };
    // A season without cards of its own doesn't run, so each of the three gets one. The pond's
    // name holds no season, so the one pack serves them all.
    setTables(R"([{ "Prefab": "A_1", "Type": "common", "Group_Icon": "A_1" },
        { "Prefab": "B_1", "Type": "common", "Group_Icon": "B_1" },
        { "Prefab": "C_1", "Type": "common", "Group_Icon": "C_1" },
        { "Prefab": "Pack_1", "Type": "pond", "Pond": "Of_Any" }])",
        R"([{ "LootTable_Name": "Of_Any" }])");
    begin();
    for (const auto& one : cases) {
        SCOPED_TRACE(one.now);
        phone.onOffer["collectCard"] = one.schedule;
        againAt(timeFrom(one.now));
        EXPECT_EQ(album().curSeason(), one.season);
        // The cases give a start as a bare date, so "2026-03-02Z" is compared as
        // "2026-03-02T00:00:00Z". A start that can't be read has to come out as an invalid date.
        EXPECT_EQ(
            album().startTime(), one.start ? timeFrom(QString(one.start).replace("Z", "T00:00:00Z")) : QDateTime());
        EXPECT_EQ(album().IsRunning(), one.isRunning);
    }
    // In turn: nothing at all, broken JSON, an empty list, an entry that is no object, and an
    // entry without a season. Each has to end in the Error state and not in a season with made-up
    // values.
    for (const char* damaged : { "", "{", "[]", "[7]", R"([{ "startTime": "2026-01-01Z" }])" }) {
        phone.onOffer["collectCard"] = damaged;
        again();
        EXPECT_EQ(album().collectActivityState(), Quelto::Activity::ActivityModuleState::Error) << damaged;
    }
}

// ---- Packs

TEST_F(CollectCardTest, APackKeepsToItsTable)
{
    // Writes one row of the pond table for Season7; the entries are the row's further fields in
    // JSON.
    const auto pond = [](const char* name, const char* entries) {
        return QString(R"({ "LootTable_Name": "Lootable_Season7_%1", %2 })").arg(name, entries);
    };
    // Leads back to the pond "Pack". Together with a "Pack" that leads to "Ring" it makes a
    // circle, which has to give no cards instead of being followed forever.
    const QString ring = pond("Ring", R"("Item_1": "Lootable_Season7_Pack", "Chance_1": 1)");
    // No card comes twice in one pack, so a tag of two cards can't fill a pack of 4. In the first
    // case only "a" has a weight, so a pack of 4 is full only because the default item gives both
    // cards of "b". In the fifth, an entry without a chance beside a weighted one never comes, and
    // the empty second column doesn't hide the third. Empty braces mean 0 cards from all three
    // packs.
    struct {
        QString ponds;
        int cards[3]; // how many come out of packs of 1, 2 and 4
        const char* first;
    } const cases[] {
        { pond("Pack", R"("Default_Item1": "b", "Item_1": "a", "Chance_1": 1)"), { 1, 2, 4 }, "Season7_B" },
        { pond("Pack", R"("Default_Item1": "c", "Default_Item2": "c")"), { 1, 1, 1 }, "Season8_A" },
        { pond("Pack", R"("Item_1": "a", "Chance_1": 0)"), { 1, 2, 2 }, "Season7_A" }, // a single entry needs no weight
        { pond("Pack", R"("Item_1": "a", "Chance_1": 0, "Item_2": "b", "Chance_2": 0)"), {}, "" },
        { pond("Pack", R"("Item_1": "a", "Item_3": "b", "Chance_3": 5)"), { 1, 2, 2 }, "Season7_B" },
        { pond("Pack", R"("Item_1": "Lootable_Season7_In", "Chance_1": 1)") + ','
                + pond("In", R"("Item_1": "a", "Chance_1": 1)"),
            { 1, 2, 2 }, "Season7_A" },
        { pond("Pack", R"("Item_1": "Lootable_Season7_Ring", "Chance_1": 1)") + ',' + ring, {}, "" },
        { pond("Others", R"("Item_1": "a", "Chance_1": 1)"), {}, "" },
    };
    for (const auto& one : cases) {
        SCOPED_TRACE(one.ponds.toStdString());
        beginSmall('[' + one.ponds.toUtf8() + ']');
        // 1 << pack gives 1, 2 and 4, the numbers in the names of the packs.
        for (int pack = 0; pack < 3; ++pack) {
            bool isTaken = false;
            // The second argument takes the pack out of the bag. The album calls it only when it
            // has cards to give, so a pack that yields nothing isn't used up.
            const QStringList cards
                = album().OpenCardPackage(QString("Pack_%1").arg(1 << pack), [&] { return isTaken = true; });
            EXPECT_EQ(cards.size(), one.cards[pack]);
            EXPECT_EQ(QSet(cards.begin(), cards.end()).size(), cards.size());
            EXPECT_EQ(isTaken, !cards.isEmpty()); // an empty pack stays in the bag
            EXPECT_TRUE(cards.isEmpty() || cards[0].startsWith(one.first));
        }
    }
}

TEST_F(CollectCardTest, APackThatTheSeasonCantDrawHidesNoOther)
{
    const auto cards = R"([{ "Prefab": "Season7_A_1", "Type": "common", "Tag": "a", "Group_Icon": "Season7_A" },
        { "Prefab": "Season_Pack1", "Type": "pond", "CreateCount": 1, "Pond": "Lootable_Season_Pack1" },
        { "Prefab": "Season_Pack2", "Type": "pond", "CreateCount": 1, "Pond": "Lootable_Season_Pack2" }])";
    auto next = [] { return RewardBoxManager::Instance().TrySpawnItem(MergeLevelType::mainLine); };
    phone.onOffer["collectCardShop"] = R"([{ "id": "1", "cost": 1, "reward": "Season_Pack2,1" },
        { "id": "2", "cost": 1, "reward": "Season_Pack1,1" }])";
    // The items go into the box under the usual small tables. The tables set below count only from
    // the next start, which again() brings.
    beginSmall();
    for (const char* item : { "Energy_2", "Season_Pack1", "Season_Pack2" })
        RewardBoxManager::Instance().AddRewardItem(MergeLevelType::mainLine, { item, 1 });
    // Now Season7 has a pond for Season_Pack1 only. Season_Pack2 was put in last, but it is passed
    // over and keeps its place without blocking the items behind it. The shop likewise hides offer
    // 1, whose reward is that pack.
    setTables(cards, R"([{ "LootTable_Name": "Lootable_Season7_Pack1", "Item_1": "a", "Chance_1": 1 }])");
    again();
    EXPECT_EQ(next(), "Season_Pack1");
    EXPECT_FALSE(album().CanOpen("Season_Pack2")) << "the shop would sell it";
    ASSERT_EQ(CollectCardShopConfig::Shown().size(), 1);
    EXPECT_EQ(CollectCardShopConfig::Shown()[0]->id, "2");
    // With ponds for Season6 only, no pack of Season7 can be drawn. The season then doesn't run at
    // all, and the box gives the item that is no pack.
    setTables(cards, R"([{ "LootTable_Name": "Lootable_Season6_Pack1", "Item_1": "a", "Chance_1": 1 }])");
    again();
    EXPECT_FALSE(album().IsRunning());
    EXPECT_EQ(next(), "Energy_2");
}

TEST_F(CollectCardTest, APackThatIsGoneGivesNothing)
{
    beginSmall();
    // The callback's false means that the pack couldn't be taken from the bag. The cards must then
    // not reach the album, or one pack could be opened twice.
    EXPECT_TRUE(album().OpenCardPackage("Pack_4", [] { return false; }).isEmpty());
    EXPECT_TRUE(open("Pack_3").isEmpty());
    EXPECT_EQ(album().Found(), 0);
    // The end itself no longer belongs to the season. The running game gets a little more than a
    // second to notice it.
    setClocks(album().EndTime().toMSecsSinceEpoch());
    run(1.1);
    EXPECT_TRUE(open("Pack_4").isEmpty());
    EXPECT_EQ(album().Found(), 0);
}

// ---- Prizes

TEST_F(CollectCardTest, APrizeIsPaidOnce)
{
    beginSmall();
    EXPECT_FALSE(album().ClaimGroupReward("Season7_A", {}));
    // The season has just four cards and a pack holds no card twice, so this one pack completes
    // both pages.
    EXPECT_EQ(open("Pack_4").size(), 4);
    EXPECT_EQ(told, QStringList()); // the player still looks at the cards
    // Opening only notes which pages are complete; this call tells of them, once the player has
    // looked at the cards. The second call must not tell them again. "album" is missing from the
    // list because the prizes of the pages are still unclaimed.
    album().CheckCompleteGroupByOpenPackage();
    album().CheckCompleteGroupByOpenPackage();
    EXPECT_EQ(told, QStringList({ "Season7_A", "Season7_B" }));
    EXPECT_TRUE(album().ClaimGroupReward("Season7_A", {}));
    EXPECT_FALSE(album().ClaimGroupReward("Season7_A", {}));
    // The album's prize waits until the last page's prize is claimed, here that of Season7_B.
    EXPECT_FALSE(album().ClaimFinalReward({}));
    EXPECT_EQ(won(), 10);

    again(); // a prize that still waits is told once more
    album().groupCompleted.listen(nullptr, [this](const QString& group) { told << group; });
    EXPECT_FALSE(album().ClaimGroupReward("Season7_A", {}));
    EXPECT_TRUE(album().ClaimGroupReward("Season7_B", {}));
    EXPECT_TRUE(album().ClaimFinalReward({}));
    EXPECT_FALSE(album().ClaimFinalReward({}));
    // The claim of Season7_A survived the restart, so its 10 gems count once: 10 + 200 + 3000.
    EXPECT_EQ(won(), 3210);
    EXPECT_EQ(held()["Season_Pack1"], 1);
}

TEST_F(CollectCardTest, APageWithoutPrizesLeadsToThatOfTheAlbum)
{
    beginSmall();
    // beginSmall has set the usual prizes, so these replace them afterwards and count from the
    // next start. An empty list still makes a page that can be completed and claimed.
    phone.onOffer["collectCardReward"]
        = R"({ "Season7_A": [], "Season7_B": [], "final": [{ "name": "gems", "num": 9 }] })";
    again();
    findPage("Season7_A");
    findPage("Season7_B");
    run(3);
    // Three popups have to come one after another: one for each page and then the album's. Each is
    // given time for its show before its button is clicked. If a page without prizes got stuck,
    // the album's popup would never come.
    for (int i = 0; i < 3; ++i) {
        auto* page = UISystem::Instance().TryGetUIOnlyOpen<CompletePanel>("UIPanel_CompleteCardGroup");
        if (!page)
            page = UISystem::Instance().TryGetUIOnlyOpen<CompletePanel>("UIPanel_CompleteTotal");
        ASSERT_TRUE(page);
        run(12);
        click(page->btn_Claim);
        run(3);
    }
    EXPECT_EQ(won(), 9);
}

TEST_F(CollectCardTest, WhatIsCompleteIsPaidWhenItsSeasonEnds)
{
    // The season may end while the game is closed or while it is played. Both ways must lead to
    // the same payment, so both go through the same checks.
    for (const bool inPlay : { false, true }) {
        SCOPED_TRACE(inPlay);
        setClocks("2026-03-02T10:00:00Z");
        // Without the old record the second pass starts with an empty album, as the first did.
        phone.landed.clear();
        beginSmall();
        EXPECT_EQ(open("Pack_4").size(), 4);
        album().AddCardByNameAndCount("Joker_Card", 1);
        RewardBoxManager::Instance().AddRewardItem(MergeLevelType::mainLine, { "Season_Pack2", 3 });
        // One prize is claimed by hand and two are left open. The end of the season has to pay
        // exactly the other 3200 gems and not the first 10 again.
        EXPECT_TRUE(album().ClaimGroupReward("Season7_A", {}));
        const QDateTime end = album().EndTime();
        frame();
        if (inPlay) {
            // The clock is set 1.5 seconds before the end. After one second the season still runs;
            // after 2.5 seconds it is over and the open prizes have been paid, so neither can be
            // claimed any more.
            setClocks(end.toMSecsSinceEpoch() - 1500);
            run(1);
            EXPECT_TRUE(album().IsRunning());
            run(1.5);
            EXPECT_FALSE(album().IsRunning());
            EXPECT_FALSE(album().ClaimGroupReward("Season7_B", {}));
            EXPECT_FALSE(album().ClaimFinalReward({}));
            EXPECT_EQ(won(), 3210);
        }
        // Ten days of a cycle of 30 leave a break of 20 days. Each start may find the old record
        // again, so each has to show the same gems: a prize paid at the first start must not be
        // paid at a later one.
        for (const int day : { 0, 1, 20, 21 }) { // the next season begins on day 20
            againAt(end.addDays(day).addSecs(1));
            EXPECT_EQ(album().IsRunning(), day >= 20);
            EXPECT_EQ(won(), 3210);
            EXPECT_EQ(held()["Season_Pack1"], 1) << "on day " << day; // a pack among the prizes is for the next album
            // Packs that were left over from the season go with it, unlike the one that came as a
            // prize.
            EXPECT_EQ(held()["Season_Pack2"], 0);
        }
        // On day 21 the next round runs, with an empty album: no cards, no joker and no claimed
        // pages.
        EXPECT_EQ(album().Found(), 0);
        EXPECT_FALSE(album().HasJokeyCard());
        EXPECT_FALSE(album().IsClaimed("Season7_A"));
    }
}

// Without a network the phone's clock may show any time, and the dates that come from afar may be wrong.
TEST_F(CollectCardTest, AnAlbumOutlastsWrongDates)
{
    const auto right = [this] { setSeason("Season7", "2026-03-01", 10, 30); };
    // Returns a function instead of setting the dates at once, because beginSmall sets the right
    // dates for each case and would undo them.
    const auto wrong = [this](const char* season, const char* start, int days) {
        return [=, this] { setSeason(season, start, days); };
    };
    // Each case is one start with a wrong clock or wrong data. Rounds begin every 30 days, so
    // March 28, 2027 falls into the one that begins on March 26, and a season seems to run
    // although the player's own round should be long over. With a length of 1 day the season would
    // have ended on March 2 at midnight, ten hours before the start.
    const struct {
        const char* now;
        std::function<void()> setDates;
        bool isRunning = false;
    } cases[] {
        { "2020-01-01T00:00:00Z", right },
        { "2026-03-04T00:00:00Z", right, true }, // the joker has ended
        { "2026-03-12T00:00:00Z", right },
        { "2027-03-28T00:00:00Z", right, true },
        { "2026-03-02T10:00:00Z", wrong("Season7", "2026-03-01", 1) },
        { "2026-03-02T10:00:00Z", wrong("Season7", "2026-03-02", 10), true },
        { "2026-03-02T10:00:00Z", wrong("Season8", "2026-03-01", 10), true },
        { "2026-03-02T10:00:00Z", wrong("Season9", "2026-03-01", 10) }, // there are no cards for Season9 yet
        { "2026-03-02T10:00:00Z", [this] { phone.onOffer["collectCard"] = "[{"; } },
        { "2026-03-02T10:00:00Z", [this] { phone.onOffer.remove("collectCardReward"); } },
    };
    for (const auto& one : cases) {
        SCOPED_TRACE(testing::Message() << "case " << &one - cases);
        setClocks("2026-03-02T10:00:00Z");
        phone.landed.clear();
        beginSmall();
        findPage("Season7_A");
        album().AddCardByNameAndCount("Joker_Card", 1);
        RewardBoxManager::Instance().AddRewardItem(MergeLevelType::mainLine, { "Season_Pack2", 3 });
        one.setDates();
        // This start sees the wrong state. It must neither pay nor throw away anything for good,
        // whatever it shows meanwhile.
        againAt(timeFrom(one.now));
        EXPECT_EQ(album().IsRunning(), one.isRunning);

        right();
        // The last case has removed the prizes, so they are given back along with the right dates.
        phone.onOffer["collectCardReward"] = prizes;
        againAt(timeFrom("2026-03-02T12:00:00Z"));
        // Cards, joker and packs are all back. The prize can still be claimed and brings 10 gems,
        // so the wrong start didn't pay it in advance.
        EXPECT_EQ(album().Found(), 2);
        EXPECT_TRUE(album().HasJokeyCard());
        EXPECT_EQ(held()["Season_Pack2"], 3);
        album().ClaimGroupReward("Season7_A", {});
        EXPECT_EQ(won(), 10);

        // The next round began on March 31. The old album is settled now, and its claimed prize
        // isn't paid a second time.
        againAt(timeFrom("2026-04-01T00:00:00Z")); // now the season has really ended
        EXPECT_EQ(album().Found(), 0);
        EXPECT_FALSE(album().HasJokeyCard());
        EXPECT_EQ(held()["Season_Pack2"], 0);
        EXPECT_EQ(won(), 10);
    }
}

// The prize's popup has nothing to show, and closes at once.
TEST_F(CollectCardTest, APrizeThatNobodyKnowsCostsNoAlbum)
{
    beginSmall();
    findPage("Season7_A");
    // Season8's only page gets a prize that the game has no item for. Completing that page must do
    // no harm to the album of Season7, which has to come back with its two cards after two changes
    // of season.
    phone.onOffer["collectCardReward"] = R"({ "Season8_A": [{ "name": "NotThere_1", "num": 1 }] })";
    setSeason("Season8", "2026-03-01", 10);
    again();
    findPage("Season8_A");
    setSeason("Season7", "2026-03-01", 10, 30);
    again();
    EXPECT_EQ(album().Found(), 2);
}

// ---- Jokers

TEST_F(CollectCardTest, AJokerBecomesWhatItMay)
{
    beginSmall();
    // Moves the clock on by whole hours without running the game, so a joker can end with nothing
    // but the clock to show it.
    const auto wait = [](int hours) { setClocks(clocks().server.now() + hours * 3'600'000ll); };
    const QDateTime first = TimeManager::ServerUtcNow();
    EXPECT_FALSE(album().ExchangeJokeyToCard(false, "Season7_A_1"));
    album().AddCardByNameAndCount("Joker_Card", 1);
    // A plain joker refuses an empty name, a page, an unknown card, a golden card, a card of
    // another season, a joker and a pack. No refusal may use it up: both plain jokers are still
    // there for the exchanges below.
    for (const char* none : { "", "Season7_A", "Season7_A_9", "Season7_B_2", "Season8_A_1", "Joker_Card", "Pack_1" })
        EXPECT_FALSE(album().ExchangeJokeyToCard(false, none)) << none;
    EXPECT_FALSE(album().ExchangeJokeyToCard(true, "Season7_A_1"));
    wait(10);
    album().AddCardByNameAndCount("Joker_Card", 1);
    album().AddCardByNameAndCount("Joker_GoldenCard", 1);
    wait(15); // all jokers of a kind last as long as the newest
    // A joker lasts 24 hours. The first came at hour 0 and the second at hour 10, and now it is
    // hour 25. Alone, the first would be gone; with the second, both last until hour 10 + 24 = 34.
    EXPECT_NEAR(first.secsTo(album().GetRecentJokeyCardLeftTime()), 34 * 3600, 1);
    EXPECT_TRUE(album().ExchangeJokeyToCard(false, "Season7_A_1"));
    EXPECT_TRUE(album().ExchangeJokeyToCard(true, "Season7_B_2"));
    EXPECT_EQ(album().GetRecentJokeyCardName(), "Joker_Card");
    EXPECT_TRUE(album().ExchangeJokeyToCard(false, "Season7_A_1"));
    EXPECT_EQ(album().Count("Season7_A_1"), 2);
    EXPECT_FALSE(album().HasJokeyCard());

    // The plain joker has 1 hour left when the golden one comes with 24, so the one that ends
    // first is named, not the one that came last.
    album().AddCardByNameAndCount("Joker_Card", 1);
    wait(23);
    album().AddCardByNameAndCount("Joker_GoldenCard", 1);
    again();
    EXPECT_EQ(album().GetRecentJokeyCardName(), "Joker_Card");
    wait(2);
    again(); // a start drops the joker that has ended, or a later one would bring it back
    // Exactly two exchanges may succeed. A third would mean that the ended joker had been kept and
    // got new time from these two.
    album().AddCardByNameAndCount("Joker_Card", 2);
    EXPECT_TRUE(album().ExchangeJokeyToCard(false, "Season7_A_1"));
    EXPECT_TRUE(album().ExchangeJokeyToCard(false, "Season7_A_1"));
    EXPECT_FALSE(album().ExchangeJokeyToCard(false, "Season7_A_1"));
}

// ---- The team, and stars

struct TestTeam : CardTeam {
    // Takes the place of the game's team and passes its news on to the album. The destructor takes
    // it away again, so nothing can reach a team that no longer exists.
    TestTeam()
    {
        setUpstairs<CardTeam>(this);
        cardLeft.listen(nullptr, [](auto& gone) { album().CardLeft(gone); });
    }
    ~TestTeam() override { setUpstairs<CardTeam>(nullptr); }
    bool IsInLeague() const override { return isIn; }
    // One request is enough to start the wait, so a second AskForCard has to be held back by the
    // album.
    bool IsRequestInCD() const override { return asked.size() > 0; }
    void RequestCard(const QString& card) override { asked << card; }
    void SendCardToLeague(const QString& card) override { sent << Parting { card, album().AlbumName(), true }; }
    QList<Parting> OnTheirWay() const override { return sent; }
    // The gift leaves the list before the album hears of it. Otherwise the album could count it
    // both as gone and as still on its way.
    void arrives(int gift) { cardLeft(sent.takeAt(gift)); }
    bool isIn = true;
    QStringList asked;
    QList<Parting> sent;
};

TEST_F(CollectCardTest, ACardLeavesWhenTheTeamHasIt)
{
    beginSmall();
    TestTeam team;
    for (const char* card : { "Season7_A_1", "Season7_A_2", "Season7_B_2" })
        album().AddCardByNameAndCount(card, 3);
    EXPECT_FALSE(album().CanSend("Season7_B_2")); // golden cards stay
    EXPECT_FALSE(album().CanSend("Season7_B_1"));
    // Sending only promises the card. Count stays 3 until the team has it, while Spare is 3 - 1
    // that stays - 1 on its way = 1. The day's count includes the promise at once, so quick
    // sending can't pass the limit.
    album().SendCard("Season7_A_1");
    EXPECT_EQ(album().Count("Season7_A_1"), 3);
    EXPECT_EQ(album().Spare("Season7_A_1"), 1) << "one is promised";
    EXPECT_EQ(album().HasSendCountToday(), 1);
    album().SendCard("Season7_A_2");
    album().SendCard("Season7_A_2");
    ASSERT_EQ(team.sent.size(), 2) << "two a day, with those on their way";
    // The list holds Season7_A_1 and then Season7_A_2, so index 1 is the second card, and only
    // that one may leave the album.
    team.arrives(1);
    EXPECT_EQ(album().Count("Season7_A_1"), 3);
    EXPECT_EQ(album().Count("Season7_A_2"), 2);
    // The gift vanishes from the list without having arrived. The album reads what is on its way
    // from the team, so the spare card and one of the day's two sendings are free again.
    const CardTeam::Parting lost = team.sent.takeLast();
    EXPECT_EQ(album().Spare("Season7_A_1"), 2) << "it was never sent";
    EXPECT_TRUE(album().CanSend("Season7_A_1"));
    album().CardLeft({ lost.card, "Season6", true });
    EXPECT_EQ(album().Count("Season7_A_1"), 3) << "of another album";
    album().SendCard("Season7_A_1");
    team.arrives(0);
    EXPECT_EQ(album().Count("Season7_A_1"), 2);
    EXPECT_EQ(album().HasSendCountToday(), 2);
    EXPECT_FALSE(album().CanSend("Season7_A_1"));
    passDays(1);
    EXPECT_TRUE(album().CanSend("Season7_A_1"));
    team.isIn = false;
    EXPECT_FALSE(album().CanSend("Season7_A_1"));
    EXPECT_FALSE(album().CanRequest("Season7_B_1"));
    team.isIn = true;

    // Unlike sending, ReduceCard may take the last copy too, but never more than there are.
    EXPECT_TRUE(album().ReduceCard("Season7_A_1", 2));
    EXPECT_FALSE(album().ReduceCard("Season7_A_1", 1));
    // Season7_A_1 was given away, but still counts as found.
    for (const char* card : { "Season7_A_1", "Season7_B_1", "Season7_B_1" })
        album().AskForCard(card);
    // Of the three requests one gets through: the first is for a card that was found before, and
    // the third falls into the wait after the second.
    EXPECT_EQ(team.asked, QStringList("Season7_B_1"));
}

TEST_F(CollectCardTest, SpareCardsBecomeStars)
{
    beginSmall();
    album().AddCardByNameAndCount("Season7_A_2", 3);
    // The card's rarity is 3, so each spare brings 3 stars. Three copies give two spares and 6
    // stars; the last copy stays, so the third call is refused.
    EXPECT_TRUE(album().ChangeCardToScore("Season7_A_2"));
    EXPECT_TRUE(album().ChangeCardToScore("Season7_A_2"));
    EXPECT_FALSE(album().ChangeCardToScore("Season7_A_2"));
    EXPECT_EQ(album().curScore(), 6);
    EXPECT_FALSE(album().SpendScore(7));
    // A negative price would add stars, so it is refused just like one that is too high.
    EXPECT_FALSE(album().SpendScore(-7));
    EXPECT_TRUE(album().SpendScore(5));
    again();
    EXPECT_EQ(album().curScore(), 1);

    album().AddCardByNameAndCount("Season7_A_2", 3);
    setClocks(album().EndTime().toMSecsSinceEpoch());
    run(1.1); // the album's panel may still be open
    EXPECT_FALSE(album().ChangeCardToScore("Season7_A_2"));
    EXPECT_FALSE(album().SpendScore(1));
}

// ---- Saving

static const QString record
    = R"({"startTime":"3/1/2026 12:00:00 AM +00:00","season":"Season1","totalCards":"{\"Season1_Tea, & Café\":2,)"
      R"(\"Season1_Town_1\":12,\"Season1_Town_2\":0,\"Season1_Wild_3\":1}",)"
      R"("lastSendTime":"3/2/2026 9:00:00 AM +00:00","sendCountToday":1,)"
      R"("jokeyCard":"[{\"jName\":\"Joker_Card\",\"jStartTime\":\"3/2/2026 8:00:00 AM +00:00\"}]",)"
      R"("isShowDontHave":false,"claimProgress":"{\"Season1_Town\":true}","claimFinal":false,)"
      R"("newCard":"[\"Season1_Town_2\",\"Season1_Wild_3\"]","score":34})";

TEST_F(CollectCardTest, TheRecordKeepsItsForm)
{
    phone.landed["SaveKey_CollectCard"] = record;
    restart(phone.landed);
    EXPECT_EQ(album().Count("Season1_Town_1"), 12);
    // A count of 0 still means found: the card was given away, but its place in the album stays
    // filled.
    EXPECT_TRUE(album().Has("Season1_Town_2"));
    EXPECT_EQ(album().HasSendCountToday(), 1);
    EXPECT_EQ(album().GetRecentJokeyCardName(), "Joker_Card");
    EXPECT_FALSE(album().IsOnlyShowDontHaveCard());
    EXPECT_TRUE(album().IsClaimed("Season1_Town"));
    EXPECT_TRUE(album().IsOwnNewThisGroup("Season1_Wild"));
    EXPECT_EQ(album().curScore(), 34);
    // Reading and writing must give back the same text, character by character: the order of the
    // keys, the form of the dates, and the lists that are stored as text within the text.
    EXPECT_EQ(phone.now["SaveKey_CollectCard"].toString(), record);
    EXPECT_FALSE(phone.now.contains("SaveKey_CollectCard_damaged"));

    // Marking a page as seen touches only its own cards, so the new card of Season1_Town stays
    // new.
    album().TrySetCardNotNew("Season1_Wild");
    EXPECT_TRUE(album().IsNewCard("Season1_Town_2"));
    EXPECT_FALSE(album().IsNewCard("Season1_Wild_3"));
}

// Wherever the record is cut off or damaged, all that is whole stays.
TEST_F(CollectCardTest, DamageCostsWhatIsDamaged)
{
    begin();
    // Takes away any trouble noted at the start, so that the last check sees only what the loop
    // has caused.
    while (nextTrouble() != SavingTrouble::None) {}
    for (int place = 1; place < record.size(); ++place)
        for (const bool isCut : { true, false }) {
            // Each place is tried in two ways: the rest is cut off, or one character is replaced
            // by a control character, which JSON forbids within a string.
            const QString left = isCut ? record.left(place) : QString(record).replace(place, 1, '\x1');
            album().SetSaveDataFromFirestore(left);
            // Asks for a value only if its whole text is still in the damaged record. The texts
            // include the sign that follows the value: if 12 is cut to 1, the 1 looks like a
            // number, but only the comma proves that it is complete.
            const auto expectWhole = [&](const QString& text, int now, int then) {
                const bool isWhole = left.contains(text);
                EXPECT_TRUE(now == then || !isWhole) << left.toStdString();
            };
            expectWhole(R"(\"Season1_Town_1\":12,)", album().Count("Season1_Town_1"), 12);
            expectWhole(R"(\"Season1_Wild_3\":1})", album().Count("Season1_Wild_3"), 1);
            expectWhole(R"(\"Season1_Town\":true})", album().IsClaimed("Season1_Town"), true);
            expectWhole(R"("score":34})", album().curScore(), 34);
            // The damaged text is kept exactly as it came. It is removed after the check, so that
            // the next round can't pass with the copy of this one.
            EXPECT_EQ(phone.now["SaveKey_CollectCard_damaged"].toString(), left);
            phone.now.remove("SaveKey_CollectCard_damaged");
            const QString mended = phone.now["SaveKey_CollectCard"].toString();
            // The mended record is read once more. It has to stay as it is and count as whole, or
            // every start would mend it again.
            album().SetSaveDataFromFirestore(mended);
            EXPECT_EQ(phone.now["SaveKey_CollectCard"].toString(), mended);
            EXPECT_FALSE(phone.now.contains("SaveKey_CollectCard_damaged"));
        }
    EXPECT_EQ(nextTrouble(), SavingTrouble::Damaged); // the player is told
}
