// Somebody who plays the open board without any plan: merges, taps, drops, stores, sells, and lets time pass.
#pragma once
#include "game/board/model/BoardRules.h"
#include "game/board/model/MergeMapData.h"

class RandomPlayer {
public:
    // One thing. Tells how many items more or less there should be than before.
    int Play();
    static int CountItems(); // on the board, in the storage, in bubbles and in the reward box

    QMap<BoardEvent::Kind, int> seen; // how often

private:
    int AnswerTo(const BoardEvents& events);
    int Balance(const BoardEvents& events);

    MergeItemPtr m_sold; // it may be bought back
};
