// The season of the card album, as far as lower floors ask for it. game/cards tells it.
#pragma once
#include <QDateTime>
#include <QString>
#include <optional>

struct CardPack {
    int createCount; // of cards in it
    int rarity;      // from 1
};

struct CardSeason {
    virtual ~CardSeason() = default;
    virtual bool IsRunning() const { return false; } // packs come only then
    // A pack or a joker: now, or once the album has started.
    virtual bool CanOpen(const QString&) const { return IsRunning(); }
    // By the dates that were saved last time: the sign-in's week isn't to change its gifts.
    virtual bool HasCollectCard() const { return false; }
    virtual QDateTime StartDate() const { return {}; } // of the season that runs
    virtual QDateTime EndDate() const { return {}; }
    virtual int StartLevel() const { return 0; }                              // of the main line
    virtual std::optional<CardPack> Pack(const QString&) const { return {}; } // none: this is no pack of cards
    virtual bool IsJoker(const QString&) const { return false; }              // plain or golden
    virtual QString Album() const { return {}; }                  // the one that is open; no two have the same name
    virtual bool CanTrade(const QString&) const { return false; } // a card of it, neither golden nor a joker
    virtual int Spare(const QString&) const { return 0; }         // copies that the player can give away
    virtual void AddCardByNameAndCount(const QString&, int) {}
};
