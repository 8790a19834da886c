/*
 * Hands the entries of a watched cloud document to listeners and writes back those that nobody
 * took. The phone's bridge signals each snapshot as a text, which OnSnapshot splits into entries.
 * Take offers an entry first to the listener for its exact key, then to those whose pattern is
 * found in it.
 */
#include "sdk/cloud/SnapMessageSystem.h"
#include "engine/run/Loop.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "sdk/core/data/JsonConverters.h"
#include "sdk/core/time/TimerSystem.h"

namespace Quelto {
SnapMessageSystem& SnapMessageSystem::Instance() { return service<SnapMessageSystem>(); }

void SnapMessageSystem::InitSystem()
{
    // InitSystem may be called again: a second subscription would handle each snapshot twice, so
    // only the request to the phone is repeated.
    if (!std::exchange(m_hasRegister, true))
        BraxoSdkListener::Instance().OnFirestoreSnapshot.listen(
            this, [this](const QString& payload) { loop().after(.003, this, [=, this] { OnSnapshot(payload); }); });
    BraxoSdk::Instance().SnapshotFirestore(CollectionName);
}

void SnapMessageSystem::AddListener(Text listenKey, Listener callBack)
{
    if (!HasListener(listenKey))
        m_listeners[listenKey] = std::move(callBack);
}

void SnapMessageSystem::AddListenerWithRegexKey(Text listenRegexKey, PatternListener callBack)
{
    if (!HasListenerWithRegexKey(listenRegexKey))
        m_patterns[listenRegexKey] = std::move(callBack);
}

bool SnapMessageSystem::Take(Text key, const Json& value)
{
    // Being registered is enough: a notice counts as taken even if the callback is empty.
    bool isTaken = HasListener(key);
    if (const auto listener = m_listeners.value(key))
        guard("a listener for notices", [&] { listener(value); });
    const auto patterns = m_patterns; // a copy, as a listener may remove itself
    for (auto i = patterns.begin(); i != patterns.end(); ++i)
        if (key.contains(QRegularExpression(i.key()))) {
            isTaken = true;
            if (i.value())
                guard("a listener for notices", [&] { i.value()(key, value); });
        }
    return isTaken;
}

void SnapMessageSystem::OnSnapshot(Text payload)
{
    // A payload is the name, a bar and the JSON, as in messages|{"mail_message": 1}; those of
    // other collections are passed over.
    const QString name = CollectionName + QString('|');
    if (!payload.startsWith(name))
        return;
    const Json notices = Json::parse(payload.mid(name.size()).toUtf8());
    // With a listener for "a" only, {"a": 1, "b": 2, "time": …} leaves {"b": 2}, and a fresh time
    // is added below.
    Json left = Json::Object();
    bool isTaken = false;
    for (const auto& [key, value] : notices.object())
        if (key == "time")
            continue;
        else if (Take(QString::fromStdString(key), value))
            isTaken = true;
        else
            left.set(key, value);
    if (!isTaken) // a phone may hear of what it writes itself, and would write for ever
        return;
    left.set("time", DateTimeOffsetString2JsonConverter::Write(TimerSystem::UtcNow()));
    BraxoSdk::Instance().SetFirestore(CollectionName, QString::fromStdString(left.write()));
}
}
