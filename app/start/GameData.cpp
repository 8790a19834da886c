#include "app/start/GameData.h"
#include "app/start/Features.h"
#include "app/start/LoadGroup.h"
#include "game/ads/InterstitialADManager.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/menu/book/BookSaveSystem.h"
#include "game/offers/funds/GrowthFundManager.h"
#include "game/shell/player/AchievementManager.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/wallet/Currencies.h"
#include "game/shop/goods/GiftPackageManager.h"
#include "game/shop/goods/ShopSystem.h"
#include "game/shop/passes/CardManager.h"
#include "minigame/host/MatchGameManager.h"

// Counts the player's days. Not before this step: a start that fails may still bring back the game that was here before
// this one.
static void loadPlayer()
{
    PlayerData::Instance().TellAudio();
    PlayerData::Instance().CountADGift();
    MonthCardManager::Instance().CountDay();
    WeekCardManager::Instance().CountDay();
}

Steps LoadGameData()
{
    LoadGroup({ { "Currencies", [] { Currencies::Instance().Init(); } } });
    co_await WaitFrame {};
    LoadGroup({ { "PlayerData", loadPlayer } });
    co_await WaitFrame {};
    LoadGroup({ { "TaskGoalsManager", [] { TaskGoalsManager::Instance().LoadData(); } } });
    LoadGroup({ { "BookSaveSystem", [] { BookSaveSystem::Instance().LoadData(); } } });
    LoadGroup({ { "GiftPackageManager", [] { GiftPackageManager::Instance().ManagerInit(); } } });
    LoadFair();
    LoadGroup({ { "GrowthFundManager", [] { GrowthFundManager::Instance().Init(); } } });
    LoadPass();
    LoadGroup({ { "ShopSystem", [] { ShopSystem::Instance().InitSystem(); } } });
    LoadGroup({ { "AchievementManager", [] { AchievementManager::Instance().InitSystem(); } } });
    LoadBelt();
    LoadGroup({ { "InterstitialADManager", [] { InterstitialADManager::Instance().Init(); } } });
    LoadGroup({ { "MatchGameManager", [] { MatchGameManager::Instance().Init(); } } });
    LoadEvents();
}

Steps InitActivity()
{
    co_await WaitFrame {};
    BeginEvents();
    BeginCards();
    BeginOffers();
}
