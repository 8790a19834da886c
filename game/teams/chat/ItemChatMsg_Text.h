// Words that somebody has written, on a bubble as large as they need it.
#pragma once
#include "game/teams/chat/ChatBubble.h"
#include "game/teams/chat/ItemChatMsgBase.h"

class ItemChatMsg_Text : public ItemChatMsgBase {
    Q_OBJECT
    REF(ChatBubble, bubble)
public:
    static QString WordsOf(const ChatMsgBase& message); // empty: the message isn't a ChatMsg_Text
    void RefreshUI() override;
};
