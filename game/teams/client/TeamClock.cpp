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
    if (server.isValid()) // some answers are long on their way
        ahead = std::max(ahead.value_or(INT64_MIN), Quelto::TimerSystem::ServerUtcNow().msecsTo(server));
}
