// Asks whether the player really wants to leave their team.
#pragma once
#include "game/teams/dialogs/LeagueQuestion.h"
#include "game/teams/look/TeamFlag.h"

class UIPanel_LeagueLeave : public LeagueQuestion {
    Q_OBJECT
    REF(TeamFlag, flag)
public:
    void OnInitUI() override;

protected:
    void Agree(const Done& done, const Done& failed) override;
};
