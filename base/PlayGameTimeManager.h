// Knows when the player began. Their first day is free of offers to watch adverts.
#pragma once
#include "engine/wiring/Single.h"
#include <QDateTime>

class PlayGameTimeManager {
public:
    static PlayGameTimeManager& Instance();

    void Init(); // once, at start-up
    void SetFirstGame();
    bool IsIgnoreAD() const;

private:
    QDateTime m_firstGame;
};
