// Who closes the energy popup with nothing left is offered one thing: one of those that are open, by chance, and then
// nothing for a while. None comes twice a day, none to who has paid today or has just opened the game.
#pragma once
#include "engine/run/Pace.h"
#include "engine/wiring/Single.h"
#include <QDateTime>

class OfferPushChain {
public:
    static OfferPushChain& Instance();

    void ChickContinuousPushGift(); // the energy popup has gone
    void Rest();                    // something was offered, or won: nothing more before a while
    bool IsResting() const;
    bool HasJustBegun() const;              // who opens the game wants to play it
    QList<std::function<QString()>> others; // of higher floors: the panel with their offer, or empty

private:
    QDateTime LastPushTime;
    const double m_begin = pace().sinceStart();
};
