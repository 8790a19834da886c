// Messages that the game's makers send to a running game, as "type|data". Each type has its listeners.
#pragma once
#include "engine/wiring/Signal.h"
#include <QString>
#include <map>

namespace Quelto {
class GameMessageUtil {
public:
    static GameMessageUtil& Instance();
    void AddListener(); // from now on, listeners get their messages

    template <class T, class Call> void Register(const QString& type, T* host, Call call)
    {
        EventDict[type].listen(host, call);
        AddListener();
    }
    template <class T, class Call> void UnRegister(const QString& type, T* host, Call call)
    {
        EventDict[type].forget(host, call);
    }
    void RemoveAllRegister(const QString& type) { EventDict[type].forgetAll(); }

    void OnGameMessageListener(const QString& str);
    void CommonAction(const QString& type, const QString& data); // "promote" opens a link

private:
    std::map<QString, Signal<const QString&>> EventDict; // a signal keeps its place while it is told
    bool hasAddListener = false;
};
}
