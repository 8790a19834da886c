// A question before a team changes. It stays until the server has agreed, so that what failed can be tried again.
#pragma once
#include "game/teams/LeagueManager.h"
#include "game/teams/look/Portrait.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"

class LeagueQuestion : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, title)
    REF(UiText, tip)
    REF_OPT(Portrait, face) // the member in question
    REF(UiButton, btnCance)
    REF(UiButton, btnSure)
public:
    void OnInitUI() override;

protected:
    using Done = LeagueManager::Done;
    void AskAbout(const LeagueMemberData& member, const char* titleKey, const char* tipKey);
    virtual void Agree(const Done& done, const Done& failed) = 0;
};
