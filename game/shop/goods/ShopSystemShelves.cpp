// The shelves that are filled from the table, and the goods for open orders.
#include "base/PlayGameTimeManager.h"
#include "engine/run/Random.h"
#include "engine/wiring/Upstairs.h"
#include "game/ads/AdManager.h"
#include "game/board/model/MergeActionSystem.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/items/CardSeason.h"
#include "game/items/MergeItemChain.h"
#include "game/items/MergeItemDefinition.h"
#include "game/items/MergeRewardItemPool.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/shell/GameManager.h"
#include "game/shop/goods/ShopSystem.h"
#include <QMap>
#include <QSet>

constexpr int placesForOrders = 6;

static int priceOf(const QString& name, CurrencyID currency)
{
    const auto* item = MergeItemDefinition::Find(name);
    return item ? std::max(1, currency == CurrencyID::Gems ? item->PriceGems : item->PriceCoins) : 1;
}

// Null: the row's loot table gives nothing.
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

static QList<ShopPackDefinition> offered(
    QList<ShopPackDefinition> rows, MergeLevelType board = MergeLevelType::mainLine)
{
    rows.removeIf([=](const ShopPackDefinition& row) {
        const MergeRewardItem goods { row.PrefabName, 1 };
        return !row.Isunlock() || row.IsClose() || row.MergeLevel != board
            || (goods.IsCollectCardItem() && !upstairs<CardSeason>().CanOpen(goods.name)) // can't be opened now
            || (row.pondID.isEmpty() && !GameManager::Instance().CanGive(goods));
    });
    return rows;
}

// The rows for each place of a shelf: if several have the same `order`, only one of them is shown there.
static QMap<int, QList<ShopPackDefinition>> placesOn(ShopTag shelf, MergeLevelType board = MergeLevelType::mainLine)
{
    QMap<int, QList<ShopPackDefinition>> places;
    for (const auto& row : offered(ShopPackDefinition::Of(shelf), board))
        places[row.order] << row;
    return places;
}

// ---- The day's goods

void ShopSystem::RefreshTodayDailyPack()
{
    QList<ShopPack> packs;
    for (const auto& rows : placesOn(ShopTag::daily))
        if (const auto pack = packOf(rows[LastRefresh().date().toJulianDay() % rows.size()]))
            packs << pack;
    m_daily = packs;
}

// The player's first day is free of adverts. Goods that cost one cost a few gems then, until the next day's goods come.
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
    return std::ranges::any_of(DailyGoods(), [](const ShopPack& pack) {
        return pack->HasNoPrice() && !pack->IsSoldOut()
            && (pack->currencyID == CurrencyID::Free || AdManager::Instance().CanShowAD_Normal(pack->WatchedFor()));
    });
}

// ---- Chests. A chest that was bought is replaced by another one

static ShopPack anyOf(const QList<ShopPackDefinition>& rows)
{
    return rows.isEmpty() ? nullptr : packOf(rows[chance().below(int(rows.size()))]);
}

void ShopSystem::RefreshTodayBoxPack()
{
    QList<ShopPack> packs;
    for (const auto& rows : placesOn(ShopTag::boxpack))
        if (const auto pack = anyOf(rows))
            packs << pack;
    m_box = packs;
}

void ShopSystem::ReplaceBoxPack(const ShopPack& sold)
{
    auto packs = m_box.packs();
    const auto* row = ShopPackDefinition::Find(sold->saveID);
    const auto pack = row ? anyOf(placesOn(ShopTag::boxpack)[row->order]) : nullptr;
    std::ranges::replace(packs, sold, pack ? pack : sold);
    m_box = packs;
}

// ---- Goods for open orders

// The item that an order lacks, and the smaller ones that it can be merged from, of which more can be bought. A smaller
// item that costs no less is left out. Empty: the item belongs to no chain.
static QList<ShopPack> packsForOrder(const QString& needed)
{
    QList<ShopPack> packs;
    const auto* item = MergeItemDefinition::Find(needed);
    for (int level = 1; item && item->ChainObj && level <= item->ChainPosition; ++level)
        if (const auto* sold = item->ChainObj->At(level)) {
            const ShopPackData pack { "MainLineTask" + sold->PrefabName, { { sold->PrefabName, 1 } },
                std::min(item->ChainPosition - level + 1, 4), std::max(1, sold->PriceGems), CurrencyID::Gems };
            packs.removeIf([&](const ShopPack& smaller) { return smaller->cost >= pack.cost; });
            packs << std::make_shared<ShopPackData>(pack);
        }
    return packs;
}

static ShopPack find(const QList<ShopPack>& packs, const ShopPack& pack)
{
    const auto found = std::ranges::find(packs, pack->saveID, &ShopPackData::saveID);
    return found == packs.end() ? nullptr : *found;
}

// What can be sold beside `others`: first what open orders lack, maybe more than there is room for, then other goods.
QList<ShopPack> ShopSystem::GoodsForOrders(const QList<ShopPack>& others) const
{
    QList<ShopPack> goods;
    const auto canCome = [&](const ShopPack& pack) {
        if (!pack || find(others, pack) || find(goods, pack))
            return false;
        if (const auto bought = find(m_boughtForOrders, pack))
            pack->todayBuyCount = bought->todayBuyCount;
        return !pack->IsSoldOut();
    };
    QStringList lacks = TaskGoalsManager::Instance().GetLackTaskItemList();
    std::ranges::rotate(lacks, lacks.begin() + chance().below(int(lacks.size())));
    for (const QString& item : lacks) {
        auto packs = packsForOrder(item);
        packs.removeIf(std::not_fn(canCome));
        if (!packs.isEmpty())
            goods << packs[chance().below(int(packs.size()))];
    }
    auto rows = ShopPackDefinition::Of(ShopTag::discount);
    for (auto& row : rows) {
        row.currencyID = CurrencyID::Gems;
        if (!m_discount.exists() && !row.Initialization.isEmpty()) { // the very first time
            row.PrefabName = row.Initialization;
            row.PrefabNum = 1;
            row.pondID.clear();
        }
    }
    for (const auto& row : offered(rows))
        if (const auto pack = packOf(row); canCome(pack))
            goods << pack;
    return goods;
}

void ShopSystem::FillMainLineTaskPack(QList<ShopPack> packs)
{
    for (const auto& pack : GoodsForOrders(packs))
        if (const auto soldOut = std::ranges::find_if(packs, [](auto& one) { return one->IsSoldOut(); });
            soldOut != packs.end())
            *soldOut = pack;
        else if (packs.size() < placesForOrders)
            packs << pack;
    m_orders = packs;
    MergeActionSystem::Instance().AddOrRemoveItem(); // order cards mark items that the shop sells
}

void ShopSystem::CountForOrders(const ShopPack& bought)
{
    if (!m_orders.packs().contains(bought)) // the pack is one of yesterday's
        return;
    auto all = m_boughtForOrders.packs();
    all.removeOne(find(all, bought));
    m_boughtForOrders = all << bought;
    FillMainLineTaskPack(m_orders);
}

void ShopSystem::RenewMainLineTaskPack()
{
    m_boughtForOrders = {};
    FillMainLineTaskPack(GoodsForOrders(m_orders).mid(0, placesForOrders)); // if there are too few others, some stay
    refreshShopAction();
}

void ShopSystem::TakeUpNewOrders()
{
    QSet<QString> wanted;
    for (const QString& item : TaskGoalsManager::Instance().GetLackTaskItemList())
        for (const auto& pack : packsForOrder(item))
            wanted << pack->saveID;
    auto packs = m_orders.packs();
    packs.removeIf([&](const ShopPack& pack) { return !wanted.contains(pack->saveID); });
    FillMainLineTaskPack(packs);
    RefreshPersonalShopData();
}

// ---- Goods for an event's board

static bool isFor(MergeLevelType board, const ShopPack& pack)
{
    const auto* row = ShopPackDefinition::Find(pack->saveID);
    return row && row->MergeLevel == board;
}

QList<ShopPack> ShopSystem::GetDiscountList()
{
    const auto board = MergeLevelManager::Instance().CurrentLevelType();
    const auto isHere = [=](const ShopPack& pack) { return isFor(board, pack); };
    if (std::ranges::none_of(m_discount, isHere))
        FillDiscountList(board);
    auto packs = m_discount.packs();
    packs.removeIf(std::not_fn(isHere));
    return packs;
}

// Each place gets the next of its rows, and after the last one the first.
void ShopSystem::FillDiscountList(MergeLevelType board)
{
    auto packs = m_discount.packs();
    packs.removeIf([=](const ShopPack& pack) { return isFor(board, pack); });
    for (const auto& rows : placesOn(ShopTag::discount, board)) {
        const auto now = std::ranges::find_if(rows, [this](const ShopPackDefinition& row) {
            return std::ranges::find(m_discount, row.SaveID, &ShopPackData::saveID) != m_discount.end();
        });
        const bool isLast = now == rows.end() || now + 1 == rows.end();
        if (const auto pack = packOf(isLast ? rows.first() : now[1]))
            packs << pack;
    }
    if (packs != m_discount.packs())
        m_discount = packs;
}

void ShopSystem::RenewDiscountList(MergeLevelType board)
{
    FillDiscountList(board);
    refreshShopAction();
}
