#include "app/start/Features.h"
#include "engine/Upstairs.h"
#include "game/cards/module/CollectCardSystem.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/shell/player/PlayerData.h"
#include "game/teams/LeagueManager.h"
#include "sdk/core/run/EventManager.h"

void PlugInTeams()
{
    auto& teams = LeagueManager::Instance();
    setUpstairs<CardTeam>(&teams);
    teams.cardLeft.listen(nullptr, [](auto& gone) { album().CardLeft(gone); });
    // TODO(seasons): who buys the pass has a ChatMsg_BPSend for 20 members, and all of them see it: UpdateDataAsync
    PlayerData::Instance().hasTeamEnergy = [&teams] { return !teams.chatMsgProfileCores().isEmpty(); };
    Quelto::EventManager::RegisterEvent("refreshavatar", &teams, &LeagueManager::UpdateDataAsync);
    TaskGoalsManager::Instance().changeLevelAction.listen(&teams, [&teams](int) { teams.InitLeagueManager(); });
}
