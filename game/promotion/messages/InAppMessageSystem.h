// Messages from the game's makers, one at a time: the current one, and up to five that wait. The bare main menu shows a
// new one by itself; one that lasts can be opened again from the home page. A message with the same id pays once in
// half a day, so a campaign may send its daily gift under one id.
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
    void InitSystem(); // called each time the cloud is connected; receives messages from then on

    const InAppMessagePackData* CurrentPackData() const { return m_current ? &*m_current : nullptr; } // null: none
    // Called at a good moment to open a message by itself. `maySell`: even one for money. False: there is no new
    // message, or its pictures aren't there yet.
    bool TryShowPackUIAuto(bool maySell = true);

    // An older cloud copy lacks the messages: then those here stay. So do those that only this phone has received.
    Json GetSaveDataToFirestore() const;
    void SetSaveDataFromFirestore(const Json& data);

    // What panels tell of the message that they show.
    void SetPackShow(const QString& id);
    void SetPackHide(const QString& id); // ends a message that doesn't last; a gift is given all the same
    // Ends the message, and gives what it holds. One that had ended before gives nothing.
    void SetPackCollect(InAppMessagePackData message, QPointF from);
    // True even if the message has ended while its advert ran.
    bool CanCollect(const InAppMessagePackData& message) const;
    void Bought(const PayPackDefinition& pack); // called when the store delivers
    bool isGameLeaving = false;                 // another saved game is replacing this one, and messages come along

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
    QDateTime m_patience; // until then the current message waits for its pictures
};
