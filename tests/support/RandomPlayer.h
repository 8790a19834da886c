// Somebody who plays the open board without any plan: merges, taps, drops, stores, sells, pays, and lets time pass.
#pragma once
#include "game/board/model/BoardRules.h"
#include "game/board/model/MergeMapData.h"

struct Holdings {
    int items = 0; // on the board, in the storage, in bubbles and in the reward box
    int coins = 0, gems = 0, energy = 0;

    static Holdings Now();
    Holdings& operator+=(const Holdings& more);
    bool operator==(const Holdings&) const = default;
    friend void PrintTo(const Holdings& all, std::ostream* to);
};

class RandomPlayer {
public:
    // Does one thing, and tells how much more or less of everything there should be than before.
    Holdings Play();

    QMap<BoardEvent::Kind, int> seen; // how often each event came

private:
    Holdings Balance(const BoardEvents& events);
    Holdings Tap(const MergeItemPtr& item);
    Holdings LetTimePass(int seconds);
    Holdings Pay(int gems, const std::function<BoardEvents()>& forWhat);

    MergeItemPtr m_sold;                           // it may be bought back
    std::pair<MergeItemPtr, MergeItemPtr> m_asked; // a tool, and what it would change
};
