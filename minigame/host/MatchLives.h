// The lives of the tile game: how many, and when the next one comes; or endless ones, and how long they last. A tap leads to
// more.
#pragma once
#include "ui/widgets/words/UiCounter.h"

class MatchLives : public UiCounter {
    Q_OBJECT
public:
    void onCreated() override;

    static QString TimeLeft(); // until the next life, or of endless ones; empty: none is missing

private:
    void Refresh();
};
