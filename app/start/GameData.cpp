#include "app/start/GameData.h"
#include "app/start/LoadGroup.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/menu/book/BookSaveSystem.h"
#include "game/shell/player/AchievementManager.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/wallet/Currencies.h"
#include "game/shop/goods/GiftPackageManager.h"
#include "game/shop/goods/ShopSystem.h"

Steps LoadGameData()
{
    LoadGroup({ { "Currencies", [] { Currencies::Instance().Init(); } } });
    co_await WaitFrame {};
    LoadGroup({ { "PlayerData", [] { PlayerData::Instance().TellAudio(); } } });
    co_await WaitFrame {};
    LoadGroup({ { "TaskGoalsManager", [] { TaskGoalsManager::Instance().LoadData(); } } });
    LoadGroup({ { "BookSaveSystem", [] { BookSaveSystem::Instance().LoadData(); } } });
    LoadGroup({ { "GiftPackageManager", [] { GiftPackageManager::Instance().ManagerInit(); } } });
    // TODO(seasons): dungeons, branches
    // TODO(offers): the growth fund
    // TODO(seasons): festivals, the season pass and its decorations
    LoadGroup({ { "ShopSystem", [] { ShopSystem::Instance().InitSystem(); } } });
    LoadGroup({ { "AchievementManager", [] { AchievementManager::Instance().InitSystem(); } } });
    // TODO(events): the day's event
    // TODO(seasons): quick merge
    // TODO(ads): how often adverts come by themselves
    // TODO(minigame): its host
    // TODO(events): outfits, the seven days' sign-in
    // TODO(seasons): special orders
}

Steps InitActivity()
{
    co_await WaitFrame {};
    // TODO(events): the day's goals, cycle gifts
    // TODO(cards): the album
    // TODO(offers): the saving pot, the bundle, remote offers
}
