// The month's pass: its stages, what it owes at its end, and what was paid for.
#include "base/TimeManager.h"
#include "engine/wiring/Upstairs.h"
#include "game/events/goals/PassPoints.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/seasons/pass/BattlePassSystem.h"
#include "game/seasons/pass/DressUpManager.h"
#include "game/shell/GameManager.h"
#include "tests/support/Days.h"
#include "tests/support/Owed.h"
#include "ui/panels/UISystem.h"

using enum RewardLadder::Side;

struct MonthPass : DaysTest {
    using Stage = BattlePassDefinition;
    using Ladder = RewardLadder;

    MonthPass()
    {
        TaskGoalsManager::Instance().SetSaveDataFromFirestore(Json::Object { { "level", 4 } });
        startOn("2026-03-02T10:00:00Z");
    }
    void buy(const char* ending = "succeed") { DaysTest::buy(pass().Pack(), ending); }
    static BattlePassSystem& pass() { return BattlePassSystem::Instance(); }
    static DressUpManager& square() { return DressUpManager::Instance(); }
    static void gain(int points) { upstairs<PassPoints>().AddExpByCompleteDailyTask(points); }
    static void reach(int stage) { gain(Stage::Find(stage)->allExp - pass().TotalExp()); }
    static Rewards left() // what the last month owed, as its popup shows it
    {
        Rewards all;
        for (int id = 0; id < 99; ++id)
            if (const auto* parcel = OwedRewards::Instance().Find(id); parcel && parcel->season == "lastBP")
                all << parcel->rewards;
        return all;
    }
    static int countOf(const Rewards& rewards, const char* name)
    {
        int count = 0;
        for (const auto& reward : rewards)
            count += reward.name == name ? reward.num : 0;
        return count;
    }
    // How much of this reward the stages up to `last` and the gift above them owe.
    static int owedBy(int last, const char* name, bool isPaid)
    {
        Rewards all { Stage::FreeReward };
        for (const auto& stage : Stage::All())
            if (stage.stage <= last) {
                all << stage.Reward(Free, 3);
                if (isPaid)
                    all << stage.Reward(Paid, 3);
            }
        return countOf(all, name);
    }
};

TEST_F(MonthPass, PointsNeverTurnNegative)
{
    for (int i = 0; i < 2; ++i) {
        gain(std::numeric_limits<int>::max() - 5);
        EXPECT_EQ(pass().TotalExp(), Stage::MaxExperience());
    }
}

TEST_F(MonthPass, AStageOpensWithItsPointsAndPaysOnce)
{
    EXPECT_EQ(pass().curExpLevel(), 0);
    EXPECT_EQ(pass().GetRewardStateInPoint(Stage::gift, Free), Ladder::Ready) << "it needs no points";
    EXPECT_EQ(pass().GetRewardStateInPoint(2, Paid), Ladder::Locked);
    gain(Stage::Find(2)->allExp - 1);
    EXPECT_EQ(pass().curExpLevel(), 1);
    EXPECT_FALSE(pass().TryClaimReward(2, Free, {}));
    gain(1);
    EXPECT_EQ(pass().GetRewardStateInPoint(2, Paid), Ladder::Unpaid);
    EXPECT_FALSE(pass().TryClaimReward(2, Paid, {}));

    const int energy = Currencies::Instance().Energy();
    EXPECT_TRUE(pass().TryClaimReward(2, Free, {}));
    EXPECT_TRUE(pass().TryClaimReward(Stage::gift, Free, {}));
    EXPECT_FALSE(pass().TryClaimReward(2, Free, {}));
    startAgain();
    EXPECT_FALSE(pass().TryClaimReward(2, Free, {}));
    EXPECT_EQ(Currencies::Instance().Energy() - energy, 25);
    EXPECT_EQ(SaveUtils::GetString("BP_FreeClaimed"), R"({"1":true,"-1":true})");
}

TEST_F(MonthPass, TwelveGiftsRebuildTheSquareAndTheLastStageHasTheGrandPrize)
{
    reach(Stage::MaxStage() - 1);
    gain(9999);
    EXPECT_EQ(pass().TotalExp(), Stage::MaxExperience());
    for (const auto& stage : Stage::All())
        EXPECT_TRUE(pass().TryClaimReward(stage.stage, Free, {})) << stage.stage;
    EXPECT_EQ(square().unlockList().size(), DressUpManager::Pieces);
    EXPECT_EQ(SaveUtils::GetString("dressupsave_unlocklist"), "[1,2,3,4,5,6,7,8,9,10,11,12]");
    EXPECT_EQ(square().TryUnlockNext(), 0);

    EXPECT_EQ(pass().GetGrandPrizeRewardState(), Ladder::Unpaid);
    EXPECT_FALSE(pass().TryClaimGrandPrize());
    buy();
    EXPECT_TRUE(pass().TryClaimGrandPrize());
    EXPECT_FALSE(pass().TryClaimGrandPrize());
}

TEST_F(MonthPass, IsWorthMoreThanGemsForTheSameMoney)
{
    Rewards golden;
    for (const auto& stage : Stage::All())
        for (const auto side : { Free, Paid }) {
            const auto reward = pass().RewardOf(stage.stage, side);
            EXPECT_TRUE(reward.IsValidReward()) << stage.stage;
            if (side == Paid)
                golden << reward;
        }
    const auto pack = pass().Pack();
    ASSERT_TRUE(pack.IsValid());
    const auto gems = std::ranges::find(PayPackDefinition::Definitions(), pack.Cost, &PayPackDefinition::Cost);
    EXPECT_GT(countOf(golden, "gems"), countOf(gems->RewardItems, "gems"));
}

TEST_F(MonthPass, WhatWasReachedIsPaidOnceWhenTheMonthHasTurned)
{
    for (const bool isPaid : { false, true }) {
        const QString year = isPaid ? "2027" : "2026";
        startOn(qPrintable(year + "-03-31T23:00:00Z"));
        if (isPaid)
            buy();
        reach(Stage::MaxStage());
        EXPECT_TRUE(pass().TryClaimReward(2, Free, {}));
        pass().TryClaimReward(1, Paid, {});

        startOn(qPrintable(year + "-04-01T00:00:01Z"));
        EXPECT_EQ(pass().MonthIndex(), 4);
        EXPECT_EQ(pass().TotalExp(), 0);
        EXPECT_FALSE(pass().IsPay());
        EXPECT_TRUE(square().unlockList().isEmpty());
        startAgain(&SavedGameTest::kill); // killed before the player has come home
        EXPECT_TRUE(pass().IsNewMonth());
        pass().WelcomeMonth();
        const Rewards owed = left();
        EXPECT_EQ(countOf(owed, "BPDecoration"), 0);
        EXPECT_EQ(countOf(owed, "gems"), owedBy(30, "gems", isPaid) - (isPaid ? 80 : 0));
        EXPECT_EQ(countOf(owed, "energy"), owedBy(30, "energy", isPaid) - 20 + (isPaid ? 100 : 0));
        EXPECT_FALSE(pass().IsNewMonth());
        takeOwed();
        startAgain();
        EXPECT_FALSE(pass().IsNewMonth());
    }
}

TEST_F(MonthPass, AMonthMayHaveRewardsOfItsOwnAndOwesThoseAtItsEnd)
{
    Json tables = Json::parse(catalogue().read("net_config"));
    tables.set("version", 99);
    tables.set(
        "MergeBattlepass", Json::parse(R"([{ "Stage": 1, "IntervalExp": 25, "CountExp": 25, "Reward_Free": "coins,7",
        "Reward_Free3": "coins, 30", "Reward_Free4": "coins,40", "Reward_Unlock": "Spaceship_1,1" },
        { "Stage": 2, "IntervalExp": 25, "CountExp": 50, "Reward_Free": "DynamicReward_1,2" },
        { "Stage": 3, "Reward_Free": "gems,900" }, { "Stage": "x" }, { "Stage": 1, "CountExp": 1 }])"));
    SaveUtils::SetLong("net_config_lastversion", 99);
    SaveUtils::SetString("net_config_99", QString::fromStdString(tables.write()));
    startAgain();
    EXPECT_EQ(Stage::MaxExperience(), 50) << "a stage without points can't be reached";
    EXPECT_EQ(pass().GetRewardStateInPoint(1, Paid), Ladder::Nothing) << "this game has no spaceship";
    EXPECT_FALSE(pass().CanBuy()) << "nobody shall pay for what is left";
    pass().Bought(); // as if bought before this table came
    const auto wanted = pass().RewardOf(2, Free);
    EXPECT_FALSE(wanted.name.startsWith("DynamicReward"));
    gain(50);
    startOn("2026-04-02T10:00:00Z");
    EXPECT_EQ(pass().RewardOf(1, Free).num, 40);
    pass().WelcomeMonth();
    EXPECT_EQ(countOf(left(), "coins"), 30 + countOf(Stage::finallyVipReward, "coins"));
    EXPECT_GE(countOf(left(), qPrintable(wanted.name)), 2);

    int spaceships = 0;
    for (const bool isNewerGame : { false, true, true }) {
        takeOwed();
        startAgain();
        if (isNewerGame)
            GameManager::Instance().rewardRoutes.prepend({ [](auto& reward) { return reward.name == "Spaceship_1"; },
                [&](auto& reward, auto&, auto&) { spaceships += reward.num; } });
        takeOwed();
        EXPECT_EQ(spaceships, isNewerGame);
    }
}

TEST_F(MonthPass, PaysAPortraitOnceAndSomethingElseTheNextTime)
{
    constexpr int stage = 15;
    for (const bool isFirst : { true, false }) {
        startOn(isFirst ? "2026-05-02T10:00:00Z" : "2027-05-02T10:00:00Z");
        EXPECT_EQ(pass().RewardOf(stage, Paid).IsAvatarItem(), isFirst);
        buy();
        reach(stage);
        EXPECT_TRUE(pass().TryClaimReward(stage, Paid, {}));
    }
}

TEST_F(MonthPass, ShowsAPortraitAsClaimedOnlyToItsOwner)
{
    constexpr int stage = 15;
    startOn("2026-05-02T10:00:00Z");
    buy();
    reach(stage);
    EXPECT_TRUE(pass().TryClaimReward(stage, Paid, {}));
    for (const bool isOwner : { true, false }) {
        startOn("2026-05-03T10:00:00Z");
        EXPECT_EQ(pass().RewardOf(stage, Paid).IsAvatarItem(), isOwner);
        SaveUtils::DeleteKey("saveKey_myAvatarList"); // as if the stage had been claimed before it had a portrait
    }
}

TEST_F(MonthPass, CountsForTheMonthThatRunsElseForTheNext)
{
    buy();
    EXPECT_TRUE(pass().IsPay());
    EXPECT_EQ(Currencies::Instance().MaxAutoAddCount_Energy(), 200);
    EXPECT_FALSE(pass().CanBuy());
    GameManager::Instance().GiveRewardItem(MergeRewardItem { "mail_battlepass", 2 }, "mail", QPointF());
    startAgain();
    EXPECT_TRUE(pass().IsPay());

    for (const char* next : { "2026-04-03T10:00:00Z", "2026-05-03T10:00:00Z" }) {
        startOn(next);
        EXPECT_TRUE(pass().IsPay()) << "by post";
    }
    startOn("2026-06-03T10:00:00Z");
    EXPECT_FALSE(pass().IsPay());

    EXPECT_TRUE(pass().CanBuy());
    setClocks("2026-07-01T00:00:01Z"); // while the game runs
    EXPECT_FALSE(pass().CanBuy());
    buy();
    EXPECT_FALSE(pass().IsPay()) << "it would end at once";
    startAgain();
    EXPECT_TRUE(pass().IsPay());

    startOn("2026-08-31T23:59:00Z");
    buy("later");
    EXPECT_FALSE(pass().IsPay());
    startOn("2026-09-01T08:00:00Z");
    EXPECT_TRUE(pass().IsPay()) << "delivered after the month's end";
    startAgain();
    startOn("2026-10-01T08:00:00Z");
    EXPECT_FALSE(pass().IsPay()) << "once";
}

TEST_F(MonthPass, APhoneThatWasAheadCostsNothing)
{
    buy();
    reach(Stage::MaxStage());
    pass().TryClaimReward(1, Free, {});
    startOn("2026-05-10T10:00:00Z");
    EXPECT_FALSE(pass().IsPay());
    buy();
    startOn("2026-03-02T10:00:00Z");
    EXPECT_EQ(pass().MonthIndex(), 3);
    EXPECT_TRUE(pass().IsPay());
    EXPECT_EQ(pass().curExpLevel(), Stage::MaxStage());
    EXPECT_EQ(square().unlockList(), QList<int> { 1 });
    EXPECT_FALSE(pass().TellLastMonth()) << "its square stands";
    EXPECT_TRUE(pass().TryClaimReward(3, Free, {})) << "another piece";
    EXPECT_FALSE(pass().TryClaimReward(2, Free, {}) || pass().TryClaimGrandPrize())
        << "they were given when the month seemed to be over";
    startOn("2026-04-02T10:00:00Z");
    EXPECT_FALSE(pass().IsPay());
    startOn("2026-05-02T10:00:00Z");
    EXPECT_TRUE(pass().IsPay()) << "the one that was bought too early";

    startOn("2031-01-10T10:00:00Z");
    buy();
    for (const char* month : { "2026-06", "2026-07", "2026-08", "2026-09" }) {
        startOn(qPrintable(QString(month) + "-10T10:00:00Z"));
        EXPECT_FALSE(pass().IsPay()) << month;
    }
    startOn("2026-10-10T10:00:00Z");
    EXPECT_TRUE(pass().IsPay()) << "nobody waits for years";
}

TEST_F(MonthPass, APhoneThatWasBehindCostsNothing)
{
    buy();
    reach(5);
    for (const QStringList& wrong : { QStringList { "2026-02-28T23:00:00Z" }, { "2020-01-01T00:00:00Z" },
             { "2020-01-01T00:00:00Z", "2020-02-01T00:00:00Z", "2026-01-01T00:00:00Z", "2026-07-01T00:00:00Z" } }) {
        for (const auto& time : wrong) {
            startOn(qPrintable(time));
            EXPECT_FALSE(pass().IsPay()) << "it is March's";
        }
        if (wrong.size() == 1) { // an older game saved only the last month, without a list
            const auto months = Json::parse(SaveUtils::GetString("BP_LastMonth").toUtf8());
            SaveUtils::SetString("BP_LastMonth", QString::fromStdString(months.array().at(0).write()));
        }
        startOn("2026-03-03T10:00:00Z");
        EXPECT_TRUE(pass().IsPay()) << qPrintable(wrong.last());
        EXPECT_EQ(pass().curExpLevel(), 5);
    }
    startOn("2020-01-01T00:00:00Z");
    pass().SetSaveDataFromFirestore(pass().GetSaveDataToFirestore()); // the game is replaced by its own copy
    startOn("2026-03-04T10:00:00Z");
    EXPECT_TRUE(pass().IsPay());
    startOn("2020-01-01T00:00:00Z");
    startOn("2026-04-02T10:00:00Z");
    EXPECT_FALSE(pass().IsPay()) << "March is over";
}

TEST_F(MonthPass, PointsThatComeAfterItsEndAreForTheNextAndThePlayerIsToldOnce)
{
    const auto note = [] { return UISystem::Instance().TryGetUIOnlyOpen("UIPanel_ShowText"); };
    startOn("2026-03-31T23:59:00Z");
    gain(10);
    run(1);
    EXPECT_FALSE(note());
    setClocks("2026-04-01T00:00:01Z"); // while the game runs
    for (const bool isFirst : { true, false }) {
        gain(10);
        run(1);
        EXPECT_EQ(note() != nullptr, isFirst);
        if (isFirst)
            picture("pass-points-wait");
        UISystem::Instance().HideAllUI();
        run(1);
    }
    EXPECT_EQ(pass().TotalExp(), 10);
    startAgain();
    EXPECT_EQ(pass().TotalExp(), 20);
}

// Until the server answers, the game's clock gives the phone's time. A time before 1970 counts as none.
TEST_F(MonthPass, NoMonthBeginsOrEndsBeforeTheServersTimeIsKnown)
{
    const auto startWithoutNetwork = [this](const char* time) {
        clocks().server.set(timeFrom(time).toMSecsSinceEpoch());
        clocks().device.set(-1e12);
        startAgain();
        ASSERT_FALSE(TimeManager::IsGetServerUtcSuccess());
    };
    const auto hear = [this] {
        clocks().device.set(clocks().server.now());
        run(400);
        ASSERT_TRUE(TimeManager::IsGetServerUtcSuccess());
    };
    buy();
    reach(5);
    startWithoutNetwork("2027-01-01T10:00:00Z");
    EXPECT_TRUE(pass().IsPay());
    EXPECT_FALSE(pass().CanBuy());
    const int before = pass().TotalExp();
    gain(30);
    EXPECT_EQ(pass().TotalExp(), before + 30);
    startWithoutNetwork("2027-01-01T11:00:00Z");
    EXPECT_EQ(pass().curExpLevel(), 5);
    run(300); // the server doesn't answer for long
    hear();
    EXPECT_EQ(pass().MonthIndex(), 1);
    EXPECT_FALSE(pass().IsPay());
    EXPECT_EQ(pass().TotalExp(), 30) << "they were gained in the new month";

    SaveUtils::DeleteAll(); // the first start ever
    startWithoutNetwork("2027-01-01T12:00:00Z");
    EXPECT_FALSE(pass().IsOpen());
    gain(25);
    EXPECT_FALSE(pass().TryClaimReward(1, Free, {}));
    pass().Bought();
    hear();
    EXPECT_TRUE(pass().IsOpen());
    EXPECT_TRUE(pass().IsPay());
    EXPECT_TRUE(pass().TryClaimReward(1, Free, {}));
}

TEST_F(MonthPass, DamagedTextsCostOnlyWhatIsDamaged)
{
    reach(5);
    SaveUtils::SetString("BP_FreeClaimed", R"({"-1":true,"0":true,"2":tr)");
    SaveUtils::SetString("dressupsave_unlocklist", "[1,2,");
    startAgain();
    EXPECT_EQ(pass().GetRewardStateInPoint(1, Free), Ladder::Taken);
    EXPECT_EQ(pass().GetRewardStateInPoint(3, Free), Ladder::Ready);
    EXPECT_EQ(square().unlockList(), (QList<int> { 1, 2 }));
    EXPECT_TRUE(SaveUtils::HasKey("BP_FreeClaimed_damaged"));
    EXPECT_TRUE(SaveUtils::HasKey("dressupsave_unlocklist_damaged"));
}

TEST_F(MonthPass, ACloudCopyReplacesAllOfIt)
{
    buy();
    pass().Bought(); // a second pass, which waits for April
    reach(6);
    pass().TryClaimReward(1, Free, {});
    startOn("2026-04-02T10:00:00Z");
    reach(3);
    pass().TryClaimReward(1, Free, {});
    pass().TryClaimReward(2, Paid, {});
    const Json copy = pass().GetSaveDataToFirestore(), pieces = square().GetSaveDataToFirestore();
    EXPECT_EQ(copy["freeClaimed"].toQString(), R"({"0":true})");
    EXPECT_EQ(copy["grandPrizeClaimed"].toQString(), "False");
    EXPECT_EQ(pieces["unlicklist"].toQString(), "[1]");

    pass().SetSaveDataFromFirestore(nullptr); // the copy of a game without the pass
    square().SetSaveDataFromFirestore(nullptr);
    startAgain();
    EXPECT_EQ(pass().TotalExp(), 0);
    EXPECT_FALSE(pass().IsPay());
    EXPECT_TRUE(square().unlockList().isEmpty());
    reach(3);
    EXPECT_TRUE(pass().TryClaimReward(3, Free, {}));

    pass().SetSaveDataFromFirestore(copy);
    square().SetSaveDataFromFirestore(pieces);
    startAgain();
    EXPECT_EQ(pass().GetSaveDataToFirestore(), copy);
    EXPECT_EQ(pass().GetRewardStateInPoint(3, Free), Ladder::Ready);
    EXPECT_TRUE(pass().IsPay());
    EXPECT_EQ(square().unlockList(), QList<int> { 1 });
    EXPECT_TRUE(pass().IsNewMonth()) << "March still owes something";
}

TEST_F(MonthPass, IsSetFromAfar)
{
    const struct {
        const char* value;
        bool isOpen;
    } values[] {
        { "", true }, { R"({"isOpen": "False"})", false },
        { R"({"isOpen": true, "openTime": "2026-03-02T12:00:00Z"})", false },
        { R"({"isOpen": true, "openTime": "2026-03-01T12:00:00Z"})", true },
        { "5", true }, // a damaged value counts as missing
    };
    for (const auto& [value, isOpen] : values) {
        restartGame([&, text = value] {
            restart();
            phone().settings.Set("remoteConfig", Json::Object { { "battlepassOpen", text } });
        });
        EXPECT_EQ(pass().IsOpen(), isOpen) << value;
        EXPECT_EQ(square().IsOpen(), isOpen);
        gain(10);
    }
    EXPECT_EQ(pass().TotalExp(), 50) << "they count all the same";
}
