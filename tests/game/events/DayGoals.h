// A player with four made-up goals: two on the first page, one on each of the next two. Any two of them open the chest.
#pragma once
#include "game/board/model/MergeActionSystem.h"
#include "game/events/goals/DailyTaskSystem.h"
#include "tests/support/Mainline.h"

struct DayGoals : MainlineTest {
    static constexpr auto savedKey = "SaveKey_DailyTaskData";

    DayGoals()
    {
        setLevel(12);
        setTime("2026-01-06T10:00:00Z");
        // The first step pays 7, 8 or 9 gems, depending on the track, so the gems gained tell a
        // test which track is running.
        remote.set("daily_goals_week", R"({ "start": "2026-01-05T00:00:00Z", "config_count": 1, "week": {
            "1": [{ "Score": 10, "Reward": "gems,7" }, { "Score": 30, "Reward": "coins,5" }],
            "2": [{ "Score": 10, "Reward": "gems,8" }], "3": [{ "Score": 10, "Reward": "gems,9" }] } })");
        // ishide is the page, counted from 0, which a goal without it is on. Only the first two
        // goals bring points: a day gives 20 at most, and the week's step at 30 needs a second
        // day.
        remote.set("daily_goals_1", R"({ "Goals": [
            { "GoalID": "merge", "Objective_Type": "Merge", "Count": 3, "Reward": "gems,1", "Points": 10 },
            { "GoalID": "coins", "Objective_Type": "SpendCoin", "Count": 20, "Reward": "gems,2", "Points": 10 },
            { "GoalID": "energy", "Objective_Type": "SpendEnergy", "Count": 5, "Reward": "gems,3", "ishide": 1 },
            { "GoalID": "late", "Objective_Type": "SpendGem", "Count": 4, "Reward": "gems,4", "ishide": 2 }
            ], "final_reward": { "name": "EnergyChest", "num": 1 } })");
        start();
        wallet().Add(CurrencyID::Coins, 1000, "test");
    }

    static void setLevel(int level) { line().SetSaveDataFromFirestore(Json::Object { { "level", level } }); }
    static void setTime(const QString& server, int hoursAhead = 0) // hoursAhead: of the phone's own clock
    {
        clocks().server.set(timeFrom(server).toMSecsSinceEpoch());
        clocks().device.set(clocks().server.now() + hoursAhead * 3'600'000ll);
    }
    // how is what happens to the running game: a restart, or a kill where a test wants to lose
    // what wasn't saved. The remote values are written after it and before TryInitSystem(), which
    // sets the goals up from them.
    void start(void (SavedGameTest::*how)() = &SavedGameTest::restart)
    {
        restartGame([&] {
            (this->*how)();
            phone().settings.Set("remoteConfig", remote);
        });
        goals().TryInitSystem();
    }
    Json remote = Json::Object(); // remote values, from the next start on

    static DailyTaskSystem& goals() { return DailyTaskSystem::Instance(); }
    static Currencies& wallet() { return Currencies::Instance(); }
    // Reports merges straight to the system that counts them; no items are moved on a board.
    static void merge(int times, MergeLevelType board = MergeLevelType::mainLine)
    {
        while (times-- > 0)
            MergeActionSystem::Instance().merged(board);
    }
    // When the assertion fails it ends this function only, and the test goes on.
    static void spend(CurrencyID currency, int cost) { ASSERT_TRUE(wallet().Spend(currency, cost, "test")); }
    // This is the balance after minus the balance before, so gems that the action itself spends
    // are taken off.
    static int gained(const std::function<void()>& action) // how many gems the action brings
    {
        const int before = wallet().Gems();
        action();
        return wallet().Gems() - before;
    }
};
