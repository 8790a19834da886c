// What the card album asks of the player's team, where spare cards go and missing ones come from. game/teams tells it.
#pragma once
#include "engine/wiring/Signal.h"
#include <QString>

struct CardTeam {
    struct Parting {         // a card that the player gives away
        QString card, album; // CardSeason::Album, when he gave it
        bool isGift = false; // else he helps who has asked for it
    };

    virtual ~CardTeam() = default;
    virtual bool IsInLeague() const { return false; }
    virtual bool IsRequestInCD() const { return false; } // the player's last request is less than an hour old
    virtual void RequestCard(const QString&) {}
    virtual void SendCardToLeague(const QString&) {}

    // Promised, but nobody knows yet whether the team has it: it still lies in the album, and can't be used any more.
    virtual QList<Parting> OnTheirWay() const { return {}; }
    Signal<const Parting&> cardLeft; // the team has it: the album takes it out now
};
