// Adverts that come by themselves, at nine moments of the game. The remote value "InterstitialAD" tells at which of
// them, from which level on and with which pauses; without it no advert comes. Players who have ever paid, or hold the
// month's pass, see none.
//
//   InterstitialADManager::Instance().TryPlayInterstitialAD(InterstitialADManager::finishLevel);
//
// Whatever belongs to the moment comes first. The advert waits until no finger is down, no lesson runs and no reward
// flies. If that takes too long, or a panel waits for its turn, the advert stays away.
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
    bool HasJustPlayed() const;           // an advert has just been shown: nothing else should bother the player now

private:
    struct Moment {
        int waitTime; // seconds from one advert to the next
        double lastPlay;
    };
    bool MayPlay(Type type) const;
    Steps PlayWhenCalm(Type type, double delayTime);
    void Play(Type type);

    QMap<Type, Moment> m_moments; // moments that may show adverts
    int m_openLv = -1, m_wait = 90;
    double m_lastPlayTime = -1e9; // when the last advert of any kind was shown, in seconds of pace()
    bool m_isWaiting = false;     // an advert waits for a calm moment
};
