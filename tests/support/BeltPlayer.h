// Somebody who plays a run at Andrew's belt as it is meant: serves what he wants, merges what fits, and takes from the belt what
// he needs. How fast he sees it, and taps or drags, is his habit.
#pragma once
#include "game/seasons/quick/RotateMergeRun.h"

class BeltPlayer {
public:
    struct Habits {
        double tap, drag; // seconds that one takes him, with all that he looks for before
        double sees;      // how often he takes the best that is there, and not just something that fits
    };
    BeltPlayer(RotateMergeRun& run, const Habits& habits) : m_run(run), m_habits(habits) {}

    double Play(); // until he has won, or the time is over: the seconds that it took

private:
    bool Pass(double seconds); // false: it is over
    int Worth(const MergeItemData& item) const;
    bool Serve();
    bool Merge();
    bool Take();

    RotateMergeRun& m_run;
    const Habits m_habits;
    double m_seconds = 0;
};
