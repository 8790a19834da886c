/*
 * Loads the shop's table into one list for each shelf, sorted by `order`, and tells from the main
 * line's level whether a pack is open or closed. Init passes each row through read(), which turns
 * words into enum values and falls back to a default. Find and Of look into the shared lists, so
 * Init must run before them, and running it again invalidates what they returned. SaveID is unique
 * across all shelves.
 */
#include "game/shop/goods/ShopPackDefinition.h"
#include "base/GameConfig.h"
#include "engine/wiring/Single.h"
#include "game/items/MergeItemDefinition.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "sdk/core/reports/LogUtils.h"
#include <QMap>

namespace {
constexpr const char* table = "MergeShopNormal";
struct ShopTable {
    QMap<ShopTag, QList<ShopPackDefinition>> rows;
};
}

// Translates the word in a column. If the row has no such column, the empty word counts, or `otherwise`.
template <class T> static T meaning(const TableRow& row, const char* column, const QMap<QString, T>& words, T otherwise)
{
    const QString word = row.Text(column);
    // Only a column that exists is reported. Example for "Currency Type": "gems" gives Gems, a
    // blank cell or a missing column gives GemsOrCoins, and a word outside the list gives NONE and
    // a report.
    if (!words.contains(word) && row.Has(column))
        Quelto::LogUtils::LogErrorToSDK(QString("The shop table's %1 can't be read!:[%2]").arg(column, word));
    return words.value(word, otherwise);
}

// The board that a row is for, by an older name or by GetName(). None: there is no such board.
static MergeLevelType boardOf(const QString& shopType)
{
    static const QMap<QString, MergeLevelType> words { { "", MergeLevelType::mainLine },
        { "Dungeon2", MergeLevelType::dungeon2 }, { "Dungeon3", MergeLevelType::dungeon3 },
        { "spurLine_coffee", MergeLevelType::branch1 }, { "spurLine_halloween", MergeLevelType::branch_halloween },
        { "spurLine_christmas", MergeLevelType::branch_christmas } };
    // The names in `words` win over GetLevelType, and a blank cell means the main line.
    return words.value(shopType, GetLevelType(shopType).value_or(MergeLevelType::none));
}

static ShopPackDefinition read(const TableRow& row)
{
    ShopPackDefinition pack;
    row.Read("Save ID", pack.SaveID);
    row.Read("PrefabName", pack.PrefabName);
    row.Read("Num", pack.PrefabNum);
    pack.currencyID = meaning<CurrencyID>(row, "Currency Type",
        { { "free", CurrencyID::Free }, { "ad", CurrencyID::AD }, { "gems", CurrencyID::Gems },
            { "coins", CurrencyID::Coins }, { "gemsorcoins", CurrencyID::GemsOrCoins },
            { "", CurrencyID::GemsOrCoins } },
        CurrencyID::NONE);
    row.Read("Cost", pack.Cost);
    // The empty word isn't in this list, so a blank Tag is reported like an unknown one, and both
    // land on the personal shelf.
    pack.shopTag = meaning<ShopTag>(row, "Tag",
        { { "daily", ShopTag::daily }, { "discount", ShopTag::discount }, { "pack", ShopTag::boxpack } },
        ShopTag::personal);
    row.Read("Initialization", pack.Initialization);
    pack.MergeLevel = boardOf(row.Text("ShopType"));
    row.Read("Purchase Limit", pack.purchaseLimit);
    row.Read("Order", pack.order);
    row.Read("PondID", pack.pondID);
    row.Read("Unlock", pack.unlock);
    row.Read("Close", pack.close);
    return pack;
}

void ShopPackDefinition::Init()
{
    // The assignment empties the shared map and returns a reference to it, so Find below already
    // sees the rows added in this loop.
    auto& rows = single<ShopTable>().rows = {};
    for (const TableRow row : GameConfig::GetTable(table)) {
        const auto pack = read(row);
        // The first row with a SaveID wins, whichever shelf it is on. Rows without one are never
        // stored, so they are dropped without a report.
        if (Find(pack.SaveID))
            GameConfig::ReportRepeatedKey(table, pack.SaveID);
        else if (!pack.SaveID.isEmpty())
            rows[pack.shopTag] << pack;
    }
    // Stable, so rows with the same `order` stay as the table has them.
    for (auto& shelf : rows)
        std::ranges::stable_sort(shelf, {}, &ShopPackDefinition::order);
}

const ShopPackDefinition* ShopPackDefinition::Find(const QString& saveId)
{
    for (const auto& shelf : single<ShopTable>().rows)
        for (const auto& pack : shelf)
            if (pack.SaveID == saveId)
                return &pack;
    return nullptr;
}

// A shelf without rows gets an empty list here, so there is something to refer to.
const QList<ShopPackDefinition>& ShopPackDefinition::Of(ShopTag tag) { return single<ShopTable>().rows[tag]; }

bool ShopPackDefinition::Isunlock() const
{
    const int level = TaskGoalsManager::Instance().curLevelIndex();
    if (MergeLevel != MergeLevelType::mainLine) // an event's board has no items that open with later levels
        return level >= unlock;
    const auto* item = MergeItemDefinition::Find(PrefabName);
    // The later level counts: with unlock 3 and an OutputChainLevel of 8, the pack opens at 8. A
    // name that is no item adds no condition beyond level 0.
    return level >= std::max(unlock, item ? item->OutputChainLevel : 0); // nobody pays for what can't be used yet
}
// The bound itself is closed: with close 10, level 9 is the last one that sells the pack.
bool ShopPackDefinition::IsClose() const { return TaskGoalsManager::Instance().curLevelIndex() >= close; }
