// The leader edits the team's description, and who may join. The team's name and flag stay.
#pragma once
#include "game/teams/client/CloudFuncParams.h"
#include "game/teams/look/TeamFlag.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/controls/UiField.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"

class UIPanel_LeagueInfo : public UIPanelBase {
    Q_OBJECT
    REF(TeamFlag, imgTeamLogo)
    REF(UiRibbon, txtTeamNameContent)
    REF(UiText, txtDescription)
    REF(UiField, inputDescription)
    REF(UiText, txtTeamType)
    REF(UiText, txtTeamTypeContent)
    REF(UiButton, btnTypeArrowLeft)
    REF(UiButton, btnTypeArrowRight)
    REF(UiText, txtTeamRequired)
    REF(UiText, txtRequiredLevel)
    REF(UiButton, btnRequiredLeft)
    REF(UiButton, btnRequiredRight)
    REF(UiButton, btnSave)
public:
    void OnInitUI() override;

private:
    void RefreshTeamTypeTxt();
    void RefreshRequiredLevelTxt();
    void Save();

    ChangeLeagueInfoCloudFuncParams m_team;
};
