// Rewards that are reached step by step, and taken one by one: by level, day or points, often with a second side for
// those who have paid. It holds the rules only. Its owner fills it, and saves what was taken:
//
//   ladder.steps << RewardLadder::Step { 3, { free, paid } };
//   ladder.isOpen = [this](int day, auto side) { return day <= m_day && (side == RewardLadder::Free || m_isBought); };
//   GameManager::Instance().GiveRewardItem(ladder.Take(3, RewardLadder::Free), "SignIn");
#pragma once
#include "game/items/MergeRewardItem.h"
#include <array>
#include <functional>

struct RewardLadder {
    enum Side { Free, Paid };
    enum State { Nothing, Locked, Unpaid, Ready, Taken }; // Unpaid: reached, but only for those who have paid
    struct Step {
        int key; // a level, a day, so many points
        std::array<Rewards, 2> rewards;
    };

    QList<Step> steps;
    std::array<QList<int>, 2> taken {};        // keys, in the order in which they were taken
    std::function<bool(int key, Side)> isOpen; // true: the step is reached, and on the paid side paid for, too

    State Of(int key, Side side) const;
    Rewards Take(int key, Side side);     // marks the step as taken; nothing comes of one that isn't ready
    QList<int> AllReady(Side side) const; // the keys of all steps that can be taken
    Rewards All(Side side) const;         // all rewards of this side, taken or not

private:
    const Step* Find(int key) const;
};
