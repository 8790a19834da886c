// Plays the open board of an event as it is meant: serves orders, merges what fits, claims each reward that is reached,
// and taps for more. A tap takes this player a second; to find a pair and drag it together takes two.
#pragma once
#include "game/board/model/BoardOrders.h"
#include "game/board/model/BoardRules.h"

class FairPlayer {
public:
    FairPlayer();

    struct Played {
        int energy = 0, taps = 0, drags = 0; // energy: spent, less what was found on the board
        int rest = 0;                        // seconds in which the producer rested, and nothing else was left to do
        double minutes = 0, lastFind = 0;    // spent playing; until the last item was freed from its web
    };
    bool PlayFor(double minutes); // stops when energy runs out; true: nothing is left to win
    void Pass(double seconds);    // the player does something else meanwhile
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
