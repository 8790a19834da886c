#include "game/teams/dialogs/UIPanel_LeagueMemberRequst.h"
#include "base/Localization.h"
#include "game/teams/LeagueManager.h"

REGISTER(UIPanel_LeagueMemberRequst)

void UIPanel_LeagueMemberRequst::OnInitUI()
{
    UIPanelBase::OnInitUI();
    txtTitle->SetText(Localization::Translate("Obj/Team/Leader/Join"));
    LeagueManager::Instance().changed.listen(this, &UIPanel_LeagueMemberRequst::RefreshUI);
    RefreshUI();
}

void UIPanel_LeagueMemberRequst::RefreshUI()
{
    SwallowTaps(.3); // the rows may have moved up under the finger
    const auto& teams = LeagueManager::Instance();
    if (teams.IsInLeague() && teams.IsLeagueLeader() && !teams.leagueData->WaitJoinList.isEmpty())
        memberRequst->InitData(teams.leagueData->WaitJoinList);
    else
        Close();
}
