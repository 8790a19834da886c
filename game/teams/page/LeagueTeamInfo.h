// A team and its members: the player's own, or one that he may join.
#pragma once
#include "game/teams/client/LeagueData.h"
#include "game/teams/page/GoAction.h"

class LeagueTeamInfo : public GoAction {
    Q_OBJECT
public:
    using GoAction::GoAction;
    void LeagueTeamInfoRefresh(const LeagueData& team);
    std::function<void()> closeAction; // by its cross, or because the player has joined this team, or is in it no more

private:
    LeagueData currentData;
};
