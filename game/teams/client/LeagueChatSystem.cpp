/*
 * Picks out the two kinds of message that a team's chat adds, and leaves every other type to
 * ChatSystem.
 */
#include "game/teams/client/LeagueChatSystem.h"

ChatMessage LeagueChatSystem::ParseOneChatMessage(const Json& message) const
{
    const QString type = message["type"].toQString();
    if (type == ChatMsg_CollectCard::type)
        return Read<ChatMsg_CollectCard>(message);
    if (type == ChatMsg_BPSend::type)
        return Read<ChatMsg_BPSend>(message);
    return ChatSystem::ParseOneChatMessage(message);
}
