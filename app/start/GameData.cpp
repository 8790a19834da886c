#include "app/start/GameData.h"
#include "app/start/LoadGroup.h"
#include "game/ads/InterstitialADManager.h"
#include "game/cards/module/CollectCardSystem_Vorl.h"
#include "game/events/cyclegift/Activity_CycleGift_Vorl2_Manager.h"
#include "game/events/daily/DailyActiveSystem.h"
#include "game/events/goals/DailyTaskSystem.h"
#include "game/events/signin/DressNpcManager.h"
#include "game/events/signin/SignInSystem.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/menu/book/BookSaveSystem.h"
#include "game/offers/bundle/CombinatieGiftManager.h"
#include "game/offers/funds/GrowthFundManager.h"
#include "game/offers/remote/DailyGiftManager.h"
#include "game/offers/remote/NewComerGiftManager.h"
#include "game/offers/remote/OneAddOneGiftManager.h"
#include "game/offers/savingpot/SavingPotManager.h"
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
    LoadGroup({ { "GrowthFundManager", [] { GrowthFundManager::Instance().Init(); } } });
    // TODO(seasons): festivals, the season pass and its decorations
    LoadGroup({ { "ShopSystem", [] { ShopSystem::Instance().InitSystem(); } } });
    LoadGroup({ { "AchievementManager", [] { AchievementManager::Instance().InitSystem(); } } });
    LoadGroup({ { "DailyActiveSystem", [] { DailyActiveSystem::Instance().TryInitDailyActiveSystem(); } } });
    // TODO(seasons): quick merge
    LoadGroup({ { "InterstitialADManager", [] { InterstitialADManager::Instance().Init(); } } });
    // TODO(minigame): its host
    LoadGroup({ { "DressNpcManager", [] { DressNpcManager::Instance().Init(); } } });
    LoadGroup({ { "SignInSystem", [] { SignInSystem::Instance().Init(); } } });
    // TODO(seasons): special orders
}

Steps InitActivity()
{
    co_await WaitFrame {};
    LoadGroup({ { "DailyTaskSystem", [] { DailyTaskSystem::Instance().TryInitSystem(); } } });
    LoadGroup({ { "Activity_CycleGift_Vorl2_Manager", [] { Activity_CycleGift_Vorl2_Manager::Instance().Init(); } } });
    LoadGroup({ { "CollectCardSystem_Vorl", [] { CollectCardSystem_Vorl::Instance().InitCollectCardSystem(); } } });
    LoadGroup({ { "SavingPotManager", [] { SavingPotManager::Instance().Init(); } },
        { "CombinatieGiftManager", [] { CombinatieGiftManager::Instance().Init(); } },
        { "OneAddOneGiftManager", [] { OneAddOneGiftManager::Instance().Init(); } },
        { "DailyGiftManager", [] { DailyGiftManager::Instance().Init(); } },
        { "NewComerGiftManager", [] { NewComerGiftManager::Instance().Init(); } } });
}
