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
    SwallowTaps(.3); // the rows move up
    const auto& team = LeagueManager::Instance().leagueData;
    if (team && !team->WaitJoinList.isEmpty())
        memberRequst->InitData(team->WaitJoinList);
    else
        Close();
}
