#include "app/start/GameTables.h"
#include "app/start/Features.h"
#include "app/start/LoadGroup.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/events/daily/DailyDefinition.h"
#include "game/items/CurrencyChest.h"
#include "game/items/LootTable.h"
#include "game/items/MergeItemDefinition.h"
#include "game/items/RandomBagConfig.h"
#include "game/items/RandomItemPondConfig.h"
#include "game/mainline/orders/MergeChapterRewardDefinition.h"
#include "game/mainline/orders/MergeStarRewardDefinition.h"
#include "game/mainline/orders/TaskGoalsDefinition.h"
#include "game/shell/player/AchievementManager.h"
#include "game/shell/player/MergeLevelDefinition.h"
#include "game/shop/goods/GiftPackageDefinition.h"
#include "game/shop/goods/ShopPackDefinition.h"
#include "game/shop/purchase/PayPackDefinition.h"

Steps LoadAllConfig()
{
    LoadGroup({ { "MergeObjectConfig", MergeItemDefinition::LoadDefinition } });
    co_await WaitFrame {};
    LoadGroup({ { "LootTable", LootTable::Init }, { "Currency_Chest", CurrencyChest::Init } });
    co_await WaitFrame {};
    LoadGroup({ { "MergeMapConfig", MapDefinition::Init },
        { "saved boards", [] { MergeLevelManager::Instance().InitManager(); } } });
    co_await WaitFrame {};
    LoadGroup(
        { { "MergeGiftBagConfig", GiftPackageDefinition::Init }, { "MergeShopNormal", ShopPackDefinition::Init } });
    LoadPassTables();
    LoadGroup({ { "Achievements", AchievementManager::LoadTable }, { "LevelAndReward", MergeLevelDefinition::Init } });
    LoadGroup({ { "RandomBag", RandomBagConfig::Init }, { "RandomItemPond", RandomItemPondConfig::LoadDefinitions } });
    co_await WaitFrame {};
    LoadFairTables();
    LoadGroup({ { "MergeDailyEvent", DailyDefinition::LoadDailyDefinitions } });
    LoadGroup({ { "Goals_Main", TaskGoalsDefinition::Init } });
    co_await WaitFrame {};
    LoadBeltTables();
    LoadGroup({ { "ChapterReward", MergeChapterRewardDefinition::LoadDefinition },
        { "StarReward", MergeStarRewardDefinition::LoadDefinition } });
    co_await WaitFrame {};
    LoadGroup({ { "MergeShopPayConfig", PayPackDefinition::Init } });
}
