// What the cloud knows: JSON by kind and key, in one SQLite file that several phones and tools/cloud open at once.
// Each change lands at once and whole. What can't be done throws.
//   accounts    by user: { provider: name there }
//   logins      by provider and name: the account behind this login, and the password's hash
//   documents   by "USER/COLLECTION"
//   shared      documents that everybody reads, by "COLLECTION/NAME"
//   teams       by id, as phones get them: TeamStore.h
//   players     by user, as phones get them; with "asked", when each last sent a message: { type: Unix ms }, and
//               "gifts", the timestamps of the last cards that each gave away
//   ended       teams that are no more, by id: when they ended, in Unix ms
//   unfetched   by user: messages of ended teams, with help that their sender hasn't fetched yet
//   answers     by "USER FUNCTION TOKEN": the answers to calls that give or take something
//   chats       by "chats/ID", a team's by the id of the team: { id: message }, the oldest first
//   town        "state": when the town's own teams were looked after last, and when something is due there
//   codes       from a leaflet, say, by code: { gift: [{ name, num }], from, until: Unix ms, most, claimed: how often }
//   claims      by user: { code: the id of the call that claimed it }
#pragma once
#include "engine/data/Json.h"
#include <QStringList>
#include <functional>

struct sqlite3;

class CloudStore {
public:
    explicit CloudStore(const QString& folder) : m_file(folder + "/cloud.sqlite") {}
    ~CloudStore();
    Q_DISABLE_COPY_MOVE(CloudStore)

    Json Get(const QString& kind, const QString& key); // null: there is none
    // Like Get, but a record that can't be read is kept aside as "damaged KIND", and replaced by what `instead` gives.
    Json GetWhole(const QString& kind, const QString& key, const std::function<Json()>& instead = {});
    void Set(const QString& kind, const QString& key, const Json& value); // null: the record is deleted
    QStringList Keys(const QString& kind);                                // sorted
    void Together(const std::function<void()>& changes); // all changes land, or none; nobody else writes meanwhile

private:
    QList<QByteArray> Run(const char* statement, const QList<QByteArray>& values = {});
    void Open();

    const QString m_file;
    sqlite3* m_db = nullptr;
};
