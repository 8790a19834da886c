// What the card album asks of the player's team, where spare cards go and missing ones come from. game/teams answers.
#pragma once
#include "engine/wiring/Signal.h"
#include <QString>

struct CardTeam {
    struct Parting {         // a card that the player gives away
        QString card, album; // album: CardSeason::Album() when the card was given
        bool isGift = false; // false: it answers a member's request
    };

    virtual ~CardTeam() = default;
    virtual bool IsConnected() const { return false; } // the server has told whether the player is in a team
    virtual bool IsInLeague() const { return false; }
    virtual bool IsRequestInCD() const { return false; } // the player's last request is less than an hour old
    Signal<> changed;                                    // any of these three may have another answer now
    virtual void RequestCard(const QString&) {}
    virtual void SendCardToLeague(const QString&) {}

    // Cards that the player gave away, while no answer tells yet whether the team has them. They still lie in the
    // album, but can't be used any more.
    virtual QList<Parting> OnTheirWay() const { return {}; }
    Signal<const Parting&> cardLeft; // the team has the card: the album takes it out now
};
