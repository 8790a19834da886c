// A member asks for energy. Five others can help, and get coins for it.
#pragma once
#include "game/teams/chat/ItemChatMsgBase.h"

class ItemChatMsg_Helps : public ItemChatMsgBase {
    Q_OBJECT
public:
    void RefreshUI() override;

protected:
    void Act(QPointF from, Answered answered) override;
};
