// Messages from the game's makers, one at a time: the current one, and up to five that wait. The bare main menu shows a new
// one by itself; one that lasts can be opened again from the home page. Each pays once, whatever comes twice: makers who
// want to give something again send it under another id.
#pragma once
#include "engine/Single.h"
#include "game/promotion/messages/InAppMessagePackData.h"
#include <QSet>
#include <optional>

struct PayPackDefinition;

class InAppMessageSystem {
public:
    static InAppMessageSystem& Instance() { return single<InAppMessageSystem>(); }
    InAppMessageSystem();
    void InitSystem(); // once the cloud is connected, each time: from now on messages are received

    const InAppMessagePackData* CurrentPackData() const { return m_current ? &*m_current : nullptr; } // null: none
    // It is a good moment to open the current one by itself. False: there is none that hasn't been, or it isn't ready yet.
    bool TryShowPackUIAuto();

    // What panels tell of the message that they show.
    void SetPackShow(const QString& id);
    void SetPackHide(const QString& id); // one that doesn't last is over; a gift is his all the same
    // The player takes it, and it is over. False: it was over already, and there is nothing to give. One for an advert may
    // still be taken later in this run: he may just be watching it.
    bool SetPackCollect(const QString& id);
    void Bought(const PayPackDefinition& pack); // its route

private:
    void Receive(const QString& json);
    bool IsNew(const QString& id) const;
    void Refresh();
    bool HasPicturesOfGame();
    void Take(const QString& id);
    void Leave();
    void Save() const;

    std::optional<InAppMessagePackData> m_current;
    QList<InAppMessagePackData> m_waiting; // the oldest first
    QStringList m_taken;                   // by id, the last ones
    QSet<QString> m_maybeWatched;          // over, but their adverts may still pay

    bool m_isInit = false;
    bool m_wasAsked = false; // the current one's panel, in this run
    QDateTime m_patience;    // so long it waits for its pictures
    bool m_hasPictures = false;
};
