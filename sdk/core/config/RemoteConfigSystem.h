// Named values that the game's makers change from afar: switches, limits, offers. The phone's side fetches them.
#pragma once
#include <QHash>
#include <QMap>
#include <functional>
#include <variant>

namespace Quelto {
class RemoteConfigSystem {
public:
    using Changed = std::function<void(const QString& remoteKey)>;

    static RemoteConfigSystem& Instance();
    void Initialize();

    // Called whenever fresh values have come; one callback for each key. Once the first values have come, a new
    // callback is called at once and never again.
    void AddRemoteChangeListener(const QString& remoteKey, Changed callback);
    void RemoveRemoteChangeListener(const QString& remoteKey) { remoteConfigChangeCallbacks.remove(remoteKey); }

    QString GetRemoteConfig_String(const QString& remoteKey); // empty where there is none
    // The phone's side can't tell a missing value from 0, so the default never counts: a limit must be set there.
    int GetRemoteConfig_Int(const QString& remoteKey, int defaultValue = 0);

private:
    void TakeFreshValues();
    void Tell(const QString& remoteKey, const Changed& callback);

    QHash<QString, std::variant<QString, int>> remoteConfigCacheDict;
    QMap<QString, Changed> remoteConfigChangeCallbacks;
    bool isInitialize = false, isPrepared = false;
};
}
