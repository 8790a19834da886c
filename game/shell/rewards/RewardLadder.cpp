/*
 * Works out the state of a step afresh from the steps, the taken keys and the owner's isOpen. Of()
 * decides alone, and Take() and AllReady() both ask it, so a key that is offered can also be
 * taken.
 */
#include "game/shell/rewards/RewardLadder.h"

const RewardLadder::Step* RewardLadder::Find(int key) const
{
    const auto step = std::find_if(steps.begin(), steps.end(), [key](const Step& one) { return one.key == key; });
    return step == steps.end() ? nullptr : &*step;
}

RewardLadder::State RewardLadder::Of(int key, Side side) const
{
    const auto* step = Find(key);
    // The order counts: a taken step stays Taken even if isOpen would now refuse it, and the free
    // side is asked first, so a step not yet reached is Locked on the paid side, not Unpaid.
    return !step || step->rewards[side].isEmpty() ? Nothing
        : taken[side].contains(key)               ? Taken
        : !isOpen || !isOpen(key, Free)           ? Locked
        : isOpen(key, side)                       ? Ready
                                                  : Unpaid;
}

Rewards RewardLadder::Take(int key, Side side)
{
    if (Of(key, side) != Ready)
        return {};
    // Marked before the rewards are handed out, so a second call gets nothing.
    taken[side] << key;
    return Find(key)->rewards[side];
}

QList<int> RewardLadder::AllReady(Side side) const
{
    QList<int> keys;
    for (const auto& step : steps)
        if (Of(step.key, side) == Ready)
            keys << step.key;
    return keys;
}

Rewards RewardLadder::All(Side side) const
{
    Rewards all;
    for (const auto& step : steps)
        all << step.rewards[side];
    return all;
}
