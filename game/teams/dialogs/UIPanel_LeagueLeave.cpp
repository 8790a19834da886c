#include "game/teams/dialogs/UIPanel_LeagueLeave.h"
#include "base/Localization.h"

REGISTER(UIPanel_LeagueLeave)

void UIPanel_LeagueLeave::OnInitUI()
{
    using Localization::Translate;
    LeagueQuestion::OnInitUI();
    title->SetText(Translate("Obj/Team/Leave"));
    auto& teams = LeagueManager::Instance();
    if (teams.leagueData)
        flag->SetTeamFlag(teams.leagueData->LeagueFlag);
    const auto tell = [this] {
        const bool isLast = LeagueManager::Instance().IsLastPlayer();
        tip->SetText(Translate(isLast ? "Obj/Team/LeaveTeam/Last" : "Obj/Team/LeaveTeam/Content"));
    };
    teams.changed.listen(this, tell); // the player may become the last one in the team meanwhile
    tell();
}

void UIPanel_LeagueLeave::Agree(const Done& done, const Done& failed)
{
    LeagueManager::Instance().LeaveLeague(done, failed);
}
