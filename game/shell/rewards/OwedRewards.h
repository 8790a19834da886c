// Rewards that the player was promised and has not got yet: they lie in a popup, or are on their way. This saved list
// is the only place where they stand; screens show it and strike off what has arrived. What is left at the next start
// is given then; parcels with words to the player are shown on the home page, until the player takes them.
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
        QString season;  // for reports: what the rewards are for
        MergeLevelType levelType;
        QString desc {}; // words to the player, shown with the rewards
    };

    // The number of a parcel. Who shows the parcel keeps the ticket; once nobody has the ticket any more, whatever
    // became of the screen, what is left in the parcel is given in the same frame.
    using Ticket = std::shared_ptr<const int>;
    Ticket Owe(const Rewards& rewards, const QString& season, MergeLevelType levelType,
        const QString& desc = {});                   // null: none of the rewards is valid
    const Parcel* Find(int id);                      // null: all of it was given
    void Give(int id, const QString& name, int num); // `num` of this reward, or as many as are left

    void Keep(const MergeRewardItem& reward, const QString& season, MergeLevelType levelType); // until the next start
    void KeepForHome(const Rewards& rewards, const QString& season, const QString& desc);      // until ShowNext()
    bool ShowNext();     // shows a parcel that has words to the player; false: there is none
    void GiveAll();      // called once all is loaded: gives the parcels of the last run that have no words
    void GiveLeftOver(); // called every frame: gives what is in parcels that nobody shows any more

    Json GetSaveDataToFirestore();                   // for the cloud copy
    void SetSaveDataFromFirestore(const Json& data); // saves the list, for the next start

private:
    QList<Parcel>& Parcels(); // read when first needed: nothing saved can be read before the phone's side has started
    void GiveRest(int id);
    void SaveChanges();

    std::optional<QList<Parcel>> m_parcels;
    QMap<int, std::weak_ptr<const int>> m_tickets; // by parcel, while somebody shows it
    int m_lastId = 0;
    bool m_isChanged = false; // SaveChanges() saves the list once, just before all that a frame gave lands
};
