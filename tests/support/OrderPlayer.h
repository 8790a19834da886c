// Plays the main line as it is meant: merges, delivers, and taps for what is still missing. This player plays when
// there is energy, takes the refills of a day, comes back when energy has regrown, and sleeps at night: that makes some
// 870 energy on the first day, with what levels and chests give. Who watches every advert and never lets energy stand
// at its limit has a good 1100.
#pragma once
#include "game/board/model/BoardRules.h"
#include "game/mainline/orders/TaskGoalsManager.h"

class OrderPlayer {
public:
    explicit OrderPlayer(int refills = 3) : m_refillsOfADay(refills), m_refills(refills) {}
    std::function<void()> between; // what else the player does between two moves

    struct Level {
        int energy = 0, taps = 0, drags = 0;
        int rest = 0;     // seconds in which every producer that could help rested
        int patience = 0; // the most touches from one served order to the next
        int nights = 0;   // nights that fell into the level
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
    int Spare(const QString& name) const; // how many of these no order wants
    BoardEvents Tap(const BoardEvents& events);
    BoardEvents Drag(const BoardEvents& events);

    QMap<QString, int> m_wanted;
    QHash<QString, int> m_held;
    QHash<const MergeItemChain*, int> m_useful;
    Level m_level;
    int m_touches = 0; // since the last served order
    const int m_refillsOfADay;
    int m_awake = 0, m_refills; // m_awake: seconds since the morning; m_refills: left today
    bool m_hasRefilled = false; // since the last pause
};
