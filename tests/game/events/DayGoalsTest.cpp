// The day's goals: what counts, what is paid and when, and what midnight, a killed game or damaged values change.
#include "tests/game/events/DayGoals.h"
#include "base/Localization.h"
#include "game/board/model/RewardBoxManager.h"
#include "game/items/MergeItemDefinition.h"
#include "game/items/RewardText.h"
#include "game/mainline/orders/MainlineDynamicRewardManager.h"
#include "game/shell/rewards/OwedRewards.h"
#include "game/shell/wallet/InfiniteEnergySystem.h"

// Tries each claim once and names those that were paid, so a second call gives "" unless something
// new was reached. The order matters: collecting merge and coins opens the page of energy, that
// one the page of late, and the goals' points are what the week's steps need.
static QString claimed() // claims all that can be claimed
{
    auto& goals = DailyTaskSystem::Instance();
    QString names;
    for (const char* goal : { "merge", "coins", "energy", "late" })
        if (goals.TryClaimDailyReward(goal, {}))
            names += QString(goal) + " ";
    if (goals.TryClaimStageReward({}))
        names += "chest ";
    for (int score : { 10, 30 })
        if (goals.TryClaimWeekReward(score, {}))
            names += QString::number(score) + " ";
    return names.trimmed();
}

// ---- What counts, and what it is worth

TEST_F(DayGoals, CountWhatWasSpentAndMerged)
{
    // The numbers stand in the order of the goals: merges, coins, energy, gems.
    const auto counts = [] {
        QString counts;
        for (const auto& goal : goals().Goals())
            counts += QString::number(goals().CountOf(goal)) + " ";
        return counts.trimmed();
    };
    merge(2);
    // These three count and make 5 with the two before; the five of quickly_rotate don't.
    merge(3, MergeLevelType::daily3);
    merge(5, MergeLevelType::quickly_rotate);
    spend(CurrencyID::Coins, 30);
    spend(CurrencyID::Gems, 2);
    spend(CurrencyID::Energy, 4);
    EXPECT_EQ(counts(), "5 30 4 2");
    InfiniteEnergySystem::Instance().AddInfiniteEnergyTime(60);
    // The spending still succeeds while energy is endless, but it adds nothing to the goal.
    spend(CurrencyID::Energy, 4);
    EXPECT_EQ(counts(), "5 30 4 2");
}

TEST_F(DayGoals, OpenPageByPageAndAreEachPaidOnce)
{
    EXPECT_EQ(claimed(), "");
    EXPECT_FALSE(goals().HasRewardToClaim());
    spend(CurrencyID::Energy, 5);
    EXPECT_FALSE(goals().HasRewardToClaim()) << "that page isn't open yet";
    // Merge and coins are left. Energy is reached but not counted here, as its page is still
    // closed.
    EXPECT_EQ(goals().GetLeftTaskCount(), 2);
    merge(3);
    EXPECT_TRUE(goals().HasRewardToClaim());
    EXPECT_EQ(goals().GetStageTaskState(), DailyTaskSystem::CanClaim) << "two of any page are enough";
    EXPECT_TRUE(goals().TryClaimDailyReward("merge", {}));
    EXPECT_EQ(goals().GetShowDailyIndex(), 0);
    EXPECT_EQ(goals().GetLeftTaskCount(), 1);
    spend(CurrencyID::Coins, 20);
    // 2 gems for coins, 3 for energy and 7 for the week's first step. Merge was collected before,
    // and the chest holds no gems.
    EXPECT_EQ(gained([] { EXPECT_EQ(claimed(), "coins energy chest 10"); }), 2 + 3 + 7);
    EXPECT_EQ(goals().GetShowDailyIndex(), 2);
    EXPECT_FALSE(goals().IsHideTask() || goals().HasRewardToClaim());
    merge(99);
    spend(CurrencyID::Coins, 99);
    EXPECT_EQ(claimed(), "");
    // 10 points each for merge and coins; energy brings none, and the further merges and coins add
    // nothing.
    EXPECT_EQ(goals().WeekPoint(), 20);
}

TEST_F(DayGoals, OpenWithTheThirdLevel)
{
    for (const auto& [level, isOpen] : { std::pair(2, false), { 3, true } }) {
        // Without this the second round would find what the first one left, and the level alone
        // wouldn't decide.
        SaveUtils::DeleteKey(savedKey);
        setLevel(level);
        start();
        merge(500);
        EXPECT_EQ(goals().HasRewardToClaim(), isOpen);
        EXPECT_EQ(SaveUtils::HasKey(savedKey), isOpen);
    }
    // The set made up in DayGoals has its chest at two goals, so 4 shows that another set was
    // taken.
    EXPECT_EQ(goals().GetNextNotClaimStage(), 4) << "a beginner's own";
    EXPECT_TRUE(goals().WeekRewards().isEmpty());

    setLevel(2);
    SaveUtils::DeleteKey(savedKey);
    start();
    setLevel(3);
    // The level rises while the game runs, and the goals have to open without another start.
    line().changeLevelAction(3);
    merge(500);
    EXPECT_TRUE(goals().HasRewardToClaim());

    remote.set("daily_goals_week", R"({ "StartLv": 4 })");
    start();
    EXPECT_FALSE(goals().HasRewardToClaim()) << "they have moved to a later one";
}

// ---- Time

TEST_F(DayGoals, BeginAnewWithEachDayOfTheServersClock)
{
    const struct {
        const char* server;
        int hoursAhead;
        bool isNew;
        const char* until;
    } starts[] {
        { "2026-01-06T11:00:00Z", 0, true, "2026-01-07" },
        { "2026-01-06T11:30:00Z", 0, false, "2026-01-07" },
        { "2026-01-06T12:00:00Z", 24, false, "2026-01-07" }, // the phone believes that it is tomorrow
        { "2026-01-06T23:59:58Z", -48, false, "2026-01-07" },
        { "2026-01-07T00:00:10Z", -48, true, "2026-01-08" },
        { "2026-01-06T22:00:00Z", 0, false, "2026-01-08" }, // another server, whose clock is behind
        { "2026-01-07T08:00:00Z", 0, false, "2026-01-08" },
        { "2026-03-29T08:00:00Z", 0, true, "2026-03-30" },
        { "2026-12-24T08:00:00Z", 0, true, "2026-12-25" }, // a server's clock that is wrong by months
        // Clock right again: the next day doesn't wait for Christmas.
        { "2026-03-29T09:00:00Z", 0, false, "2026-03-30" },
        { "2026-03-30T09:00:00Z", 0, true, "2026-03-31" },
    };
    // The save is kept from row to row, so each start meets the day that the earlier ones left.
    // The three merges always reach the goal; a refused claim therefore means that this day's was
    // already paid.
    for (const auto& [server, hoursAhead, isNew, until] : starts) {
        setTime(server, hoursAhead);
        start();
        merge(3);
        EXPECT_EQ(goals().TryClaimDailyReward("merge", {}), isNew) << server;
        EXPECT_EQ(goals().DayEnd(), timeFrom(until + QString("T00:00:00Z"))) << server;
    }
}

TEST_F(DayGoals, TurnAtMidnightWhileTheGameRuns)
{
    setTime("2026-01-06T23:59:57Z");
    start();
    merge(3);
    ASSERT_TRUE(goals().TryClaimDailyReward("merge", {}));
    // Setting up again mustn't add another turn at midnight: the listener below has to be told
    // once, not once for each setup.
    for (int i = 0; i < 3; ++i)
        line().changeLevelAction(goals().StartLv()); // sets the goals up once more
    int told = 0;
    goals().HasRewardCanClaim.listen(nullptr, [&](bool) { ++told; });
    // Two seconds after 23:59:57 it is still the old day; the third one brings midnight.
    run(2);
    EXPECT_EQ(told, 0);
    run(1);
    EXPECT_EQ(told, 1);
    // The three merges and the claim belonged to the day before, so the goal starts from nothing.
    EXPECT_EQ(goals().GetDailyTaskState("merge"), DailyTaskSystem::InProgress);
    EXPECT_EQ(goals().DayEnd(), timeFrom("2026-01-08T00:00:00Z"));
    setTime("2026-01-08T07:00:00Z"); // the phone has slept meanwhile
    run(.1);
    EXPECT_EQ(goals().DayEnd(), timeFrom("2026-01-09T00:00:00Z"));
}

TEST_F(DayGoals, KeepWhatWasReachedAndNotCollected)
{
    merge(3);
    spend(CurrencyID::Energy, 5); // reaches a goal on a page that isn't open yet
    // Merge and energy are the two goals the chest needs. They only have to be reached, not
    // collected, and energy counts although its page is closed.
    ASSERT_TRUE(goals().TryClaimStageReward({}));
    run(.1);
    setTime("2026-01-07T08:00:00Z");
    start();
    // Energy's 3 gems are missing because its page never opened, and the chest because it was
    // taken. The 10 points of merge are added to the week even though nobody collected it.
    EXPECT_EQ(RewardText::WriteList(goals().Left()), "gems,1");
    EXPECT_EQ(goals().WeekPoint(), 10);

    merge(3); // counts for the new day
    spend(CurrencyID::Coins, 20);
    spend(CurrencyID::Energy, 5);
    spend(CurrencyID::Gems, 4);
    run(.1);
    setTime("2026-01-12T08:00:00Z"); // another week
    start(&SavedGameTest::kill);
    // The first gem is still the one from 6 January. All four goals of the 7th follow, since each
    // page is completed in turn, then the chest. The week had 10 points and gets 20 more, so both
    // of its steps, at 10 and at 30, are owed as well.
    EXPECT_EQ(RewardText::WriteList(goals().Left()), "gems,1;gems,1;gems,2;gems,3;gems,4;EnergyChest,1;gems,7;coins,5");
    EXPECT_EQ(goals().WeekPoint(), 0);
    EXPECT_TRUE(goals().HasRewardToClaim());
    goals().ClaimLeft();
    EXPECT_FALSE(goals().HasRewardToClaim());
    run(.1);
    start(&SavedGameTest::kill); // killed while all of it lies in a popup
    goals().ClaimLeft();
    // 1 + 1 + 2 + 3 + 4 + 7 gems from the list above. More would mean that ClaimLeft() after the
    // kill had added them a second time.
    EXPECT_EQ(gained([] { OwedRewards::Instance().GiveAll(); }), 18);
}

TEST_F(DayGoals, AddUpOverAWeekWhoseTracksTakeTurns)
{
    const struct {
        const char* day;
        int gems, points; // gems: for ten points on the week's track; points: afterwards
        const char* until;
    } visits[] {
        { "2026-01-07", 7, 10, "2026-01-12" },
        { "2026-01-11", 0, 20, "2026-01-12" },
        { "2026-01-12", 8, 10, "2026-01-19" },
        { "2026-02-25", 9, 10, "2026-03-02" }, // weeks later
        { "2026-03-02", 7, 10, "2026-03-09" },
        { "2026-01-21", 0, 10, "2026-01-26" }, // the clock was set back
        { "2026-01-26", 8, 10, "2026-02-02" },
    };
    // The tracks follow the weeks he plays, not the calendar: 25 February is seven weeks after the
    // start, yet it gets the third track, with 9 gems, because the second was his last. When the
    // clock goes back to 21 January the current track goes on with its 10 points and its paid
    // step, and only its end moves.
    for (const auto& [day, gems, points, until] : visits) {
        setTime(day + QString("T15:00:00Z"));
        start();
        merge(3);
        goals().TryClaimDailyReward("merge", {});
        EXPECT_EQ(gained([] { goals().TryClaimWeekReward(10, {}); }), gems) << day;
        EXPECT_EQ(goals().WeekPoint(), points) << day;
        EXPECT_EQ(goals().GetWeekEndTime(), timeFrom(until + QString("T00:00:00Z"))) << day;
    }
}

// ---- Nothing is lost, nothing is paid twice

TEST_F(DayGoals, SurviveAKilledGameAfterEachClaim)
{
    merge(3);
    spend(CurrencyID::Coins, 20);
    // The later claims build on the first: merge gives the 10 points that the week's step needs.
    // They have to stay in this order.
    const std::pair<const char*, std::function<bool()>> claims[] {
        { "a goal", [] { return goals().TryClaimDailyReward("merge", {}); } },
        { "the chest", [] { return goals().TryClaimStageReward({}); } },
        { "the week", [] { return goals().TryClaimWeekReward(10, {}); } },
    };
    for (const auto& [name, claim] : claims) {
        // Gives the game time to save, so that the kill below loses this claim and nothing before
        // it.
        run(.1);
        // Gems alone wouldn't show the chest, which brings none.
        const auto possessions
            = [] { return std::pair(wallet().Gems(), RewardBoxManager::Instance().GetSaveDataToFirestore()); };
        const auto before = possessions();
        EXPECT_TRUE(claim()) << name;
        const auto after = possessions();
        start(&SavedGameTest::kill); // killed before the claim was saved
        // The reward and the note that it was claimed have to be lost together. If only one of
        // them were saved, the player would lose the reward or get it twice.
        EXPECT_EQ(possessions(), before) << name;
        EXPECT_TRUE(claim()) << name;
        run(.1);
        start(&SavedGameTest::kill);
        EXPECT_EQ(possessions(), after) << name;
        EXPECT_FALSE(claim()) << name;
    }
}

TEST_F(DayGoals, ThatTakeThePlaceOfOthersDontPayAgain)
{
    // Far more than the 3 needed here, so that the merge goal of the set that comes in its place
    // is reached, too.
    merge(200);
    EXPECT_TRUE(goals().TryClaimDailyReward("merge", {}));
    spend(CurrencyID::Coins, 20);
    EXPECT_TRUE(goals().TryClaimStageReward({}));
    remote.set("daily_goals_1", "{");
    start();
    spend(CurrencyID::Coins, 100);
    spend(CurrencyID::Energy, 100);
    EXPECT_EQ(goals().GetNextNotClaimStage(), 4);
    // Both are reached in the new set, but the save still says that merge and a chest were paid
    // today.
    EXPECT_FALSE(goals().TryClaimDailyReward("merge", {}) || goals().TryClaimStageReward({}));
}

TEST_F(DayGoals, KeepTheFormInWhichTheyAreSaved)
{
    merge(3);
    spend(CurrencyID::Coins, 20);
    EXPECT_EQ(claimed(), "merge coins chest 10");
    spend(CurrencyID::Energy, 1);
    const QString text = SaveUtils::GetString(savedKey);
    // Compared letter by letter: numbers are written as strings, and the lists of claims are
    // strings that hold JSON.
    EXPECT_EQ(text,
        R"({"dailyTime":"1/6/2026 12:00:00 AM +00:00","weekTime":"1/5/2026 12:00:00 AM +00:00","spendGems":"0",)"
        R"("spendCoins":"20","spendEnergy":"1","mergeCount":"3","weekPoint":"20","claimDaily":"[\"merge\",\"coins\"]",)"
        R"("claimStage":"[2]","claimWeek":"[10]","dailyOpenID":"1","weekOpenID":"1","left":""})");

    merge(2); // merges are saved when the player leaves
    EXPECT_EQ(SaveUtils::GetString(savedKey), text);
    GameManager::Instance().paused(true);
    EXPECT_NE(SaveUtils::GetString(savedKey), text);

    const Json copy = goals().GetSaveDataToFirestore();
    SaveUtils::DeleteAll();
    // DeleteAll() took the level with it, and without a level the goals wouldn't open.
    setLevel(12);
    goals().SetSaveDataFromFirestore(copy);
    start();
    EXPECT_EQ(goals().GetSaveDataToFirestore(), copy);
    EXPECT_EQ(claimed(), "");

    // Fields that are missing or can't be read count as nothing: the merges are paid with the
    // week's first step, but "x" coins reach no goal.
    SaveUtils::SetString(savedKey, R"({"dailyTime":"1/6/2026 12:00:00 AM +00:00","mergeCount":"3","spendCoins":"x"})");
    start();
    EXPECT_EQ(claimed(), "merge 10");
    // Cut off in the middle, the save is no longer valid JSON. The text is kept under another key,
    // and the goals begin anew and can be reached again.
    SaveUtils::SetString(savedKey, text.left(200));
    start();
    EXPECT_EQ(SaveUtils::GetString(QString(savedKey) + "_damaged"), text.left(200));
    merge(3);
    EXPECT_TRUE(goals().HasRewardToClaim());
}

// ---- What is set from afar

TEST_F(DayGoals, TakeTheirOwnWhereOthersAreDamaged)
{
    const QString sound = remote["daily_goals_1"].toQString();
    const auto changed = [&](const char* from, const char* to) {
        // If the text to replace weren't there, the set would stay sound and the case would test
        // nothing.
        EXPECT_TRUE(sound.contains(from)) << from;
        return QString(sound).replace(from, to);
    };
    const std::pair<QString, bool> sets[] {
        { sound, true }, { changed(R"("gems,1")", R"("DynamicReward_2,1")"), true },
        { changed(R"("Count": 3)", R"("Count": "3")"), true }, { "{", false }, { "[]", false }, { "{}", false },
        { changed("Goals", "goals"), false }, { changed(R"("GoalID": "late")", R"("id": "late")"), false },
        { changed(R"("Merge")", R"("merge")"), false }, // without a goal of merges the second page could never open
        { changed("gems,1", "gms,1"), false }, { changed("gems,1", "DynamicReward,1"), false },
        { changed("EnergyChest", ""), false },
        { changed("EnergyChest", "DynamicReward_2"), false }, // a chest can only hold what it shows
    };
    for (const auto& [set, isTaken] : sets) {
        remote.set("daily_goals_1", set);
        SaveUtils::DeleteKey(savedKey);
        const auto before = reports().count("daily_goals_1");
        start();
        EXPECT_EQ(goals().GetNextNotClaimStage(), isTaken ? 2 : 4) << set.toStdString();
        // One report for a set that is turned down, none for one that is taken; the bool is
        // compared as 1 or 0.
        EXPECT_EQ(reports().count("daily_goals_1") - before, !isTaken) << set.toStdString();
        // Enough for the made-up goal and for the game's own, so the claim has to succeed
        // whichever set was taken.
        merge(200);
        EXPECT_TRUE(goals().TryClaimDailyReward("merge", {})) << set.toStdString();
    }
    const std::pair<const char*, int> weeks[] { { "5", 0 },
        { R"({ "1": [{ "Score": 10, "Reward": "gms,1" }, { "Score": 20, "Reward": "gems,x" }] })", 1 } };
    for (const auto& [week, steps] : weeks) {
        // The count promises two billion sets of goals where remote holds one, and the start has
        // to cope with that.
        remote.set("daily_goals_week", QString(R"({ "config_count": 2000000000, "week": %1 })").arg(week));
        start();
        EXPECT_EQ(goals().WeekRewards().size(), steps) << week;
    }
}

// The goals that come with the game.
TEST_F(DayGoals, AreSetForEachDayAndWorthTheSame)
{
    remote = Json::Object();
    QSet<QString> days;
    // The constructor has already begun 6 January with the made-up goals; that day would otherwise
    // still be running on the 5th.
    SaveUtils::DeleteKey(savedKey);
    for (int day = 5; day <= 12; ++day) { // day 5: a new player, who has no track yet
        setLevel(day == 5 ? 3 : 12);
        setTime(QString("2026-01-%1T10:00:00Z").arg(day, 2, 10, QChar('0')));
        start();
        const auto today = goals().Goals();
        EXPECT_EQ(goals().GetNextNotClaimStage(), 4) << day;
        EXPECT_EQ(today.size(), 7) << day;
        EXPECT_EQ(
            std::accumulate(today.begin(), today.end(), 0, [](int sum, auto& goal) { return sum + goal.weekScore; }),
            120)
            << day;
        EXPECT_TRUE(MergeItemDefinition::Find(goals().StageReward().name)) << day;
        // Translate() gives the key back when it has no text for it, so each goal needs a
        // description of its own.
        for (const auto& goal : today)
            EXPECT_NE(Localization::Translate(goal.desc_Key), goal.desc_Key) << day;
        QString all;
        for (const auto& goal : today)
            all += goal.taskID + QString::number(goal.needCount) + " ";
        days << all;
    }
    // Eight days, eight different sets. 5 and 12 January are both Mondays, but the first is played
    // at level 3 and gets the beginner's set.
    EXPECT_EQ(days.size(), 8);
    EXPECT_EQ(goals().WeekRewards().size(), 5);
}
