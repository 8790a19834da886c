/*
 * Answers for remote values by key from a cache that fills as keys are read and is emptied
 * whenever the phone's side reports fresh values. Initialize() hooks up that report, and
 * TakeFreshValues() then calls the registered callbacks, which can read the new values through the
 * getters. While ServedContent leaves served content out, a key that isn't cached reads as empty
 * or 0.
 */
#include "sdk/core/config/RemoteConfigSystem.h"
#include "engine/wiring/Single.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "sdk/core/config/ServedContent.h"

namespace Quelto {
RemoteConfigSystem& RemoteConfigSystem::Instance() { return single<RemoteConfigSystem>(); }

void RemoteConfigSystem::Initialize()
{
    // The flag keeps a second call from adding a second listener, which would run the callbacks
    // twice for one report.
    if (!std::exchange(isInitialize, true))
        BraxoSdkListener::Instance().OnRemoteConfigPrepared.listen(nullptr, [] { Instance().TakeFreshValues(); });
}

void RemoteConfigSystem::AddRemoteChangeListener(const QString& remoteKey, Changed callback)
{
    if (isPrepared)
        Tell(remoteKey, callback);
    else
        remoteConfigChangeCallbacks[remoteKey] = std::move(callback);
}

QString RemoteConfigSystem::GetRemoteConfig_String(const QString& remoteKey)
{
    if (const auto known = remoteConfigCacheDict.constFind(remoteKey); known != remoteConfigCacheDict.cend()) {
        // A key that was read as a number before is cached as int, so 5 comes back as "5".
        const auto* number = std::get_if<int>(&*known);
        return number ? QString::number(*number) : std::get<QString>(*known);
    }
    const QString value
        = ServedContent::Instance().IsLeftOut() ? "" : BraxoSdk::Instance().GetRemoteConfigString(remoteKey);
    if (value.isEmpty()) // not remembered, as the value may still come
        return "";
    remoteConfigCacheDict[remoteKey] = value;
    return value;
}

int RemoteConfigSystem::GetRemoteConfig_Int(const QString& remoteKey, int)
{
    const auto known = remoteConfigCacheDict.constFind(remoteKey);
    // Text in the cache doesn't count as a number: the value is asked for again as int and takes
    // the text's place.
    if (known != remoteConfigCacheDict.cend() && std::holds_alternative<int>(*known))
        return std::get<int>(*known);
    const int value = ServedContent::Instance().IsLeftOut() ? 0 : BraxoSdk::Instance().GetRemoteConfigInt(remoteKey);
    remoteConfigCacheDict[remoteKey] = value;
    return value;
}

void RemoteConfigSystem::TakeFreshValues()
{
    isPrepared = true;
    // Emptied before the callbacks run, or they would be given the old values again.
    remoteConfigCacheDict.clear();
    const auto callbacks = remoteConfigChangeCallbacks; // a copy, as a callback may remove itself
    for (auto i = callbacks.begin(); i != callbacks.end(); ++i)
        guard("a listener for remote values", [&] { Tell(i.key(), i.value()); });
}

void RemoteConfigSystem::Tell(const QString& remoteKey, const Changed& callback)
{
    GetRemoteConfig_String(remoteKey);
    if (callback)
        callback(remoteKey);
}
}
