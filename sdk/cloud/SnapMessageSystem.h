// Short notices for the player, dropped by the server or by other players into one document that the phone watches:
// there is post, the saved game must be fetched, the team has changed. A notice that finds a listener is taken out of
// the document; the others stay there until somebody listens.
//
//   SnapMessageSystem::Instance().AddListener("mail_message", [](const Json& value) { … });
#pragma once
#include "engine/data/Json.h"
#include "engine/run/Service.h"
#include <QMap>
#include <QRegularExpression>

namespace Quelto {
class SnapMessageSystem : public Service {
    Q_OBJECT
public:
    using Text = const QString&;
    using Listener = std::function<void(const Json& value)>;
    using PatternListener = std::function<void(Text key, const Json& value)>;
    static constexpr const char* CollectionName = "messages";

    static SnapMessageSystem& Instance();
    void InitSystem(); // watches for the account that is signed in now

    // One listener for each key: the first one stays.
    void AddListener(Text listenKey, Listener callBack);
    void RemoveListener(Text listenKey) { m_listeners.remove(listenKey); }
    bool HasListener(Text listenKey) const { return m_listeners.contains(listenKey); }
    // Listens to all keys in which the pattern is found.
    void AddListenerWithRegexKey(Text listenRegexKey, PatternListener callBack);
    void RemoveListenerWithRegexKey(Text listenRegexKey) { m_patterns.remove(listenRegexKey); }
    bool HasListenerWithRegexKey(Text listenRegexKey) const { return m_patterns.contains(listenRegexKey); }

private:
    void OnSnapshot(Text payload);
    bool Take(Text key, const Json& value); // false: nobody listens for it

    QMap<QString, Listener> m_listeners;
    QMap<QString, PatternListener> m_patterns;
    bool m_hasRegister = false;
};
}
