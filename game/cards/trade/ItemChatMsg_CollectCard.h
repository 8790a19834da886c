// A member asks for a card. Members with a spare copy can help; the member who has asked fetches the card here.
#pragma once
#include "game/cards/trade/ItemChatMsg_Card.h"

class ItemChatMsg_CollectCard : public ItemChatMsg_Card {
    Q_OBJECT
public:
    void RefreshUI() override;

protected:
    void Act(QPointF from, Answered answered) override;
};
