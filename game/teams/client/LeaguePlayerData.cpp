/*
 * Turns the server's words and ids into states that the game can switch on.
 */
#include "game/teams/client/LeaguePlayerData.h"

AcceptResultState AcceptStateOf(const QString& joinResult)
{
    static const QMap<QString, AcceptResultState> states {
        { "wait", AcceptResultState::Wait },
        { "accept", AcceptResultState::Accept },
        { "reject", AcceptResultState::Reject },
    };
    // An empty or unknown word gives None, the enum's zero value.
    return states.value(joinResult);
}

LeaguePlayerState LeaguePlayerData::JoinState() const
{
    // Being in a team outweighs a request that still waits.
    if (!LeagueID.isEmpty())
        return LeaguePlayerState::InLeague;
    const bool waits = !JoinLeagueID.isEmpty() && AcceptState() == AcceptResultState::Wait;
    return waits ? LeaguePlayerState::WaitForJoin : LeaguePlayerState::NoLeague;
}
