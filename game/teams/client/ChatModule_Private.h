// Conversations between two players each, one for every other player. No screen has them yet.
#pragma once
#include "game/teams/client/ChatModuleBase.h"

class ChatModule_Private : public ChatModuleBase {
public:
    void StartListenChat(const QString& chat, const QString& database) override;
    void StopListenChat() override;
    void SendChatMessage(const ChatMsgBase& message) override; // both have a chat of their own, and get it there
    void DeleteChatMessage(const QString& player);             // all that was said with him
    QMap<QString, ChatMsgData> ChatMsgDic;                     // by the other player

protected:
    bool AddOneChatMessage(const ChatMessage& message) override;
    bool RemoveOneChatMessage(const ChatMessage& message) override;
};
