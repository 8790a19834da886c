// Somebody who plays the open board of an event as it is meant: serves who asks, merges what fits, claims what he has reached,
// and taps for more. He needs a second for a tap, and two to find a pair and drag it together.
#pragma once
#include "game/board/model/BoardOrders.h"
#include "game/board/model/BoardRules.h"

class FairPlayer {
public:
    FairPlayer();

    struct Played {
        int energy = 0, taps = 0, drags = 0; // the energy that was found on the board is off
        int rest = 0;                        // seconds in which the producer rested, and nothing else was left to do
        int sittings = 1;
        double minutes = 0, lastFind = 0; // that he played, and after which he freed the last thing from its web
        double hours = 0;                 // from the first touch to the last
    };
    const Played& PlayToEnd();    // he comes back whenever energy has regrown
    bool PlayFor(double minutes); // or until there is no energy; true: nothing is left to win
    void Pass(double seconds);    // while he does something else
    const Played& SoFar() const { return m_played; }

private:
    bool IsDone() const;
    bool Serve();
    bool Use();
    bool Merge();
    bool TapProducer();
    int Spare(const MergeItemData& item) const;

    const MergeLevelType m_board;
    BoardOrders& m_orders;
    Played m_played;
    bool m_hasEnergy = true;
};
