// Rewards that the player was promised and has not got yet: they lie in a popup, or are on their way. This saved list is
// the only place where they stand; screens show it and strike off what has arrived. What is left at the next start is
// given then; what has a word to the player is shown to him, on the home page, until he takes it.
#pragma once
#include "engine/data/Json.h"
#include "engine/wiring/Single.h"
#include "game/items/MergeLevelType.h"
#include "game/items/MergeRewardItem.h"
#include <QMap>
#include <memory>
#include <optional>

class OwedRewards {
public:
    static OwedRewards& Instance();
    OwedRewards();
    ~OwedRewards();
    Q_DISABLE_COPY_MOVE(OwedRewards)

    struct Parcel {
        int id;
        Rewards rewards; // each name once: goods first, then currencies
        QString season;  // what they are for, for reports
        MergeLevelType levelType;
        QString desc {}; // the word that comes with them
    };

    // The number of a parcel. Whoever shows it keeps the ticket; once nobody has it any more, whatever became of the
    // screen, what is left in the parcel is given in the same frame.
    using Ticket = std::shared_ptr<const int>;
    Ticket Owe(const Rewards& rewards, const QString& season, MergeLevelType levelType,
        const QString& desc = {});                   // null: nothing valid is in it
    const Parcel* Find(int id);                      // null: all of it was given
    void Give(int id, const QString& name, int num); // so many of them, or what is left

    void Keep(const MergeRewardItem& reward, const QString& season, MergeLevelType levelType); // until the next start
    void KeepForHome(const Rewards& rewards, const QString& season, const QString& desc);      // until ShowNext()
    bool ShowNext();     // of those with a word, in a popup; false: there is none
    void GiveAll();      // what is left from the last time; once everything is loaded
    void GiveLeftOver(); // every frame: of the parcels that nobody shows any more

    Json GetSaveDataToFirestore();                   // for the cloud copy
    void SetSaveDataFromFirestore(const Json& data); // saves it, for the next start

private:
    QList<Parcel>& Parcels(); // read when first needed: before the phone's side is there, nothing can be
    void GiveRest(int id);
    void SaveChanges();

    std::optional<QList<Parcel>> m_parcels;
    QMap<int, std::weak_ptr<const int>> m_tickets; // of those that somebody shows
    int m_lastId = 0;
    bool m_isChanged = false; // since the list was last saved: it is, once, just before all that a frame gave lands
};
