// Adverts that come by themselves, at nine moments of the game. The remote value "InterstitialAD" tells at which of them,
// from which level on and with which pauses; without it none comes. Nor does one to who has ever paid or holds the pass.
//
//   InterstitialADManager::Instance().TryPlayInterstitialAD(InterstitialADManager::finishLevel);
//
// What belongs to the moment comes first, and waits for nothing: the advert does, until no finger is down, no lesson runs and
// no reward flies. If that takes too long it stays away, and where a panel waits for its turn: that is enough for one moment.
#pragma once
#include "engine/run/Steps.h"
#include "engine/wiring/Single.h"
#include <QMap>
#include <QObject>

class InterstitialADManager : public QObject {
    Q_OBJECT
public:
    enum Type { // the remote value knows them by name
        openGame,
        enterMerge,
        backMainMenu,
        finishOrder,
        finishLevel,
        finishChapter,
        mergeHeightLv, // one of the last two producers of a chain
        activeExit,    // another board than the main line's
        waitTimeMerge, // any merge
    };
    Q_ENUM(Type)

    static InterstitialADManager& Instance();
    InterstitialADManager();

    void Init(); // reads the remote value, once at the start
    bool TryPlayInterstitialAD(
        Type type, double delayTime = 0); // true: one comes after so many seconds, if all is calm
    bool HasJustPlayed() const;           // or another advert: nothing more wants anything of the player now

private:
    struct Moment {
        int waitTime; // seconds from one to the next
        double lastPlay;
    };
    bool MayPlay(Type type) const;
    Steps PlayWhenCalm(Type type, double delayTime);
    void Play(Type type);

    QMap<Type, Moment> m_moments; // the open ones
    int m_openLv = -1, m_wait = 90;
    double m_lastPlayTime = -1e9; // of any advert, in the pace's seconds: the player's own count, too
    bool m_isWaiting = false;     // for a calm moment
};
