// Somebody says something. Its paper is as large as the words need it.
#pragma once
#include "game/teams/chat/ChatBubble.h"
#include "game/teams/chat/ItemChatMsgBase.h"

class ItemChatMsg_Text : public ItemChatMsgBase {
    Q_OBJECT
    REF(ChatBubble, bubble)
public:
    static QString WordsOf(const ChatMsgBase& message); // empty: it is no text
    void RefreshUI() override;
};
