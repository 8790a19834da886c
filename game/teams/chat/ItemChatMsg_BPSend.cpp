#include "game/teams/chat/ItemChatMsg_BPSend.h"
#include "game/teams/LeagueManager.h"

REGISTER(ItemChatMsg_BPSend)

void ItemChatMsg_BPSend::RefreshUI()
{
    ItemChatMsgBase::RefreshUI();
    const auto& gift = data<ChatMsg_BPSend>();
    t_count->SetText(QString::number(gift.share_count));
    ShowButton(gift.CanClaim(), "Obj/CollectCards/ClaimReward");
}

void ItemChatMsg_BPSend::Act(QPointF from, Answered answered)
{
    LeagueManager::Instance().ClaimOtherShare(data<ChatMsg_BPSend>(), from, answered, answered);
}
