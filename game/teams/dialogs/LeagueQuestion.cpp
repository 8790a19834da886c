#include "game/teams/dialogs/LeagueQuestion.h"
#include "base/Localization.h"
#include "game/teams/AskTeam.h"

using Localization::Translate;

void LeagueQuestion::OnInitUI()
{
    UIPanelBase::OnInitUI();
    btnCance->SetText(Translate("Obj/Chain/CodeButton1"));
    btnCance->onClick = [this] { Close(); };
    btnSure->SetText(Translate("Obj/Chain/CunDangButton"));
    btnSure->onClick = [this] {
        const auto [done, failed] = AskTeam(btnSure, this, [this] { Close(); });
        Agree(done, failed);
    };
}

void LeagueQuestion::AskAbout(const LeagueMemberData& member, const char* titleKey, const char* tipKey)
{
    title->SetText(Translate(titleKey));
    tip->SetText(Translate(tipKey, { member.PlayerName }));
    face->Show(member.PlayerAvatar, LeagueManager::Instance().IsMemberHasBP(member.FirebaseID));
}
