// The player's conversations with one other player each. No screen has them yet.
#pragma once
#include "game/teams/client/ChatModuleBase.h"

class ChatModule_Private : public ChatModuleBase {
public:
    void StartListenChat(const QString& chat, const QString& database) override;
    void StopListenChat() override;
    void SendChatMessage(const ChatMsgBase& message) override; // goes into both players' own chats
    void DeleteChatMessage(const QString& player);             // the whole conversation with this player
    QMap<QString, ChatMsgData> ChatMsgDic;                     // by the other player

protected:
    bool AddOneChatMessage(const ChatMessage& message) override;
    bool RemoveOneChatMessage(const ChatMessage& message) override;
};
