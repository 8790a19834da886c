// Andrew's belt without its screen: who plays it, what it pays, and what a table may say.
#include "app/savegame/PlayerFirestoreData.h"
#include "engine/run/Random.h"
#include "game/seasons/quick/RotateMergeManager.h"
#include "game/shell/rewards/OwedRewards.h"
#include "tests/support/BeltPlayer.h"
#include "tests/support/Mainline.h"
#include "tests/support/OwnTable.h"

struct BeltTest : MainlineTest {
    BeltTest() { start(); }
    void start()
    {
        setClocks("2026-12-01T10:00:00Z");
        line().SetSaveDataFromFirestore(Json::Object { { "level", 40 }, { "keptOpen", "" } });
        restartGame();
    }
    static RotateMergeManager& belt() { return RotateMergeManager::Instance(); }
    static bool win(RotateMergeRun& run)
    {
        while (!run.IsWon() && run.Deliver(put(BoardCell(1, 1), run.goalItemDef()->PrefabName))) {}
        return run.IsWon();
    }
    static Json owed() { return OwedRewards::Instance().GetSaveDataToFirestore(); }
};

// "build/t_game_seasons --gtest_filter=BeltTest.*Runs*" prints what each run takes.
TEST_F(BeltTest, MostWinTheirRunsAndWhoIsGoodIsDoneMuchEarlier)
{
    constexpr int runs = 100;
    std::puts("level  player   won  seconds  goods  dishes");
    for (const auto& row : RotateMergeDefinition::All()) {
        const auto play = [&](const char* name, const BeltPlayer::Habits& habits) {
            int won = 0, goods = 0;
            QList<double> seconds;
            for (int i = 0; i < runs; ++i) {
                const auto run = RotateMergeRun::Begin(row, row.startLevel);
                seconds << BeltPlayer(*run, habits).Play();
                won += run->IsWon();
                goods += row.firstItemCount - run->leftItemCount();
                EXPECT_EQ(run->goalList().size(), row.goalCount);
            }
            std::ranges::sort(seconds);
            std::printf("%5d  %-6s  %3d%%  %7.0f  %5d  %6d\n", row.startLevel, name, 100 * won / runs,
                seconds[runs / 2], goods / runs, row.goalCount);
            return std::pair(won, seconds[runs / 2]);
        };
        chance().seed(row.startLevel);
        const auto [slowWins, slow] = play("slow", { .tap = 1.8, .drag = 3, .sees = .3 });
        const auto [usualWins, usual] = play("usual", { .tap = 1.2, .drag = 2, .sees = .6 });
        const auto [goodWins, good] = play("good", { .tap = .7, .drag = 1.1, .sees = .9 });
        EXPECT_GT(slowWins, (row.startLevel == belt().GetOpenLv() ? .85 : .6) * runs);
        EXPECT_GT(usualWins, .95 * runs);
        EXPECT_TRUE(usual > 60 && usual < 120) << usual;
        EXPECT_LT(good, .8 * usual);
    }
}

TEST_F(BeltTest, ItsPrizeComesOnceADayWhateverTheClockDoes)
{
    auto run = belt().Begin();
    ASSERT_TRUE(run && win(*run));
    EXPECT_EQ(owed()[0]["rewards"][0]["name"].toQString(), run->reward().name);
    EXPECT_FALSE(win(*run) && run->Deliver(put({ 1, 1 }, "Desserts_8")));
    EXPECT_EQ(owed().array().size(), 1);

    EXPECT_TRUE(belt().IsUnlocked());
    EXPECT_EQ(belt().NextDay(), QDateTime::fromString("2026-12-02T00:00:00Z", Qt::ISODate));
    for (const auto& [time, isOpen] : std::initializer_list<std::pair<const char*, bool>> {
             { "2026-12-01T23:59:59Z", false }, { "2026-11-30T10:00:00Z", false }, { "2026-12-02T00:00:00Z", true } }) {
        setClocks(time);
        restartGame();
        EXPECT_EQ(belt().IsOpen(), isOpen) << time;
        EXPECT_EQ(belt().Begin() != nullptr, isOpen) << time;
    }

    setClocks("2026-12-02T23:59:00Z");
    run = belt().Begin();
    setClocks("2026-12-03T00:01:00Z"); // the run is yesterday's
    ASSERT_TRUE(run && win(*run));
    EXPECT_TRUE(belt().IsOpen());
}

TEST_F(BeltTest, WhoWonWhileTheClockWasAheadWaitsForTomorrowOnly)
{
    setClocks("2027-12-01T10:00:00Z");
    const auto run = belt().Begin();
    ASSERT_TRUE(run && win(*run));
    for (const auto& [time, isOpen] : { std::pair("2026-12-01T10:00:00Z", false), { "2026-12-02T10:00:00Z", true } }) {
        setClocks(time);
        restartGame();
        EXPECT_EQ(belt().IsOpen(), isOpen) << time;
    }
}

TEST_F(BeltTest, WhoSignsInAgainHasWonItsPrizeAlready)
{
    const auto run = belt().Begin();
    ASSERT_TRUE(run && win(*run));
    const Json copy = Json::parse(PlayerFirestoreData::LocalToFirestoreJson().toUtf8());
    SaveUtils::DeleteAll();
    restartGame();
    PlayerFirestoreData::FirestoreDataToLocalData(copy);
    restartGame();
    EXPECT_TRUE(belt().IsUnlocked());
    EXPECT_FALSE(belt().IsOpen());
}

TEST_F(BeltTest, NoRunOpensWhereItsTableAsksForWhatThereIsNot)
{
    const Json sound = Json::parse(R"({"StartLevel":"5","Time":"60","Cost":"coins,50","LimitLevel":"5","GoalCount":"2",
        "Pool":"Obj/Chain/Desserts","Reward":"gems,1","FirstItemCount":"30","AddItemCount":"10"})");
    const auto opens = [&](const char* column, const char* cell) {
        Json row = sound;
        row.set(column, cell);
        useTable("RotateActive", Json(Json::Array { row }).write().c_str());
        restartGame();
        const bool isOpen = belt().IsOpen();
        const auto run = belt().Begin();
        EXPECT_EQ(run != nullptr, isOpen);
        EXPECT_TRUE(!run || (!run->IsWon() && run->reward() == MergeRewardItem({ "gems", 1 })));
        return isOpen;
    };
    for (const auto& [column, cell] : std::initializer_list<std::pair<const char*, const char*>> { { "Pool", "" },
             { "Pool", "Obj/Chain/OfANewerGame" }, { "LimitLevel", "19" }, { "GoalCount", "0" }, { "Reward", "" },
             { "Reward", "OfANewerGame_1,1" }, { "Reward", "gems,many;gems,1" }, { "Time", "soon" },
             { "StartLevel", "999" }, { "StartLevel", "0" } })
        EXPECT_FALSE(opens(column, cell)) << column << " " << cell;
    for (const auto& [column, cell] : std::initializer_list<std::pair<const char*, const char*>> { { "Cost", "" },
             { "Pool", "Obj/Chain/OfANewerGame;Obj/Chain/Desserts" }, { "Reward", "OfANewerGame_1,1;gems,1" },
             { "GoalCount", "99" }, { "StartLevel", "40" } })
        EXPECT_TRUE(opens(column, cell)) << column << " " << cell;
}
