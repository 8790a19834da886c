#include "native/services/RemoteGoals.h"
#include <QDate>

static const char weeks[] = R"({
    "IsOpen": true, "StartLv": 3, "start": "2026-01-05T00:00:00Z", "config_count": 7,
    "week": {
        "1": [
            { "Score": 120, "Reward": "energy,30" }, { "Score": 240, "Reward": "coins,150" },
            { "Score": 360, "Reward": "gems,10" }, { "Score": 480, "Reward": "RewardChest_1,1" },
            { "Score": 600, "Reward": "BrownChest_3,1" }
        ],
        "2": [
            { "Score": 120, "Reward": "coins,120" }, { "Score": 240, "Reward": "EnergyChest,1" },
            { "Score": 360, "Reward": "gems,10" }, { "Score": 480, "Reward": "DynamicReward_-1,1" },
            { "Score": 600, "Reward": "MagicWand,2" }
        ],
        "3": [
            { "Score": 120, "Reward": "energy,30" }, { "Score": 240, "Reward": "PiggyBank_2,1" },
            { "Score": 360, "Reward": "gems,10" }, { "Score": 480, "Reward": "BrownChest_2,1" },
            { "Score": 600, "Reward": "UniversalPrefb_3,1" }
        ],
        "4": [
            { "Score": 120, "Reward": "coins,150" }, { "Score": 240, "Reward": "energy,40" },
            { "Score": 360, "Reward": "gems,10" }, { "Score": 480, "Reward": "TimeBooster_3,1" },
            { "Score": 600, "Reward": "BrownChest_3,1" }
        ]
    }
})";

namespace {
struct Goal {
    const char *id, *objective;
    int count;
    const char* reward;
    int points;
    const char* text;
};
struct Day {
    const char* chest;
    Goal goals[7];
};
}

// The first four are there for everybody, the others for who plays on. All together are 120 points. What an order lacks
// (DynamicReward_-1) is worth more as the player gets further.
//
// Goals of one kind have the same ids on all days: who was paid for one today isn't paid by another set that takes its place.
static constexpr int firstPage = 4;
static constexpr Day days[] {
    { "RewardChest_1",
        {
            { "merge", "Merge", 20, "energy,10", 10, "Merge" },
            { "energy", "SpendEnergy", 60, "coins,40", 15, "Energy" },
            { "coins", "SpendCoin", 100, "energy,10", 20, "Coins" },
            { "merge2", "Merge", 120, "DynamicReward_-1,1", 25, "Merge/Sums" },
            { "merge3", "Merge", 260, "gems,2", 15, "Merge/Homework" },
            { "energy2", "SpendEnergy", 320, "coins,80", 20, "Energy/Homework" },
            { "gems", "SpendGem", 5, "Energy_3,1", 15, "Gems" },
        } },
    { "BrownChest_1",
        {
            { "energy", "SpendEnergy", 40, "coins,30", 10, "Energy" },
            { "merge", "Merge", 60, "energy,10", 15, "Merge" },
            { "coins", "SpendCoin", 150, "gems,2", 20, "Coins/Shopping" },
            { "energy2", "SpendEnergy", 150, "DynamicReward_-1,1", 25, "Energy/Games" },
            { "merge2", "Merge", 240, "energy,20", 15, "Merge/Homework" },
            { "energy3", "SpendEnergy", 340, "gems,2", 20, "Energy/Homework" },
            { "gems", "SpendGem", 5, "Coins_4,1", 15, "Gems/Treat" },
        } },
    { "EnergyChest",
        {
            { "merge", "Merge", 30, "coins,30", 10, "Merge/Tidy" },
            { "coins", "SpendCoin", 80, "energy,10", 15, "Coins" },
            { "energy", "SpendEnergy", 80, "gems,1", 20, "Energy" },
            { "merge2", "Merge", 140, "DynamicReward_-1,1", 25, "Merge" },
            { "energy2", "SpendEnergy", 280, "coins,80", 15, "Energy/Homework" },
            { "merge3", "Merge", 320, "energy,20", 20, "Merge/Homework" },
            { "coins2", "SpendCoin", 300, "gems,3", 15, "Coins/Shopping" },
        } },
    { "PiggyBank_2",
        {
            { "energy", "SpendEnergy", 50, "energy,10", 10, "Energy" },
            { "merge", "Merge", 50, "coins,40", 15, "Merge" },
            { "merge2", "Merge", 100, "gems,1", 20, "Merge/Sums" },
            { "coins", "SpendCoin", 200, "DynamicReward_-1,1", 25, "Coins/Shopping" },
            { "merge3", "Merge", 250, "energy,20", 15, "Merge/Homework" },
            { "energy2", "SpendEnergy", 330, "gems,2", 20, "Energy/Homework" },
            { "gems", "SpendGem", 5, "Energy_3,1", 15, "Gems" },
        } },
    { "RewardChest_1",
        {
            { "merge", "Merge", 25, "energy,10", 10, "Merge/Tidy" },
            { "coins", "SpendCoin", 100, "coins,30", 15, "Coins" },
            { "energy", "SpendEnergy", 100, "gems,1", 20, "Energy/Games" },
            { "merge2", "Merge", 130, "DynamicReward_-1,1", 25, "Merge/Tidy" },
            { "energy2", "SpendEnergy", 260, "coins,80", 15, "Energy/Homework" },
            { "merge3", "Merge", 300, "gems,2", 20, "Merge/Homework" },
            { "gems", "SpendGem", 5, "Coins_4,1", 15, "Gems/Treat" },
        } },
    { "EnergyChest",
        {
            { "energy", "SpendEnergy", 60, "coins,40", 10, "Energy" },
            { "merge", "Merge", 80, "energy,15", 15, "Merge" },
            { "coins", "SpendCoin", 150, "gems,2", 20, "Coins/Shopping" },
            { "energy2", "SpendEnergy", 160, "DynamicReward_-1,1", 25, "Energy/Games" },
            { "merge2", "Merge", 280, "energy,25", 15, "Merge/Homework" },
            { "energy3", "SpendEnergy", 360, "gems,2", 20, "Energy/Homework" },
            { "coins2", "SpendCoin", 300, "gems,3", 15, "Coins/Shopping" },
        } },
    { "BrownChest_2",
        {
            { "merge", "Merge", 20, "coins,40", 10, "Merge" },
            { "energy", "SpendEnergy", 50, "energy,10", 15, "Energy" },
            { "coins", "SpendCoin", 80, "gems,1", 20, "Coins" },
            { "merge2", "Merge", 100, "DynamicReward_-1,1", 25, "Merge/Sums" },
            { "merge3", "Merge", 220, "energy,20", 15, "Merge/Homework" },
            { "energy2", "SpendEnergy", 280, "coins,80", 20, "Energy/Homework" },
            { "gems", "SpendGem", 5, "Energy_3,1", 15, "Gems/Treat" },
        } },
};

static Json write(const Goal& goal, bool isLater)
{
    return Json::Object { { "GoalID", goal.id }, { "Objective_Type", goal.objective }, { "Count", goal.count },
        { "Reward", goal.reward }, { "Points", goal.points }, { "Desc", std::string("Goals/") + goal.text },
        { "ishide", int(isLater) } };
}

Json remoteGoals::week() { return Json::parse(weeks); }

Json remoteGoals::day(int number)
{
    const Day& day = days[number - 1];
    Json::Array goals;
    for (const Goal& goal : day.goals)
        goals.push_back(write(goal, &goal - day.goals >= firstPage));
    const QDate start = QDate(2026, 1, 4).addDays(number); // a Monday is the first
    const auto midnight = [](QDate day) { return day.toString(Qt::ISODate) + "T00:00:00Z"; };
    return Json::Object { { "start", midnight(start) }, { "end", midnight(start.addDays(1)) }, { "cycle", 7 },
        { "Goals", goals }, { "final_reward", Json::Object { { "name", day.chest }, { "num", 1 } } } };
}
