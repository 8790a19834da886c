/*
 * Shows a card that a member gives away, and lets another member claim it into the album.
 */
#include "game/cards/trade/ItemChatMsg_Share.h"
#include "game/teams/LeagueManager.h"

REGISTER(ItemChatMsg_Share)

void ItemChatMsg_Share::RefreshUI()
{
    ItemChatMsg_Card::RefreshUI();
    const auto& gift = data<ChatMsg_Share>();
    const bool isTraded = ShowCard(gift.share_item), canClaim = gift.CanClaim();
    // The bar is either full or empty: full for the giver and while the gift can be claimed,
    // otherwise 0.
    ShowProgress(canClaim || gift.IsMyself() ? gift.share_count : 0, gift.share_count);
    // The layout may come without a button.
    if (btn_Claim)
        ShowButton(isTraded && canClaim, canClaim ? "Obj/CollectCards/ClaimReward" : "Obj/Chain/DairyTaskButton2");
}

void ItemChatMsg_Share::Act(QPointF, Answered answered)
{
    const auto& gift = data<ChatMsg_Share>();
    LeagueManager::Instance().ClaimOtherSendCard(gift, Received(gift.share_item, answered), answered);
}
