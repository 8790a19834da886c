// The lives of the tile game: how many, and when the next one comes; or endless ones, and how long they last. A tap
// offers more lives.
#pragma once
#include "minigame/package/state/GameManager.h"
#include "sdk/core/time/TimerSystem.h"
#include "ui/widgets/words/UiCounter.h"

class MatchLives : public UiCounter {
    Q_OBJECT
public:
    void onCreated() override;

    // The time until the next life, or that endless ones still last; empty: no life is missing
    static QString TimeLeft();

    // For others that show lives: calls `refresh` now, whenever lives change, and each second.
    template <class Host> static void Follow(Host* host, void (Host::*refresh)())
    {
        Match::GameManager::Instance().changed.listen(host, refresh);
        Quelto::TimerSystem::Instance().OnUpdatePerSecond.listen(host, refresh);
        (host->*refresh)();
    }

private:
    void Refresh();
};
