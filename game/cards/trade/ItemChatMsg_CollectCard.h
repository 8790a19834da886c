// Somebody lacks a card. Who has it twice can help; the player fetches here what he was given.
#pragma once
#include "game/cards/trade/ItemChatMsg_Card.h"

class ItemChatMsg_CollectCard : public ItemChatMsg_Card {
    Q_OBJECT
public:
    void RefreshUI() override;

protected:
    void Act(QPointF from, Answered answered) override;
};
