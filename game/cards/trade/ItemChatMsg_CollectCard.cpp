/*
 * Shows a request for a card in one of two ways and acts to match. The one who asked sees the help
 * that can be fetched and a button to claim it; others see the progress and a button to help,
 * which needs a copy to give.
 */
#include "game/cards/trade/ItemChatMsg_CollectCard.h"
#include "base/Localization.h"
#include "game/cards/module/CollectCardSystem.h"
#include "game/teams/LeagueManager.h"

REGISTER(ItemChatMsg_CollectCard)

void ItemChatMsg_CollectCard::RefreshUI()
{
    ItemChatMsg_Card::RefreshUI();
    const auto& request = data<ChatMsg_CollectCard>();
    const bool isTraded = ShowCard(request.need_item);
    if (request.IsMyself()) {
        const bool canClaim = request.CanClaim();
        // Help counts here only while it can be claimed; otherwise the bar stands at 0.
        ShowProgress(canClaim ? request.current_helps.size() : 0, request.need_helps);
        ShowButton(isTraded && canClaim,
            request.claimed_helps.isEmpty() ? "Obj/CollectCards/ClaimReward" : "Obj/Chain/DairyTaskButton2");
    } else {
        // A copy that is on its way already may be for this request: a second tap asks the server again.
        const auto promised = LeagueManager::Instance().OnTheirWay();
        const bool canSpare = album().Spare(request.need_item) > 0
            || std::ranges::count(promised, request.need_item, &CardTeam::Parting::card) > 0;
        ShowProgress(request.current_helps.size(), request.need_helps);
        ShowButton(isTraded && CanHelp(request) && canSpare, "Obj/Team/Help");
        // Tells a player without a copy why the button is off; cleared again once there is one.
        btn_Claim->whyNot = canSpare ? QString() : Localization::Translate("CollectCard/Shop/NoSpare");
    }
}

void ItemChatMsg_CollectCard::Act(QPointF from, Answered answered)
{
    const auto& request = data<ChatMsg_CollectCard>();
    auto& teams = LeagueManager::Instance();
    // Only a claim passes an answer wrapped by Received, which opens the large view. Helping gives
    // a card away, so both its answers are the plain one.
    if (request.IsMyself())
        teams.ClaimRequestCardAsync(request, Received(request.need_item, answered), answered);
    else
        teams.HelpOthers(request, from, answered, answered);
}
