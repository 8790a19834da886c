/*
 * Fills a team with a leader, two waiting players and chat messages, and looks at its page in each
 * language. The team's data must be there before LeagueInit().
 */
#include "base/AssetSystem.h"
#include "engine/scene/Scene.h"
#include "game/teams/LeagueManager.h"
#include "game/teams/client/LeagueSystem.h"
#include "game/teams/page/LeagueJoined.h"
#include "sdk/cloud/FirebaseSystem.h"
#include "tests/app/tours/Languages.h"
#include "tests/game/teams/Talk.h"

TEST_P(Languages, HaveRoomInTheTeamsChat)
{
    auto& teams = LeagueManager::Instance();
    teams.leaguePlayerData.emplace().FirebaseID = "mia";
    teams.leagueData.emplace().LeagueName = "FiveMoreMinutes";
    teams.leagueData->LeaderFirebaseID = "mia";
    teams.leagueData->WaitJoinList.resize(2);
    auto* house
        = qobject_cast<LeagueJoined*>(AssetSystem::Instance().Instantiate("UI_League_JoinedSocail", stage().canvas));
    house->LeagueInit();
    // Each kind of message comes once from Lily and once under the player's own id, so both ways
    // of showing it are seen.
    for (const QString& who : { QString("Lily"), Quelto::cloud().FirebaseID() })
        for (const auto& message : Talk::OfEachKind(who))
            LeagueSystem::Instance()._ChatSystem.ChatMsg.TryAddChatMessage(message);
    look("team-chat");
    destroyItem(house);
}
