// The season of the card album, as far as lower floors ask for it. game/cards tells it.
#pragma once
#include <QDateTime>
#include <QString>
#include <optional>

struct CardPack {
    int createCount; // how many cards the pack holds
    int rarity;      // from 1
};

struct CardSeason {
    virtual ~CardSeason() = default;
    virtual bool IsRunning() const { return false; } // packs of cards are given only while it runs
    // Whether a pack or a joker can be opened now, or once the album has started.
    virtual bool CanOpen(const QString&) const { return IsRunning(); }
    // Counts a season only from the game's second start on: the sign-in's gifts mustn't change within a week.
    virtual bool HasCollectCard() const { return false; }
    virtual QDateTime StartDate() const { return {}; } // when the running season began; no date: none runs
    virtual QDateTime EndDate() const { return {}; }
    virtual int StartLevel() const { return 0; }                              // the main line's level that opens it
    virtual std::optional<CardPack> Pack(const QString&) const { return {}; } // no value: not a pack of cards
    virtual bool IsJoker(const QString&) const { return false; }              // a plain joker or a golden one
    virtual QString Album() const { return {}; }                              // the album's name, unique for each
    virtual bool CanTrade(const QString&) const { return false; }             // not golden cards and jokers
    virtual int Spare(const QString&) const { return 0; }                     // copies that the player can give away
    virtual void AddCardByNameAndCount(const QString&, int) {}
};
