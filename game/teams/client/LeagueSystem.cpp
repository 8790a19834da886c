#include "game/teams/client/LeagueSystem.h"

LeagueSystem& LeagueSystem::Instance() { return single<LeagueSystem>(); }

PlayerAndLeague Quelto::PlainJson<PlayerAndLeague>::Read(const Json& answer)
{
    const Json& data = answer["data"];
    if (data["player"].isNull())
        throw Error("the answer lacks the player");
    PlayerAndLeague now { FromJson<LeaguePlayerData>(data["player"]), {} };
    const bool isInLeague = now.player.JoinState() == LeaguePlayerState::InLeague;
    if (isInLeague)
        now.league = TryFromJson<LeagueData>(data["league"]);
    if (isInLeague && !now.league)
        throw Error("the answer lacks the player's team");
    return now;
}

LeagueList Quelto::PlainJson<LeagueList>::Read(const Json& leagues)
{
    if (!leagues.isObject())
        throw Error("named teams are expected");
    LeagueList list;
    for (const auto& [id, league] : leagues.object())
        if (const auto team = TryFromJson<LeagueData>(league))
            list << *team;
    return list;
}
