// The seasons of the fair: how they follow each other by whatever the phone's clock says, and what their points open.
#include "app/savegame/PlayerFirestoreData.h"
#include "base/SaveUtils.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/menu/pages/BranchItem.h"
#include "game/seasons/boards/BranchSystem.h"
#include "game/shell/GameManager.h"
#include "tests/support/PhoneGame.h"

using L = MergeLevelType;
using enum RewardLadder::Side;

// Plays the fair's seasons through kills, clock changes and copies from the cloud, with a small
// reward table of its own. The constructor sets that table and starts the game once; after that a
// test gains points, claims gifts and goes on with again() or againOn(). Both save a frame first
// and then restart from phone.landed, so what is checked afterwards has gone through the save. The
// helpers ask for the current board at the moment of the call, so after a change of season they
// act on the new one.
struct Branch : PhoneGameTest {
    Branch() // begins at ten in the morning
    {
        Json::Array steps;
        for (const char* season : { "SpurLine4", "SpurLine5", "SpurLine6", "SpurLine7", "SpurLine8" })
            for (const auto& [points, gift] : { std::pair(20, "gems,1,"), { 60, "gems,2,Rare" }, { 100, "gems,4," } })
                steps.push_back(Json::Object { { "ActivityType", season }, { "CountPoints", QString::number(points) },
                    { "Reward1", gift }, { "Reward2", "DynamicReward_3,1," }, { "CardReward2", "Season_Pack1,1," } });
        // A row whose points can't be read as a number. The tests count on three gifts for this
        // season, at 20, 60 and 100, so it must add none.
        steps.push_back(
            Json::Object { { "ActivityType", "SpurLine4" }, { "CountPoints", "soon" }, { "Reward1", "gems,9," } });
        setTables(Json::Object { { "MergeSpurLineReward", steps } });
        // Taken before the game's first run, so that a test can begin anew under another clock.
        newPhone = phone.landed;
        begin();
    }
    void begin() override
    {
        loadGame();
        connect();
    }
    void again()
    {
        frame();
        restart(phone.landed);
    }
    void againOn(const QString& device, const QString& server = {})
    {
        // The frame comes before the clocks change, so that the old session is saved by its own
        // time.
        frame();
        setClocks(server.isEmpty() ? device : server);
        // Set after setClocks, so that the phone's clock can differ from the server's.
        clocks().device.set(timeFrom(device).toMSecsSinceEpoch());
        restart(phone.landed);
    }

    static BranchSystem& season() { return BranchSystem::Instance(); }
    static void gain(int points, L board = season().Board()) // gains points with this board open
    {
        // Points count for the season only while its own board is the current one.
        MergeLevelManager::Instance().ChangeMergeLevelByLevelType(board);
        GameManager::Instance().GiveRewardItem({ "SubEXP", points }, "test", {});
    }
    static bool claim(int points) { return season().ClaimReward(season().Board(), points, Free, {}); }
    static qint64 gems() { return owned()["gems"]; }
    Phone::Values newPhone;
};

// The first season begins on 2 March at ten and counts calendar days: the 2nd, 3rd and 4th. It is
// over at midnight though fewer than 72 hours have passed, the 5th is a pause, and a start on the
// 6th begins the next. The rows are played one after another on the same phone, so each builds on
// those before it; after the fifth season the turn comes back to the first.
TEST_F(Branch, EachLastsThreeDaysAndTheNextOneComesWithAStartOnTheDayAfter)
{
    struct Case {
        const char* time;
        L board;
        bool runs;
    };
    for (const auto& [time, board, runs] : {
             Case { "2026-03-02T23:59:59Z", L::branch_SpurLine4, true },
             { "2026-03-04T23:59:59Z", L::branch_SpurLine4, true },
             { "2026-03-05T00:00:01Z", L::branch_SpurLine4, false },
             { "2026-03-05T23:59:00Z", L::branch_SpurLine4, false },
             { "2026-03-06T07:00:00Z", L::branch_SpurLine5, true },
             { "2026-05-20T07:00:00Z", L::branch_SpurLine6, true }, // the next in turn, however many were missed
             { "2026-05-25T07:00:00Z", L::branch_SpurLine7, true },
             { "2026-05-30T07:00:00Z", L::branch_SpurLine8, true },
             { "2026-06-04T07:00:00Z", L::branch_SpurLine4, true },
         }) {
        againOn(time, "2026-03-02T10:00:00Z"); // the server's clock has no say
        EXPECT_EQ(season().Board(), board) << time;
        EXPECT_EQ(season().IsRunning(board), runs) << time;
        EXPECT_EQ(season().CanEnter(board), runs) << time;
    }
    // Only the clock moves here, without a restart. The season begun on 4 June is over by now, yet
    // the board must stay.
    setClocks("2026-06-09T07:00:00Z");
    EXPECT_EQ(season().Board(), L::branch_SpurLine4) << "never in play";
}

TEST_F(Branch, AClockThatWasAheadCostsNoMonths)
{
    setClocks("2027-01-10T10:00:00Z");
    restart(newPhone);
    gain(70);
    claim(20);
    againOn("2026-03-02T12:00:00Z");
    // The season was begun in January 2027. Once the clock is right it gets three days from 2
    // March, while its points and the claimed gift stay.
    EXPECT_EQ(season().End(season().Board()), timeFrom("2026-03-05T00:00:00Z"));
    EXPECT_EQ(season().ReturnCurScore(season().Board()), 70);
    EXPECT_FALSE(claim(20));
    EXPECT_TRUE(claim(60));
}

TEST_F(Branch, AClockThatWasAheadHasEndedNothing)
{
    againOn("2026-03-05T10:00:00Z");
    EXPECT_TRUE(season().HasConsolation());
    againOn("2026-03-02T12:00:00Z");
    EXPECT_FALSE(season().HasConsolation()) << "it can still be played";

    againOn("2026-03-04T10:00:00Z");
    gain(100);
    for (int points : { 20, 60, 100 })
        claim(points);
    againOn("2026-03-02T12:00:00Z");
    EXPECT_FALSE(season().CanEnter(season().Board())) << "nothing is left there";
    // The win came while the clock showed the 4th. The next season is there on the 3rd already, so
    // the wait counts from the corrected date.
    againOn("2026-03-03T00:10:00Z");
    EXPECT_EQ(season().Board(), L::branch_SpurLine5);
}

TEST_F(Branch, AWrongClockCostsNoSeasonThatIsInProgress)
{
    // A month ahead, just far enough ahead for the next season, and years behind. The rounds go on
    // with the same season, so the points grow from 30 to 60 and 90, and the claim at 20 succeeds
    // in the first round only.
    for (const char* wrong : { "2026-04-10T10:00:00Z", "2026-03-07T10:00:00Z", "2020-01-01T10:00:00Z" }) {
        const L board = season().Board();
        gain(30);
        claim(20);
        auto& things = MergeLevelManager::Instance().Find(board)->storePackList;
        things.insert(MergeItemData::Create("Pumpkin_7"));
        const int points = season().ReturnCurScore(board);
        const auto end = season().End(board);
        againOn(wrong);
        againOn("2026-03-03T10:00:00Z");
        EXPECT_EQ(season().Board(), board) << wrong;
        EXPECT_EQ(season().End(board), end) << wrong;
        EXPECT_EQ(season().ReturnCurScore(board), points) << wrong;
        EXPECT_FALSE(claim(20)) << wrong;
        EXPECT_GT(MergeLevelManager::Instance().ReturnItemNumByPrefabName("Pumpkin_7", board), 0) << wrong;
    }
    againOn("2026-03-06T10:00:00Z");
    EXPECT_EQ(season().Board(), L::branch_SpurLine5);
}

TEST_F(Branch, AWrongClockThatLeadsBackToAWonSeasonCostsNotTheNextOne)
{
    gain(100);
    for (int points : { 20, 60, 100 })
        claim(points);
    againOn("2026-03-05T10:00:00Z");
    ASSERT_EQ(season().Board(), L::branch_SpurLine5);
    gain(30);
    // This is before even the won season began. Back on the 6th, the season begun on the 5th is in
    // its second day, so its 30 points must still be there.
    againOn("2026-03-01T10:00:00Z");
    againOn("2026-03-06T10:00:00Z");
    EXPECT_EQ(season().Board(), L::branch_SpurLine5);
    EXPECT_EQ(season().ReturnCurScore(season().Board()), 30);
}

TEST_F(Branch, BadgesOpenGiftsAndTheLastOneEndsIt)
{
    const L board = season().Board();
    const qint64 before = gems();
    gain(30, L::daily1);
    EXPECT_EQ(season().ReturnCurScore(board), 0) << "they count on its own board alone";
    gain(20);
    EXPECT_EQ(season().Score(board).target, 20);
    EXPECT_FALSE(claim(60));
    EXPECT_TRUE(claim(20));
    EXPECT_EQ(season().Score(board).target, 60);
    again(); // killed as soon as the frame was saved
    EXPECT_FALSE(claim(20));
    EXPECT_EQ(gems(), before + 1);
    EXPECT_TRUE(season().IsRare(board, 60, 0));

    // This makes 520 points, far beyond the last gift. The gift at 100 can be claimed before the
    // one at 60, and the season stays open until both are taken: 1 + 4 + 2 gems make 7.
    gain(500);
    EXPECT_TRUE(claim(100));
    EXPECT_TRUE(season().IsOpen(board));
    EXPECT_TRUE(claim(60));
    EXPECT_EQ(gems(), before + 7);
    EXPECT_FALSE(season().CanEnter(board));
    EXPECT_EQ(BranchItem::OpenSeason(), board) << "it says so";
    again();
    EXPECT_EQ(season().Board(), board);
    EXPECT_FALSE(season().HasConsolation());
    againOn("2026-03-03T00:10:00Z");
    EXPECT_EQ(season().Board(), L::branch_SpurLine5);
    EXPECT_EQ(season().ReturnCurScore(season().Board()), 0);
    EXPECT_EQ(season().GetCurrentIndex(season().Board()), 0);
    againOn("2026-03-06T00:10:00Z");
    EXPECT_EQ(BranchItem::OpenSeason(), L::none) << "that one wasn't won";
}

TEST_F(Branch, WhatAGiftStandsForIsChosenOnce)
{
    // The table names this reward only as DynamicReward_3; the track gives a real item in its
    // place.
    const auto second = [] { return season().Track(season().Board()).steps[1].rewards[Free].value(1).name; };
    const QString chosen = second();
    EXPECT_FALSE(chosen.startsWith("Dynamic"));
    for (int i = 0; i < 5; ++i) {
        again();
        EXPECT_EQ(second(), chosen);
    }
}

// Each round is one season: play on its first day, miss it by the pause on day + 3, start the next
// on day + 4. Below level 10 nothing is owed, and whoever claimed a gift gets no consolation. The
// 10 points of the last case reach no gift; with 20 the gift itself would be given instead.
TEST_F(Branch, WhoMissedOneThatWasOpenIsConsoledOnce)
{
    struct Case {
        int level;
        bool hasClaimed, isDue;
    };
    const auto march = [](int day) { return QString("2026-03-%1T08:00:00Z").arg(day, 2, 10, QChar('0')); };
    const auto coins = [] { return held()["Coins_2"]; };
    int day = 2;
    for (const auto& [level, hasClaimed, isDue] :
        { Case { 9, false, false }, { 10, true, false }, { 10, false, true } }) {
        TaskGoalsManager::Instance().SetSaveDataFromFirestore(Json::Object { { "level", level } });
        again();
        gain(hasClaimed ? 20 : 10);
        EXPECT_EQ(claim(20), hasClaimed);
        againOn(march(day + 3));
        EXPECT_EQ(season().HasConsolation(), isDue) << level;
        EXPECT_EQ(season().LastRewardList().size(), isDue ? 6 : 0);
        const qint64 before = coins();
        // Asked for twice in one session, then again after a copy from the cloud and a restart.
        // The coins may rise by one at most, so the copy has to carry the payment, too.
        season().PayConsolation({});
        season().PayConsolation({});
        PlayerFirestoreData::FirestoreDataToLocalData(
            Json::parse(PlayerFirestoreData::LocalToFirestoreJson().toUtf8())); // as a second phone gets it
        again();
        season().PayConsolation({});
        EXPECT_EQ(coins(), before + isDue);
        againOn(march(day += 4));
        EXPECT_FALSE(season().HasConsolation());
    }
    againOn(march(day + 3));
    ASSERT_TRUE(season().HasConsolation());
    const qint64 before = coins();
    againOn(march(day + 4)); // the consolation comes by itself if nobody has fetched it
    EXPECT_EQ(coins(), before + 2) << "one is for the day's event, which was missed, too";
}

TEST_F(Branch, WhatWasReachedAndNotClaimedIsGivenOnceItIsOver)
{
    // On the second date another season runs.
    for (const char* back : { "2026-03-05T08:00:00Z", "2026-03-30T08:00:00Z" }) {
        // These points reach the gifts at 20 and 60. The first is claimed, the second is given
        // after the end, which makes 1 + 2 gems; the one at 100 stays out.
        gain(70);
        const qint64 before = held()["gems"];
        EXPECT_TRUE(claim(20));
        againOn(back);
        EXPECT_FALSE(season().HasConsolation());
        for (int i = 0; i < 2; ++i) // killed before the popup was opened
            again();
        EXPECT_EQ(held()["gems"], before + 1 + 2);
        againOn("2026-03-10T08:00:00Z");
    }
}

TEST_F(Branch, CardsThatWereReachedAreGivenAsCards)
{
    phone.Offer({ "collectCardReward" });
    phone.onOffer["collectCard"]
        = R"([{"season": "Season1", "startTime": "2026-03-01Z", "lastDay": 42, "startLevel": 10}])";
    again();
    gain(20);
    const Rewards promised = season().Track(season().Board()).steps[0].rewards[Free];
    // Without a pack in the promise the comparison below would say nothing about cards.
    ASSERT_EQ(promised.last().name, "Season_Pack1");
    Goods expected = held();
    expected.Add(promised);
    againOn("2026-03-05T08:00:00Z");
    again();
    EXPECT_EQ(held(), expected);
}

TEST_F(Branch, WhoReachesItsLevelLateHasAllItsDays)
{
    TaskGoalsManager::Instance().SetSaveDataFromFirestore(Json::Object { { "level", 9 } });
    againOn("2026-03-04T22:00:00Z");
    auto& line = TaskGoalsManager::Instance();
    line.SetSaveDataFromFirestore(Json::Object { { "level", 10 } });
    line.changeLevelAction(10);
    // The level was reached on the 4th, so the days count from there and the 6th is the last one.
    // Counted from the 2nd, the season would be over.
    againOn("2026-03-06T08:00:00Z");
    EXPECT_FALSE(season().HasConsolation());
    EXPECT_TRUE(season().CanEnter(L::branch_SpurLine4));
}

TEST_F(Branch, DamageCostsWhatIsDamaged)
{
    gain(70);
    claim(20);
    SaveUtils::SetString("CurVersionTime", "3/2/20");
    // Cut off after the first number. The 20 must still count as claimed, and the next claim must
    // write a whole list again.
    SaveUtils::SetString("Branch_ClaimedRewards", "[20,");
    again();
    EXPECT_EQ(season().Board(), L::branch_SpurLine4);
    EXPECT_TRUE(season().IsRunning(season().Board()));
    EXPECT_FALSE(claim(20));
    EXPECT_TRUE(claim(60));
    EXPECT_EQ(SaveUtils::GetString("Branch_ClaimedRewards"), "[20,60]");
}

TEST_F(Branch, ASecondPhoneGoesOnWithIt)
{
    gain(70);
    claim(20);
    frame();
    const Json copy = Json::parse(PlayerFirestoreData::LocalToFirestoreJson().toUtf8());
    const Phone::Values first = phone.landed;

    againOn("2026-03-06T08:00:00Z"); // the second phone, where another season has begun
    gain(100);
    setClocks("2026-03-03T08:00:00Z");
    PlayerFirestoreData::FirestoreDataToLocalData(copy);
    again();
    EXPECT_EQ(season().Board(), L::branch_SpurLine4);
    EXPECT_EQ(season().ReturnCurScore(season().Board()), 70);
    EXPECT_FALSE(claim(20));
    EXPECT_TRUE(claim(60));
    // Branch_ClaimedRewards isn't compared, as the claim at 60 has just changed it.
    for (const char* key : { "Branch_Point", "CurVersionTime", "currentVerson" })
        EXPECT_EQ(phone.now[key], first[key]) << key;
}
