#include "game/teams/dialogs/UIPanel_LeagueLeave.h"
#include "base/Localization.h"

REGISTER(UIPanel_LeagueLeave)

void UIPanel_LeagueLeave::OnInitUI()
{
    using Localization::Translate;
    LeagueQuestion::OnInitUI();
    title->SetText(Translate("Obj/Team/Leave"));
    tip->SetText(Translate("Obj/Team/LeaveTeam/Content"));
    if (const auto& team = LeagueManager::Instance().leagueData)
        flag->SetTeamFlag(team->LeagueFlag);
}

void UIPanel_LeagueLeave::Agree(const Done& done, const Done& failed)
{
    LeagueManager::Instance().LeaveLeague(done, failed);
}
