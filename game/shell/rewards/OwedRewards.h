// Rewards that the player was promised and has not got yet: they lie in a popup, or are on their way. This saved list is
// the only place where they stand; screens show it and strike off what has arrived. What is left at the next start is
// given then.
#pragma once
#include "engine/Json.h"
#include "engine/Single.h"
#include "game/items/MergeLevelType.h"
#include "game/items/MergeRewardItem.h"

class OwedRewards {
public:
    static OwedRewards& Instance() { return single<OwedRewards>(); }

    struct Parcel {
        int id;
        Rewards rewards; // each name once: goods first, then currencies
        QString season;  // what they are for, for reports
        MergeLevelType levelType;
    };

    int Owe(const Rewards& rewards, const QString& season, MergeLevelType levelType);
    const Parcel* Find(int id) const; // null: all of it was given
    void Give(int id, const QString& name, int num); // so many of them, or what is left
    void GiveAll(int id);
    void GiveAll(); // what is left from the last time

private:
    OwedRewards();
    friend OwedRewards& single<OwedRewards>();
    Parcel* Find(int id);
    void Save() const;

    QList<Parcel> m_parcels;
    int m_lastId = 0;
};
