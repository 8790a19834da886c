#include "game/teams/client/TeamClock.h"
#include "engine/wiring/Single.h"
#include "sdk/core/time/TimerSystem.h"

QDateTime TeamClock::Now()
{
    return Quelto::TimerSystem::ServerUtcNow().addMSecs(single<TeamClock>().m_ahead.value_or(0));
}

void TeamClock::Hear(const QDateTime& server)
{
    auto& ahead = single<TeamClock>().m_ahead;
    // The largest difference counts: an answer that was long on its way makes the server seem behind.
    if (server.isValid())
        ahead = std::max(ahead.value_or(INT64_MIN), Quelto::TimerSystem::ServerUtcNow().msecsTo(server));
}
