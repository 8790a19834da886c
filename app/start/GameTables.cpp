#include "app/start/GameTables.h"
#include "engine/Guard.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/items/CurrencyChest.h"
#include "game/items/LootTable.h"
#include "game/items/MergeItemDefinition.h"
#include "game/items/RandomBagConfig.h"
#include "game/items/RandomItemPondConfig.h"
#include "game/mainline/orders/MergeChapterRewardDefinition.h"
#include "game/mainline/orders/MergeStarRewardDefinition.h"
#include "game/mainline/orders/TaskGoalsDefinition.h"

namespace {
struct Loader {
    const char* table;
    void (*load)();
};
}

// Tables may come from a server: one that can't be read costs a log line, and the game starts without it.
static void load(std::initializer_list<Loader> group)
{
    for (const auto& [table, load] : group)
        guard(table, "loading a table", load);
}

Steps LoadAllConfig()
{
    load({ { "MergeObjectConfig", MergeItemDefinition::LoadDefinition } });
    co_await WaitFrame {};
    load({ { "LootTable", LootTable::Init }, { "Currency_Chest", CurrencyChest::Init } });
    co_await WaitFrame {};
    load({ { "MergeMapConfig", MapDefinition::Init },
        { "saved boards", [] { MergeLevelManager::Instance().InitManager(); } } });
    co_await WaitFrame {};
    // TODO(offers): gift packages
    // TODO(shop): the shop's packs
    // TODO(seasons): the season pass
    // TODO(shell): achievements, player levels
    // TODO(offers): the growth fund
    load({ { "RandomBag", RandomBagConfig::Init }, { "RandomItemPond", RandomItemPondConfig::LoadDefinitions } });
    co_await WaitFrame {};
    // TODO(seasons): dungeons
    // TODO(events): the day's event
    load({ { "Goals_Main", TaskGoalsDefinition::Init } });
    co_await WaitFrame {};
    // TODO(seasons): quick merge
    load({ { "ChapterReward", MergeChapterRewardDefinition::LoadDefinition },
        { "StarReward", MergeStarRewardDefinition::LoadDefinition } });
    co_await WaitFrame {};
    // TODO(seasons): branches, festivals
    // TODO(shop): what can be bought for money, then the purchases themselves
}
