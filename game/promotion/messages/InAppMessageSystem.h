// Messages from the game's makers, one at a time: the current one, and up to five that wait. The bare main menu shows a new
// one by itself; one that lasts can be opened again from the home page. Each pays once in half a day, whatever comes
// twice: a campaign that gives something every day may send it under the same id.
#pragma once
#include "engine/wiring/Single.h"
#include "game/promotion/messages/InAppMessagePackData.h"
#include <QMap>
#include <QPointF>
#include <optional>

class InAppMessageSystem {
public:
    static InAppMessageSystem& Instance();
    InAppMessageSystem();
    void InitSystem(); // once the cloud is connected, each time: from now on messages are received

    const InAppMessagePackData* CurrentPackData() const { return m_current ? &*m_current : nullptr; } // null: none
    // It is a good moment to open one by itself, maybe one for money. False: there is none that hasn't been, or it isn't
    // ready yet.
    bool TryShowPackUIAuto(bool maySell = true);

    // An older copy hasn't got it: then what is here stays. So does what has come to this phone alone.
    Json GetSaveDataToFirestore() const;
    void SetSaveDataFromFirestore(const Json& data);

    // What panels tell of the message that they show.
    void SetPackShow(const QString& id);
    void SetPackHide(const QString& id); // one that doesn't last is over; a gift is his all the same
    // What it holds is the player's, and it is over. One that was over before gives nothing.
    void SetPackCollect(InAppMessagePackData message, QPointF from);
    bool CanCollect(const InAppMessagePackData& message) const; // also if it has ended while its advert ran
    void Bought(const PayPackDefinition& pack);                 // its route

private:
    void Receive(const QString& json);
    bool IsCurrent(const QString& id) const { return m_current && m_current->id == id; }
    bool WasJustTaken(const QString& id) const;
    bool IsNew(const QString& id) const;
    void Refresh();
    bool ChooseOne(bool maySell);
    bool HasPicturesOfGame();
    void Take(QString id);
    void Leave();
    void Save() const;

    std::optional<InAppMessagePackData> m_current;
    QList<InAppMessagePackData> m_waiting; // the oldest first
    QMap<QString, QDateTime> m_taken;      // by id: when, in the server's time

    bool m_isInit = false;
    QDateTime m_patience; // so long the current one waits for its pictures
};
