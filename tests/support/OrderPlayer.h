// Somebody who plays the main line as it is meant: merges, delivers, and taps for what is still missing. Plays when there
// is energy, takes the refills of a day, comes back when it has regrown, sleeps at night: that makes some 870 on the first
// day, with what levels and chests give. Who sees every advert and never lets it stand at its limit has a good 1100.
#pragma once
#include "game/board/model/BoardRules.h"
#include "game/mainline/orders/TaskGoalsManager.h"

class OrderPlayer {
public:
    explicit OrderPlayer(int refills = 3) : m_refillsOfADay(refills), m_refills(refills) {}
    std::function<void()> between; // what he does besides, before he touches the board again

    struct Level {
        int energy = 0, taps = 0, drags = 0;
        int rest = 0;     // seconds in which all that could help rested
        int patience = 0; // the most touches from one served order to the next
        int nights = 0;   // that fell into it
        double days = 0;
    };
    Level PlayLevel(); // to its end

private:
    void Look();
    bool Merge(bool anything);
    bool Use();
    bool SkipRest(); // by an hourglass
    bool Unpack();
    MergeItemPtr ProducerOfMissing() const;
    bool TapForMissing();
    void MakeRoom();
    void FindEnergy();
    void Pass(int seconds);
    void Touch();
    int Spare(const QString& name) const; // those that no order wants
    BoardEvents Tap(const BoardEvents& events);
    BoardEvents Drag(const BoardEvents& events);

    QMap<QString, int> m_wanted;
    QHash<QString, int> m_held;
    QHash<const MergeItemChain*, int> m_useful;
    Level m_level;
    int m_touches = 0; // since the last served order
    const int m_refillsOfADay;
    int m_awake = 0, m_refills; // seconds since the morning; the first day has a free one
    bool m_hasRefilled = false; // since the last pause
};
