#include "game/teams/dialogs/itemLeagueRequest.h"
#include "base/Localization.h"
#include "game/teams/AskTeam.h"
#include "game/teams/LeagueManager.h"

using Localization::Translate;

static const TypeRegistration registered_itemLeagueRequest( // a template's name begins with a capital
    [] { qmlRegisterType<itemLeagueRequest>("Vantorel", 1, 0, "ItemLeagueRequest"); });

void itemLeagueRequest::onCreated()
{
    btnAccept->SetText(Translate("Obj/Team/Leader/Accept"));
    btnRefuse->SetText(Translate("Obj/Team/Leader/Reject"));
    btnAccept->onClick = [this] { Answer(btnAccept, true); };
    btnRefuse->onClick = [this] { Answer(btnRefuse, false); };
}

void itemLeagueRequest::SetData(const LeagueMemberData& applicant)
{
    face->Show(applicant.PlayerAvatar);
    txtMemberName->SetText(applicant.PlayerName);
    txtLevel->SetText(Translate("{0} {1}", { Translate("Obj/Team/Level"), QString::number(applicant.Score) }));
    if (std::exchange(_data, applicant.FirebaseID) == applicant.FirebaseID)
        return;
    for (auto* button : { btnAccept.get(), btnRefuse.get() }) {
        button->SetWaiting(false);
        button->Renew(); // the row is about somebody else now: a tap meant for the last one doesn't count
    }
}

void itemLeagueRequest::Answer(UiButton* button, bool accept)
{
    auto& teams = LeagueManager::Instance();
    if (btnAccept->waiting() || btnRefuse->waiting() || !teams.leagueData)
        return;
    const auto [done, failed] = AskTeam(button);
    teams.ProcessJoinLeague({ accept, _data, teams.leagueData->LeagueID }, done, failed);
}
