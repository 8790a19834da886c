// A message in the team's chat that has to do with a card. A card that this album doesn't trade shows its back, and
// nothing can be done with it.
#pragma once
#include "game/cards/album/Item_CollectCard.h"
#include "game/teams/chat/ItemChatMsgBase.h"

class ItemChatMsg_Card : public ItemChatMsgBase {
    Q_OBJECT
    REF(Item_CollectCard, item_CollectCard)
protected:
    bool ShowCard(const QString& card); // false: only the card's back is shown
    // Calls `then`, and shows the card large: the album has it now.
    static Answered Received(const QString& card, const Answered& then);
};
