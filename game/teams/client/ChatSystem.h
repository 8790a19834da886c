// The chat of a group, in the database that InitSystem is given.
#pragma once
#include "game/teams/client/ChatModule_Public.h"

class ChatSystem : public ChatModule_Public {
public:
    using ChatModule_Public::StartListenChat;
    void InitSystem(const QString& database) { _listen_chat_url = database; }
    void StartListenChat(const QString& chat) { StartListenChat(chat, _listen_chat_url); }
};
