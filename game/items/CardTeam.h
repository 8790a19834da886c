// What the card album asks of the player's team, where spare cards go and missing ones come from. game/teams tells it.
#pragma once
#include <QString>
#include <functional>

struct CardTeam {
    virtual ~CardTeam() = default;
    virtual bool IsInLeague() const { return false; }
    virtual bool IsRequestInCD() const { return false; } // the player's last request is less than an hour old
    virtual void RequestCard(const QString&) {}
    // `posted` is called once, when the chat has his message about this very card: only then it leaves his album.
    virtual void SendCardToLeague(const QString&, std::function<void()> /* posted */) {}
};
