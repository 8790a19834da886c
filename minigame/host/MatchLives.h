// The lives of the tile game: how many, and when the next one comes; or endless ones, and how long they last. A tap leads to
// more.
#pragma once
#include "minigame/package/state/GameManager.h"
#include "sdk/core/time/TimerSystem.h"
#include "ui/widgets/words/UiCounter.h"

class MatchLives : public UiCounter {
    Q_OBJECT
public:
    void onCreated() override;

    static QString TimeLeft(); // until the next life, or of endless ones; empty: none is missing

    // For whatever else shows them: now, whenever they change, and each second.
    template <class Host> static void Follow(Host* host, void (Host::*refresh)())
    {
        Match::GameManager::Instance().changed.listen(host, refresh);
        Quelto::TimerSystem::Instance().OnUpdatePerSecond.listen(host, refresh);
        (host->*refresh)();
    }

private:
    void Refresh();
};
