// A player who closes the energy popup without any energy is offered one thing: one of the open offers, by chance, and
// then nothing for a while. None comes twice a day, or on a day with a purchase, or when the game was just opened.
#pragma once
#include "engine/run/Pace.h"
#include "engine/wiring/Single.h"
#include <QDateTime>

class OfferPushChain {
public:
    static OfferPushChain& Instance();

    void ChickContinuousPushGift(); // called when the energy popup has closed
    void Rest();                    // something was offered, or won: no offers for a while
    bool IsResting() const;
    bool HasJustBegun() const;              // a player who has just opened the game wants to play it
    QList<std::function<QString()>> others; // offers of higher floors: the panel's name; empty: none now

private:
    QDateTime LastPushTime;
    const double m_begin = pace().sinceStart();
};
