// One conversation, in which everybody hears everybody.
#pragma once
#include "game/teams/client/ChatModuleBase.h"

// Keeps whatever it hears in one ChatMsgData, whoever speaks; adding and removing go straight
// there, and the answer says whether anything has changed.
class ChatModule_Public : public ChatModuleBase {
public:
    void StartListenChat(const QString& chat, const QString& database) override;
    void StopListenChat() override;
    ChatMsgData ChatMsg;

protected:
    bool AddOneChatMessage(const ChatMessage& message) override { return ChatMsg.TryAddChatMessage(message); }
    bool RemoveOneChatMessage(const ChatMessage& message) override { return ChatMsg.TryRemoveChatMessage(message); }
};
