// Timed activities that this game doesn't run yet: their state over rounds, days and restarts.
#include "engine/run/Clock.h"
#include "game/events/activity/Activity_CycleGift.h"
#include "game/events/activity/Activity_Jigsaw.h"
#include "game/events/activity/Activity_SignIn.h"
#include "game/events/activity/Activity_TaskPass.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "sdk/cloud/activity/ActivitySystem.h"
#include "tests/support/SavedGame.h"

using namespace Quelto::Activity;
using enum ActivityModuleState;

// Runs timed activities through starting, leaving, coming back and passing days, with the
// configuration given as text and the server clock set by hand. begin() has to come first: it
// keeps the text, sets the clock and starts the activity system with the kind's one instance.
// comeBackAfter() restarts the game with the same text, which shows what outlives a run, while
// pass() moves the clock under a running game. Both move the same time forward, so their days add
// up within a test.
template <class Kind> struct ActivityKindTest : SavedGameTest {
    void begin(const char* text)
    {
        // Only the pointer is kept, and comeBackAfter() reads it again later, so the text has to
        // outlive the test body's statement. String literals do.
        config = text;
        Quelto::BraxoSdkListener::Instance().Enable();
        clocks().server.set(now);
        // The same text stands under a second key, which the gift test names when it starts a
        // chain.
        phone().settings.Set("remoteConfig", Json::Object { { "kind", config }, { "other", config } });
        const auto type = std::is_same_v<Kind, Activity_CycleGift> ? ActivityType::CycleGift : ActivityType::Jigsaw;
        ActivitySystem::Instance().InitSystemAsync({ { type, "kind", "activities", "block", &kind() } });
        run(.1);
    }
    void comeBackAfter(int days)
    {
        // The factor is a long long, so the product is too. As an int it would overflow from 25
        // days on, since 25 * 86,400,000 is more than 2,147,483,647.
        now += days * 86'400'000ll;
        restart();
        begin(config);
    }
    void pass(int days)
    {
        clocks().server.set(now += days * 86'400'000ll);
        // A little more than a second gives the running activity time to notice the new date.
        run(1.1);
    }
    void expectStates(std::initializer_list<std::pair<const char*, ActivityModuleState>> cases)
    {
        for (const auto& [text, state] : cases) {
            // Each text gets a newly started game, so that the state of the text before it can't
            // be mistaken for its own.
            restart();
            begin(text);
            EXPECT_EQ(kind().InitState(), state) << text;
        }
    }
    static Kind& kind() { return Kind::Instance(); }

    // Noon keeps the tests away from midnight: steps of whole days always land in the middle of a
    // day.
    qint64 now = timeFrom("2026-03-02T12:00:00Z").toMSecsSinceEpoch(); // a Monday
    const char* config = "";
};

// ---- The jigsaw

using JigsawTest = ActivityKindTest<Activity_Jigsaw>;
// Rounds run from 2 to 5 March and again every 7 days, so the second starts on 9 March. The
// picture has two places, and only reward 1 is listed.
static constexpr auto jigsaw = R"({"start": "2026-03-02", "end": "2026-03-05", "cycle": 7, "total_jigsaw": 2,
    "rewards": {"1": [{"name": "gems", "num": 5}]}})";

TEST_F(JigsawTest, PiecesFindFreePlacesUntilTheRoundEnds)
{
    begin(jigsaw);
    int first = 0, second = 0, none = 0;
    EXPECT_FALSE(kind().TryUnlockJigsaw(none)) << "no piece was earned";
    // One piece more than the picture has places, so that the refusal further down comes from the
    // full picture and not from a lack of pieces.
    kind().TryAddJigsawCount(3);
    EXPECT_TRUE(kind().TryUnlockJigsaw(first));
    comeBackAfter(1);
    EXPECT_TRUE(kind().TryUnlockJigsaw(second));
    // The order in which places are filled is left open. The sum 3 only asks that they were 1 and
    // 2, one of each.
    EXPECT_EQ(first + second, 3);
    EXPECT_FALSE(kind().TryUnlockJigsaw(none)) << "the picture is full";
    EXPECT_TRUE(kind().TryClaimReward(1));
    EXPECT_FALSE(kind().TryClaimReward(1));
    // The configuration lists no reward 2.
    EXPECT_FALSE(kind().TryClaimReward(2));

    pass(3); // the round ends while the game runs
    EXPECT_EQ(kind().InitState(), Closed);
    EXPECT_FALSE(kind().TryAddJigsawCount(1));
    // 2 March plus 1, 3 and 4 days is 10 March, inside the round that starts on the 9th.
    comeBackAfter(4);
    EXPECT_TRUE(kind().IsOpen());
    EXPECT_EQ(kind().ActivityData().JigsawCount, 0);
    // The new round forgets the earlier claim. No piece has been placed in it, so the claim
    // doesn't depend on pieces.
    EXPECT_TRUE(kind().TryClaimReward(1));
}

TEST_F(JigsawTest, TheCloudBringsItBackOrLetsItBeginAnew)
{
    begin(jigsaw);
    kind().TryAddJigsawCount(3);
    const Json block = kind().GetLocalDataForCloudData();
    EXPECT_EQ(block["JIGSAW_Count"].toInt(), 3);
    // An empty block clears what the phone holds instead of being ignored.
    kind().SetCloudDataToLocalData(Json::Object());
    EXPECT_EQ(kind().GetLocalDataForCloudData(), Json(Json::Object()));
    // Four new pieces differ from the three in the block, so the 3 at the end proves that the
    // block replaced them and wasn't added to them, which would give 7.
    kind().TryAddJigsawCount(4);
    kind().SetCloudDataToLocalData(block);
    comeBackAfter(0);
    EXPECT_EQ(kind().ActivityData().JigsawCount, 3);
}

// ---- The task pass

using TaskPassTest = ActivityKindTest<Activity_TaskPass>;
// Task a has no target and counts every merge, b counts only flowers, and c has no stars. Both
// stars of a together give 10 + 30 = 40 points, just what step 2 of the pass needs.
static constexpr auto taskPass = R"({"start": "2026-03-02", "end": "2026-03-05", "cycle": 7, "tasks": [
    {"id": "a", "type": "merge", "stars": {"1": {"count": 5, "point": 10}, "3": {"count": 20, "point": 30}}},
    {"id": "b", "type": "merge", "target": "flower", "stars": {"1": {"count": 100, "point": 1}}},
    {"id": "c", "type": "merge"}],
    "pass": {"1": {"need_points": 10}, "2": {"need_points": 40, "is_pay": true}}})";

TEST_F(TaskPassTest, StarsBringPointsAndPointsOpenThePass)
{
    begin(taskPass);
    EXPECT_FALSE(kind().ClaimTaskReward("a"));
    EXPECT_TRUE(kind().AddTaskFinishCount("merge", "tree", 20));
    EXPECT_TRUE(kind().AddTaskFinishCount("merge", "flower", 1));
    EXPECT_FALSE(kind().AddTaskFinishCount("spend", "", 1));
    const auto tasks = kind().CurrentTasks();
    // The 20 trees and the flower both count here, while task b saw only the flower.
    EXPECT_EQ(tasks[0].progress, 21);
    EXPECT_EQ(tasks[1].progress, 1);
    EXPECT_TRUE(tasks[2].IsFinish) << "without stars there is nothing to do";

    EXPECT_TRUE(kind().ClaimTaskReward("a"));
    EXPECT_EQ(kind().CurrentTasks()[0].targetStar, 3) << "star 2 was left out";
    EXPECT_TRUE(kind().ClaimTaskReward("a"));
    // Three claims succeed in all and the fourth is refused, yet the points come only from the two
    // listed stars: 10 + 30 = 40.
    EXPECT_TRUE(kind().ClaimTaskReward("a"));
    EXPECT_FALSE(kind().ClaimTaskReward("a"));
    comeBackAfter(1);
    EXPECT_EQ(kind().ActivityData().points, 40);
    EXPECT_TRUE(kind().TryClaimPassReward(1));
    EXPECT_FALSE(kind().TryClaimPassReward(1));
    EXPECT_FALSE(kind().TryClaimPassReward(2)) << "it wasn't bought";
    kind().OnBuyPassComplete();
    EXPECT_TRUE(kind().HasPassCanClaim());
    EXPECT_TRUE(kind().TryClaimPassReward(2));
}

TEST_F(TaskPassTest, WhoHasBoughtFourHasTheNextOneForNothing)
{
    begin(taskPass);
    for (int round = 0; round < 4; ++round) {
        EXPECT_FALSE(kind().TryClaimFreePass());
        kind().OnBuyPassComplete();
        // Seven days are one cycle, so each purchase falls into a round of its own. After four
        // turns it is 30 March, the first day of the fifth round.
        comeBackAfter(7);
    }
    EXPECT_FALSE(kind().ActivityData().isPay) << "of the last round";
    EXPECT_TRUE(kind().TryClaimFreePass());
    EXPECT_FALSE(kind().TryClaimFreePass());
}

TEST_F(TaskPassTest, WhatCannotBeReadStaysShut)
{
    // An empty text and dates in the wrong order count as closed. Text that is no JSON, a missing
    // task list and a repeated task id are errors.
    expectStates({
        { "", Closed },
        { "no object", Error },
        { R"({"start": "2026-03-02", "end": "2026-03-05", "pass": {}})", Error },
        { R"({"start": "2026-03-02", "end": "2026-03-05", "tasks": [{"id": "a", "type": "b"}, {"id": "a", "type": "b"}],
            "pass": {}})",
            Error },
        { R"({"start": "2026-03-05", "end": "2026-03-02", "tasks": [], "pass": {}})", Closed },
    });
}

// ---- The chain of gifts that a message starts

using CycleGiftTest = ActivityKindTest<Activity_CycleGift>;

TEST_F(CycleGiftTest, EachPackIsTakenOnceWhileItRuns)
{
    // The duration is in seconds: 90,000 are 25 hours, so the chain still runs after one day and
    // is over after two.
    constexpr auto chain = R"({"duration": 90000, "packages": [{"type": "free"}, {"type": "free"}]})";
    begin(chain);
    EXPECT_TRUE(kind().IsOpen());
    // The configuration opens the activity, but no chain runs until SaveNewCycleGiftPack() starts
    // one.
    EXPECT_FALSE(kind().HasCycleGift());
    kind().SaveNewCycleGiftPack(chain, "other");
    // Packs go in order, so the second is refused while the first is still there.
    EXPECT_FALSE(kind().ClaimReward(1));
    EXPECT_TRUE(kind().ClaimReward(0));
    comeBackAfter(1);
    EXPECT_TRUE(kind().HasCycleGift());
    EXPECT_FALSE(kind().ClaimReward(0));
    EXPECT_TRUE(kind().ClaimReward(1));
    EXPECT_FALSE(kind().CanBuy(2));
    pass(1);
    EXPECT_FALSE(kind().HasCycleGift());
    kind().SaveNewCycleGiftPack(chain, "other");
    // Both packs of the last chain were taken, so a first pack on offer means that a new chain
    // starts from the beginning.
    EXPECT_TRUE(kind().CanBuy(0));
    pass(2);
    EXPECT_FALSE(kind().CanBuy(0)) << "it is over";

    kind().SaveNewCycleGiftPack(R"({"duration": 0})", "other");
    EXPECT_EQ(kind().InitState(), Closed);
}

// ---- Signing in

using SignInKindTest = ActivityKindTest<Activity_SignIn>;

TEST_F(SignInKindTest, TooManyMissedDaysBreakARow)
{
    begin(R"({"sign_in_type": 1, "max_miss": 1, "daily_cycle": 7})");
    EXPECT_TRUE(kind().TrySignInNow());
    EXPECT_FALSE(kind().TrySignInNow());
    comeBackAfter(2); // day 3: one was missed
    // Days are counted by the calendar from the first sign-in, whether or not the player came.
    EXPECT_EQ(kind().CurrentDay(), 3);
    EXPECT_TRUE(kind().TrySignInAtMissDay(2));
    EXPECT_FALSE(kind().TrySignInAtMissDay(3)) << "that is today";
    EXPECT_TRUE(kind().TrySignInNow());
    comeBackAfter(3); // days 4 and 5 were missed
    // Two missed days are more than the one that max_miss allows, so day 6 becomes day 1 of a new
    // row, not yet signed.
    EXPECT_EQ(kind().CurrentDay(), 1);
    EXPECT_FALSE(kind().HasSignedInAtDay(1));
}

TEST_F(SignInKindTest, AnyDaysFillTheCycleAndCountForMore)
{
    begin(R"({"sign_in_type": 2, "daily_cycle": 2, "cumulative_cycle": 3,
        "cumulative_rewards": {"2": [{"name": "gems", "num": 5}]}})");
    for (int day = 0; day < 3; ++day) {
        // Asked before signing in, so on the third visit two days have been counted, which is what
        // the reward for 2 needs.
        EXPECT_EQ(kind().CanCollcetCumulativeRewardAtDay(2), day == 2) << day;
        EXPECT_TRUE(kind().TrySignInNow());
        // After the third sign-in the game stays on that day, because the full cumulative cycle is
        // only cleared when the next day begins.
        if (day < 2)
            comeBackAfter(5);
    }
    // Three sign-ins with a daily cycle of 2 fill one cycle and the first day of the next.
    EXPECT_TRUE(kind().HasSignedInAtDay(1)) << "of the second cycle";
    EXPECT_FALSE(kind().HasSignedInAtDay(2));
    EXPECT_TRUE(kind().TryCollectCumulativeReward(2));
    EXPECT_FALSE(kind().TryCollectCumulativeReward(2));
    pass(1); // the new day begins while the game runs
    EXPECT_EQ(kind().ActivityData().cumulativeDays, 0);
    EXPECT_FALSE(kind().HasCollcetedCumulativeRewardAtDay(2));
}

TEST_F(SignInKindTest, WhatCannotBeReadStaysShut)
{
    // Type 0 means closed, not damaged. A reward without a name and a cycle that is negative or
    // far too long are errors.
    expectStates({
        { "", Closed },
        { "{}", Error },
        { R"({"sign_in_type": 0})", Closed },
        { R"({"sign_in_type": 1, "daily_cycle": 7, "daily_reward": {"1": {"num": 5}}})", Error },
        { R"({"sign_in_type": 1, "daily_cycle": -7})", Error },
        { R"({"sign_in_type": 1, "daily_cycle": 2000000000})", Error },
    });
}
