#include "game/teams/dialogs/UIPanel_LeagueInfo.h"
#include "base/Localization.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/teams/AskTeam.h"
#include "game/teams/LeagueManager.h"
#include "game/teams/TeamDoor.h"

REGISTER(UIPanel_LeagueInfo)

using Localization::Translate;

void UIPanel_LeagueInfo::OnInitUI()
{
    UIPanelBase::OnInitUI();
    txtDescription->SetText(Translate("Obj/Team/Description"));
    inputDescription->SetHint(Translate("Obj/Team/EnterDescription"));
    txtTeamType->SetText(Translate("Obj/Team/Type"));
    txtTeamRequired->SetText(Translate("Obj/Team/RequiredLevel"));
    btnSave->SetText(Translate("Obj/Account/Save"));
    if (const auto& team = LeagueManager::Instance().leagueData) {
        m_team.leagueID = team->LeagueID;
        m_team.leagueName = team->LeagueName;
        m_team.leagueFlag = team->LeagueFlag;
        m_team.leagueType = team->IsOpen() ? "public" : "private";
        m_team.limitCount = team->LimitCount;
        inputDescription->SetText(team->LeagueDescription);
    }
    txtTeamNameContent->SetText(m_team.leagueName);
    imgTeamLogo->SetTeamFlag(m_team.leagueFlag);
    RefreshTeamTypeTxt();
    RefreshRequiredLevelTxt();

    for (auto* arrow : { btnTypeArrowLeft.get(), btnTypeArrowRight.get() })
        arrow->onClick = [this] {
            m_team.leagueType = m_team.leagueType == "public" ? "private" : "public";
            RefreshTeamTypeTxt();
        };
    btnRequiredLeft->onClick = [this] {
        m_team.limitCount = TeamDoor::LowerLevel(m_team.limitCount);
        RefreshRequiredLevelTxt();
    };
    btnRequiredRight->onClick = [this] {
        // An earlier leader may have set a level above this leader's own: that stays.
        const int own = TaskGoalsManager::Instance().curLevelIndex();
        m_team.limitCount = std::max(m_team.limitCount, TeamDoor::HigherLevel(m_team.limitCount, own));
        RefreshRequiredLevelTxt();
    };
    btnSave->onClick = [this] { Save(); };
}

void UIPanel_LeagueInfo::RefreshTeamTypeTxt()
{
    txtTeamTypeContent->SetText(TeamDoor::TypeText(m_team.leagueType == "public"));
}

void UIPanel_LeagueInfo::RefreshRequiredLevelTxt()
{
    txtRequiredLevel->SetText(TeamDoor::LevelText(m_team.limitCount));
}

void UIPanel_LeagueInfo::Save()
{
    m_team.leagueDescription = inputDescription->text();
    const auto [done, failed] = AskTeam(btnSave, this, [this] { Close(); });
    LeagueManager::Instance().ChangeLeagueInfo(m_team, done, failed);
}
