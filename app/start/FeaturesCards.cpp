#include "app/start/Features.h"
#include "app/start/LoadGroup.h"
#include "engine/wiring/Upstairs.h"
#include "game/cards/module/CollectCardSystem_Vorl.h"
#include "game/mainline/orders/TaskGoalsManager.h"

void PlugInCards()
{
    TaskGoalsManager::Instance().changeLevelAction.listen(
        nullptr, [](int level) { CollectCardSystem_Vorl::Instance().CheckOpen(level); });
    setUpstairs<CardSeason>(&CollectCardSystem_Vorl::Instance());
}

void BeginCards()
{
    LoadGroup({ { "CollectCardSystem_Vorl", [] { CollectCardSystem_Vorl::Instance().InitCollectCardSystem(); } } });
}
