#include "game/teams/page/LeagueTeamInfo.h"

REGISTER(LeagueTeamInfo)

void LeagueTeamInfo::LeagueTeamInfoRefresh(const LeagueData& team) { currentData = team; }
