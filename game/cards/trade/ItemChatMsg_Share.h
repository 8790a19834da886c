// A member gives a card away, to the first who takes it.
#pragma once
#include "game/cards/trade/ItemChatMsg_Card.h"

class ItemChatMsg_Share : public ItemChatMsg_Card {
    Q_OBJECT
public:
    void RefreshUI() override;

protected:
    void Act(QPointF from, Answered answered) override;
};
