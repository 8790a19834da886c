// What the cloud knows: JSON by kind and key, in one SQLite file that several phones, and tools/cloud, have open at once.
// Each change lands at once and whole. What can't be done throws.
//   accounts    by user: { provider: name there }
//   logins      by provider and name: whose it is, and the lock of its password
//   documents   by "USER/COLLECTION"
//   shared      documents that everybody reads, by "COLLECTION/NAME"
//   teams       by id, as phones get them: TeamStore.h
//   players     of teams, by user, the same; with "asked", when he last said something of a kind: { type: Unix ms }, and
//               "gifts", the timestamps of the last cards that he gave away
//   ended       when a team did, by its id: Unix ms
//   unfetched   by user: messages of such teams, with help that he hasn't fetched yet
//   answers     by "USER FUNCTION TOKEN": what a call was told that gives or takes something
//   chats       by "chats/ID", where a team's has its id: { id: message }, the oldest first
//   town        "state": when its own teams were looked after last, and when something is due
//   codes       from a leaflet, say: { gift: [{ name, num }], from, until: Unix ms, most, claimed: how often }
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
    // The same, but one that can't be read is kept aside as "damaged KIND", and what `instead` gives takes its place.
    Json GetWhole(const QString& kind, const QString& key, const std::function<Json()>& instead = {});
    void Set(const QString& kind, const QString& key, const Json& value); // null: it goes
    QStringList Keys(const QString& kind);                                // sorted
    void Together(const std::function<void()>& changes); // all or none of them, and nobody else writes meanwhile

private:
    QList<QByteArray> Run(const char* statement, const QList<QByteArray>& values = {});
    void Open();

    const QString m_file;
    sqlite3* m_db = nullptr;
};
