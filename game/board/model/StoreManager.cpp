/*
 * Works out the size of the storage from two saved numbers: the places that were free or paid with
 * coins, and how often five more were bought for gems. Both ways of buying check the limit first,
 * then pay, and only then raise their number and report the new total. The top store depends on
 * the level of the main line instead, and its hint compares that level with the one at the
 * player's last look.
 */
#include "game/board/model/StoreManager.h"
#include "game/board/model/MergeMapData.h"
#include "game/shell/player/AchievementManager.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/wallet/Currencies.h"
#include "sdk/core/data/ConvertExtensions.h"
#include "ui/actions/UI_Manager.h"

using namespace Quelto::ConvertExtensions;

static constexpr int freeGrids = 5;

StoreManager& StoreManager::Instance() { return single<StoreManager>(); }

// Nothing saved, or a text that is no number, counts as 0 and is raised to the 5 places that each
// storage starts with.
int StoreManager::maxFreeStoreGridCount() const { return std::max(Parse<int>(m_free).value_or(0), freeGrids); }

int StoreManager::curMaxStoreGridCount() const
{
    return maxFreeStoreGridCount() + buyGridByGemIndex * addGridNumByGemOnce;
}

int StoreManager::NextGridCoins() const
{
    static constexpr int prices[]
        = { 50, 100, 150, 300, 500, 700, 1000, 1400, 1900, 2500, 3200, 4000, 4900, 5900, 7000 };
    // The first place bought costs 50 and the 15th 7000. From there each costs 2000 more, so the
    // 16th costs 9000.
    const int bought = maxFreeStoreGridCount() - freeGrids, last = int(std::size(prices)) - 1;
    return prices[std::min(bought, last)] + 2000 * std::max(bought - last, 0);
}

int StoreManager::NextGridsGems() const { return buyGridByGemIndex == 0 ? 50 : buyGridByGemIndex == 1 ? 150 : 200; }

// With 34 places this is true and leads to 39; with 35 it is already false, and the last five are
// sold for coins only.
bool StoreManager::CanBuyByGem() const { return MaxGridNum - curMaxStoreGridCount() > addGridNumByGemOnce; }

static void tellAchievements(int grids)
{
    AchievementManager::Instance().UpdateAchievement(AchievementType::warehouse, grids);
}

bool StoreManager::UnlockStoreGridByCoin()
{
    if (curMaxStoreGridCount() >= MaxGridNum) {
        qCritical("You have obtained the maximum number of grid!");
        return false;
    }
    if (!Currencies::Instance().Spend(CurrencyID::Coins, NextGridCoins(), "unlockStore"))
        return false;
    m_free = QString::number(maxFreeStoreGridCount() + 1);
    tellAchievements(curMaxStoreGridCount());
    return true;
}

bool StoreManager::UnlockStoreGridByGem()
{
    if (!CanBuyByGem() || !Currencies::Instance().Spend(CurrencyID::Gems, NextGridsGems(), "unlockStore"))
        return false;
    buyGridByGemIndex = buyGridByGemIndex + 1;
    tellAchievements(curMaxStoreGridCount());
    return true;
}

// The levels of the main line from which the top store takes items.
static QList<int> topLevels()
{
    QList<int> levels;
    for (const auto* item : MergeItemDefinition::All())
        if (item->TopStoreLevel > 0)
            levels << item->TopStoreLevel;
    return levels;
}

int StoreManager::TopOpenLV() const
{
    const auto levels = topLevels();
    return levels.isEmpty() ? -1 : *std::min_element(levels.begin(), levels.end());
}

bool StoreManager::CanMoveInTopStore(const QString& prefabName) const
{
    const auto* item = MergeItemDefinition::Find(prefabName);
    const auto* board = MergeMapData::Open();
    // Needs a board that is being played, because each board has a top store of its own and the
    // rule of one item per name applies there.
    return item && item->TopStoreLevel > 0 && PlayerData::Instance().curLevelIndex >= item->TopStoreLevel && board
        && !board->topStorePackList.find(prefabName);
}

bool StoreManager::IsTipsTopStore() const
{
    const auto levels = topLevels();
    // After a look at level 8, an item for level 10 gives a hint once level 10 is reached, and one
    // for level 8 gives none.
    return std::any_of(levels.begin(), levels.end(),
        [this](int level) { return level > lastOpenLv && level <= PlayerData::Instance().curLevelIndex; });
}

void StoreManager::RefreshTips()
{
    lastOpenLv = PlayerData::Instance().curLevelIndex.get();
    UI_Manager::InvokeRefreshEvent("", "RefreshTopStoreRedTip");
}

Json StoreManager::GetSaveDataToFirestore() const
{
    return Json::Object { { "count", maxFreeStoreGridCount() }, { "index", buyGridByGemIndex.get() } };
}

void StoreManager::SetSaveDataFromFirestore(const Json& data)
{
    // Each number is checked by itself, 5 to 40 for this one and 1 to 7 for the gem purchases. One
    // that is out of range leaves the number already here.
    if (const int count = Int(data["count"]); count >= freeGrids && count <= MaxGridNum)
        m_free = QString::number(count);
    if (const int index = Int(data["index"]); index > 0 && index * addGridNumByGemOnce < MaxGridNum)
        buyGridByGemIndex = index;
}
