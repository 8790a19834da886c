// The leader's list of those who want to join the team. It closes when nobody waits any more, or somebody else leads.
#pragma once
#include "game/teams/dialogs/MemberRequstManager.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/surfaces/UiRibbon.h"

class UIPanel_LeagueMemberRequst : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, txtTitle)
    REF(MemberRequstManager, memberRequst)
public:
    void OnInitUI() override;

private:
    void RefreshUI();
};
