// What lies on the shelves that the table fills, and what the open orders lack.
#include "base/PlayGameTimeManager.h"
#include "engine/Random.h"
#include "game/ads/AdManager.h"
#include "game/board/model/MergeActionSystem.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/items/MergeItemChain.h"
#include "game/items/MergeItemDefinition.h"
#include "game/items/MergeRewardItemPool.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/shop/goods/ShopSystem.h"
#include <QMap>

constexpr int placesForOrders = 6;

static int priceOf(const QString& name, CurrencyID currency)
{
    const auto* item = MergeItemDefinition::Find(name);
    return item ? std::max(1, currency == CurrencyID::Gems ? item->PriceGems : item->PriceCoins) : 1;
}

// Null: its loot table gives nothing.
static ShopPack packOf(const ShopPackDefinition& row)
{
    const auto goods = row.pondID.isEmpty() ? MergeRewardItem { row.PrefabName, row.PrefabNum }
                                            : MergeRewardItemPool::GetRandomRewardItemFromPool(row.pondID);
    auto currency = row.currencyID;
    if (currency == CurrencyID::GemsOrCoins)
        currency = chance().below(2) ? CurrencyID::Gems : CurrencyID::Coins;
    const int cost = row.shopTag == ShopTag::discount ? priceOf(goods.name, currency) : row.Cost;
    const ShopPackData pack { row.SaveID, { goods }, row.purchaseLimit, cost, currency };
    return goods.IsValidReward() && pack.IsValid() ? std::make_shared<ShopPackData>(pack) : nullptr;
}

static QList<ShopPackDefinition> offered(ShopTag shelf, const QString& shopType)
{
    auto rows = ShopPackDefinition::Of(shelf);
    rows.removeIf([&](auto& row) { return !row.Isunlock() || row.IsClose() || row.ShopType != shopType; });
    return rows;
}

// Of rows with the same order one has the place.
static QMap<int, QList<ShopPackDefinition>> places(ShopTag shelf, const QString& shopType = {})
{
    QMap<int, QList<ShopPackDefinition>> places;
    for (const auto& row : offered(shelf, shopType))
        places[row.order] << row;
    return places;
}

// ---- The day's goods

void ShopSystem::RefreshTodayDailyPack()
{
    QList<ShopPack> packs;
    for (const auto& rows : places(ShopTag::daily))
        if (const auto pack = packOf(rows[LastRefresh().date().dayOfYear() % rows.size()]))
            packs << pack;
    m_daily = packs;
}

// The player's first day is free of adverts: until there are other goods, a few gems take their place.
const QList<ShopPack>& ShopSystem::DailyGoods() const
{
    if (PlayGameTimeManager::Instance().IsIgnoreAD())
        for (const auto& pack : m_daily)
            if (pack->currencyID == CurrencyID::AD) {
                pack->currencyID = CurrencyID::Gems;
                pack->cost = 10;
            }
    return m_daily;
}

bool ShopSystem::HasGift() const
{
    const bool hasAdvert = AdManager::Instance().CanShowAD_Normal(ADTag::ShopDaily);
    return std::ranges::any_of(DailyGoods(), [=](const ShopPack& pack) {
        return pack->HasNoPrice() && !pack->IsSoldOut() && (hasAdvert || pack->currencyID == CurrencyID::Free);
    });
}

// ---- Chests. In the place of one that was bought comes another.

static ShopPack anyOf(const QList<ShopPackDefinition>& rows)
{
    return rows.isEmpty() ? nullptr : packOf(rows[chance().below(int(rows.size()))]);
}

void ShopSystem::RefreshTodayBoxPack()
{
    QList<ShopPack> packs;
    for (const auto& rows : places(ShopTag::boxpack, "mainLine"))
        if (const auto pack = anyOf(rows))
            packs << pack;
    m_box = packs;
}

void ShopSystem::ReplaceBoxPack(const ShopPack& sold)
{
    auto packs = m_box.packs();
    const auto* row = ShopPackDefinition::Find(sold->saveID);
    const auto pack = row ? anyOf(places(ShopTag::boxpack, "mainLine")[row->order]) : nullptr;
    std::ranges::replace(packs, sold, pack ? pack : sold);
    m_box = packs;
}

// ---- What open orders lack

// The item, or one from which it can be merged: more of those. Null: it belongs to no chain.
static ShopPack packForOrder(const QString& needed)
{
    const auto* item = MergeItemDefinition::Find(needed);
    if (!item || !item->ChainObj)
        return nullptr;
    const int lower = chance().below(item->ChainPosition); // of the levels up to its own
    const auto* sold = item->ChainObj->At(lower + 1);
    if (!sold)
        return nullptr;
    const QString& name = sold->PrefabName;
    return std::make_shared<ShopPackData>(ShopPackData { "MainLineTask" + name, { { name, 1 } },
        std::min(item->ChainPosition - lower, 4), priceOf(name, CurrencyID::Gems), CurrencyID::Gems });
}

static bool has(const QList<ShopPack>& packs, const ShopPack& pack)
{
    return std::ranges::any_of(packs, [&](const ShopPack& one) { return one->saveID == pack->saveID; });
}

void ShopSystem::FillMainLineTaskPack(const QList<ShopPack>& before)
{
    QList<ShopPack> fresh;
    for (const QString& item : TaskGoalsManager::Instance().GetLackTaskItemList())
        fresh << packForOrder(item);
    for (auto row : offered(ShopTag::discount, "mainLine")) {
        row.currencyID = CurrencyID::Gems;
        if (!m_discount.exists() && !row.Initialization.isEmpty()) { // the very first time
            row.PrefabName = row.Initialization;
            row.PrefabNum = 1;
            row.pondID.clear();
        }
        fresh << packOf(row);
    }
    fresh.removeAll(nullptr);
    std::ranges::stable_partition(fresh, [&](const ShopPack& pack) { return !has(before, pack); });

    auto packs = m_orders.packs();
    for (const auto& pack : fresh) {
        const auto soldOut = std::ranges::find_if(packs, [](const ShopPack& one) { return one->IsSoldOut(); });
        if (has(packs, pack))
            continue;
        if (soldOut != packs.end())
            *soldOut = pack;
        else if (packs.size() < placesForOrders)
            packs << pack;
    }
    m_orders = packs;
    MergeActionSystem::Instance().AddOrRemoveItem(); // orders mark what can be bought for them
}

void ShopSystem::RenewMainLineTaskPack()
{
    const auto before = m_orders.packs();
    m_orders = {};
    FillMainLineTaskPack(before);
    refreshShopAction();
}

// ---- Goods for an event's board

static QString shopTypeOf(MergeLevelType board) // what the table calls it; by its own name, if it has no other
{
    static const QMap<MergeLevelType, QString> words { { MergeLevelType::none, "mainLine" },
        { MergeLevelType::dungeon2, "Dungeon2" }, { MergeLevelType::dungeon3, "Dungeon3" },
        { MergeLevelType::branch1, "spurLine_coffee" }, { MergeLevelType::branch_halloween, "spurLine_halloween" },
        { MergeLevelType::branch_christmas, "spurLine_christmas" } };
    return words.value(board, GetName(board));
}

QList<ShopPack> ShopSystem::GetDiscountList()
{
    const QString shopType = shopTypeOf(MergeLevelManager::Instance().CurrentLevelType());
    auto packs = m_discount.packs();
    packs.removeIf([&](const ShopPack& pack) {
        const auto* row = ShopPackDefinition::Find(pack->saveID);
        return !row || row->ShopType != shopType;
    });
    if (!packs.isEmpty())
        return packs;
    for (const auto& row : offered(ShopTag::discount, shopType))
        if (const auto pack = packOf(row))
            packs << pack;
    if (!packs.isEmpty())
        m_discount = m_discount.packs() + packs;
    return packs;
}
