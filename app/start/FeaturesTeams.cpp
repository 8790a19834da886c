#include "app/start/Features.h"
#include "engine/wiring/Upstairs.h"
#include "game/cards/module/CollectCardSystem.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/seasons/pass/BattlePassSystem.h"
#include "game/shell/player/PlayerData.h"
#include "game/teams/LeagueManager.h"
#include "sdk/core/run/EventManager.h"

void PlugInTeams()
{
    auto& teams = LeagueManager::Instance();
    setUpstairs<CardTeam>(&teams);
    teams.cardLeft.listen(nullptr, [](auto& gone) { album().CardLeft(gone); });
    BattlePassSystem::Instance().bought.listen(&teams, &LeagueManager::SharePass);
    PlayerData::Instance().hasTeamEnergy = [&teams] { return !teams.chatMsgProfileCores().isEmpty(); };
    Quelto::EventManager::RegisterEvent("refreshavatar", &teams, &LeagueManager::UpdateDataAsync);
    TaskGoalsManager::Instance().changeLevelAction.listen(&teams, [&teams](int) { teams.InitLeagueManager(); });
}
