// A message in the team's chat that has to do with a card. What this album doesn't trade shows its back, and nothing can be
// done with it.
#pragma once
#include "game/cards/album/Item_CollectCard.h"
#include "game/teams/chat/ItemChatMsgBase.h"

class ItemChatMsg_Card : public ItemChatMsgBase {
    Q_OBJECT
    REF(Item_CollectCard, item_CollectCard)
protected:
    bool ShowCard(const QString& card);                                  // false: only its back
    static Answered Received(const QString& card, const Answered& then); // it lies in the album now
};
