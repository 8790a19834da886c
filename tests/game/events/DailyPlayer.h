// Somebody who plays the day's board as it is meant: merges what fits, taps for more, and comes back when energy has
// regrown. He needs a second for a tap, and two to find a pair and drag it together.
#pragma once
#include "game/board/model/BoardRules.h"
#include "game/events/daily/DailyDefinition.h"

class DailyPlayer {
public:
    struct Day {
        int energy = 0, taps = 0, drags = 0; // the energy that was found on the board is off
        int rest = 0;                        // seconds in which the producer rested, and nothing else was left to do
        int sittings = 1;
        double minutes = 0, lastFind = 0; // that he played, and after which he freed the last thing from its web
        double hours = 0;                 // from the first touch to the last
    };
    Day PlayToAim(); // on the open board

private:
    bool Use();
    bool Merge();
    bool TapProducer();
    void Pass(int seconds);
    double Minutes() const;
    bool IsWanted(const MergeItemData& item) const;

    const DailyDefinition* m_event = nullptr;
    Day m_day;
};
