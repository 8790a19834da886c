#include "game/promotion/messages/InAppMessageEvent.h"

InAppMessageEvent& InAppMessageEvent::Instance() { return single<InAppMessageEvent>(); }

void InAppMessageEvent::Register(const QString& type, QObject* host, std::function<void(const Content&)> handler)
{
    m_handlers[type].listenFirst(host, std::move(handler));
    if (m_unheard.contains(type))
        m_handlers[type](m_unheard.take(type));
}

void InAppMessageEvent::Tell(const InAppMessageData& message)
{
    if (m_handlers[message.msgType].isHeard())
        m_handlers[message.msgType](message.msgContent);
    else if (!message.msgType.isEmpty())
        m_unheard[message.msgType] = message.msgContent;
}
