// The net-config: one JSON document with every table of the game. A copy is built in; a newer one from the content
// server is saved and serves from the next start on, or at once while nobody has read a table yet. So no run ever sees
// tables of two versions.
//
//   if (const auto shop = ConfigService::TryGetValue("MergeShopNormal"))
//       for (const Json& row : shop->array()) …
#pragma once
#include "engine/data/Json.h"
#include "engine/wiring/Signal.h"
#include "sdk/core/run/Promise.h"

namespace Quelto {

class ConfigService {
public:
    // Settles as soon as the server has been asked: nobody waits for its answer. With `firstUnRequest` the very first
    // start doesn't ask at all.
    static Promise<> Initialize(bool firstUnRequest = false);
    static void LoadNetConfig(); // looks for a newer copy once more

    // A member by its name in small letters, else as given; null where there is none. It stays valid when a newer
    // document comes.
    using Value = std::shared_ptr<const Json>;
    static Value TryGetValue(const QString& key);
    static QString GetJson(const QString& key); // the member's text; empty: there is none
    static void RemoveKey(const QString& key);

    // A value that differs between groups of players: that of the player's own segment, else of "default".
    static Value TryGetProductSegmentValue(const QString& key);

    // One of these two is raised when a refresh has ended, whatever came of it.
    static Signal<const Json&>& DownLoadSuccess();
    static Signal<>& DownloadError();
};

}
