/*
 * Empties the kept messages before the base starts to listen, and again after it has stopped.
 */
#include "game/teams/client/ChatModule_Public.h"

void ChatModule_Public::StartListenChat(const QString& chat, const QString& database)
{
    ChatMsg.ClearChatMessage();
    ChatModuleBase::StartListenChat(chat, database);
}

void ChatModule_Public::StopListenChat()
{
    ChatModuleBase::StopListenChat();
    ChatMsg.ClearChatMessage();
}
