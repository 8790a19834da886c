#include "game/teams/dialogs/UIPanel_LeagueRemoveMember.h"

REGISTER(UIPanel_LeagueRemoveMember)

void UIPanel_LeagueRemoveMember::OnInitUI()
{
    LeagueQuestion::OnInitUI();
    AskAbout(data<RemoveMemberData>()->memberData, "Obj/Team/Leader/RemoveTitle", "Obj/Team/Leader/RemoveContent");
}

void UIPanel_LeagueRemoveMember::Agree(const Done& done, const Done& failed)
{
    LeagueManager::Instance().RemoveMember({ data<RemoveMemberData>()->memberData.FirebaseID }, done, failed);
}
