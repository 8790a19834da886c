/*
 * Shared base for chat messages about a card: ShowCard sets up the picture and tells whether the
 * card can be traded, and Received adds the large view to an answer.
 */
#include "game/cards/trade/ItemChatMsg_Card.h"
#include "engine/wiring/Upstairs.h"
#include "game/items/CardSeason.h"
#include "game/items/UIPanelData_ShowCollectCard.h"
#include "ui/panels/UISystem.h"

bool ItemChatMsg_Card::ShowCard(const QString& card)
{
    const bool isTraded = upstairs<CardSeason>().CanTrade(card);
    auto& face = *item_CollectCard->face;
    item_CollectCard->setEnabled(isTraded);
    face.SetCorners(false);
    face.SetTilt(-6);
    if (isTraded) {
        item_CollectCard->InitCard(card);
        item_CollectCard->RefreshCard();
        face.SetNew(false);
    }
    face.SetSide(isTraded ? CardFace::Front : CardFace::Back); // the front, even of a card that the player lacks
    return isTraded;
}

ItemChatMsgBase::Answered ItemChatMsg_Card::Received(const QString& card, const Answered& then)
{
    // Captures by copy, because the answer may come after the caller's references are gone.
    return [=] {
        then();
        UISystem::Instance().ShowUI(UIPanelData_ShowCollectCard(card));
    };
}
