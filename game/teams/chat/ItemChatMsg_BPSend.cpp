#include "game/teams/chat/ItemChatMsg_BPSend.h"
#include "base/Localization.h"
#include "game/seasons/pass/BattlePassAsset.h"
#include "game/teams/LeagueManager.h"

REGISTER(ItemChatMsg_BPSend)

MonthLook ItemChatMsg_BPSend::Look() const
{
    const auto* month = data() ? BattlePassAsset::Find(data()->sendDate.toUTC().date().month()) : nullptr;
    return month ? month->look : MonthLook();
}

void ItemChatMsg_BPSend::RefreshUI()
{
    ItemChatMsgBase::RefreshUI();
    txtName->SetText(Localization::Translate("Obj/Team/Parcel")); // the sender's name stands below, in txtTip
    const auto& gift = data<ChatMsg_BPSend>();
    t_count->SetText(QString::number(gift.share_count));
    const bool canClaim = gift.CanClaim();
    ShowButton(canClaim, canClaim ? "Obj/CollectCards/ClaimReward" : "Obj/Chain/DairyTaskButton2");
    emit refreshed();
}

void ItemChatMsg_BPSend::Act(QPointF from, Answered answered)
{
    LeagueManager::Instance().ClaimOtherShare(data<ChatMsg_BPSend>(), from, answered, answered);
}
