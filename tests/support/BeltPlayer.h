// Plays a run at Andrew's belt as it is meant: serves what Andrew wants, merges what fits, and takes from the belt what
// is needed for that. The habits say how fast this player sees, taps and drags.
#pragma once
#include "game/seasons/quick/RotateMergeRun.h"

class BeltPlayer {
public:
    struct Habits {
        double tap, drag; // seconds that one takes, with the look for it
        double sees;      // 0 to 1: how often the best is found, and not just something that fits
    };
    BeltPlayer(RotateMergeRun& run, const Habits& habits) : m_run(run), m_habits(habits) {}

    double Play(); // until the run is won, or the time is over; gives the seconds that it took

private:
    bool Pass(double seconds); // false: the run is over
    int Worth(const MergeItemData& item) const;
    bool Serve();
    bool Merge();
    bool Take();

    RotateMergeRun& m_run;
    const Habits m_habits;
    double m_seconds = 0;
};
