// For features that only listen: they hear every message of a type, with its parameters. A message that nobody has
// heard waits for its first listener; of each type the newest is kept.
//
//   InAppMessageEvent::Instance().Register("festival", this, [](const auto& content) { Begin(content["name"]); });
#pragma once
#include "engine/wiring/Signal.h"
#include "engine/wiring/Single.h"
#include "game/promotion/messages/InAppMessageData.h"

class InAppMessageEvent {
public:
    using Content = QMap<QString, QString>;
    static InAppMessageEvent& Instance();

    void Register(const QString& type, QObject* host, std::function<void(const Content&)> handler);
    void UnRegister(const QString& type, const QObject* host) { m_handlers[type].forget(host); }
    void RemoveAllRegister(const QString& type) { m_handlers[type].forgetAll(); }
    void Tell(const InAppMessageData& message);

private:
    QMap<QString, Signal<const Content&>> m_handlers;
    QMap<QString, Content> m_unheard;
};
