#include "game/teams/dialogs/UIPanel_LeagueSetLeader.h"

REGISTER(UIPanel_LeagueSetLeader)

void UIPanel_LeagueSetLeader::OnInitUI()
{
    LeagueQuestion::OnInitUI();
    AskAbout(data<SetLeaderMemberData>()->memberData, "Obj/Team/Leader/Setting", "Obj/Team/Leader/SettingContent");
}

void UIPanel_LeagueSetLeader::Agree(const Done& done, const Done& failed)
{
    auto& teams = LeagueManager::Instance();
    const QString team = teams.leagueData ? teams.leagueData->LeagueID : QString();
    teams.ChangeLeader({ team, data<SetLeaderMemberData>()->memberData.FirebaseID }, done, failed);
}
