/*
 * Renews the shelves when the server's date changes, sells packs from them, and carries them to
 * and from the cloud copy. InitSystem checks the day, fills what is still empty and then tops up
 * the baskets; the signal for the next day repeats the check while the game runs. Orders bought by
 * item name go through the same BuyShopItem as packs chosen on a shelf. It takes the price, counts
 * the purchase, updates the shelf, and only then gives the goods.
 */
#include "game/shop/goods/ShopSystem.h"
#include "base/AudioManager.h"
#include "base/TimeManager.h"
#include "game/shell/GameManager.h"

using Quelto::TimerSystem, Quelto::ConvertExtensions::Int;
using DateText = Quelto::DateTimeOffsetString2JsonConverter;

ShopSystem& ShopSystem::Instance() { return single<ShopSystem>(); }

// ---- Days

void ShopSystem::InitSystem()
{
    TimerSystem::Instance().RefreshOnNextDay.listen(nullptr, [] { Instance().TryRefreshAllData(); });
    TryRefreshAllData();
    // Needed on the same day, too: a shelf can be empty because its damaged records were dropped.
    FillEmptyShelves();
    RefreshPersonalShopData();
}

bool ShopSystem::TryRefreshAllData()
{
    const QDateTime now = TimeManager::ServerUtcNow(), last = LastRefresh();
    if (last.date() == now.date())
        return false;
    // Stored before the check below, so a day in the future is corrected at once. Example: the
    // last refresh was on day 12, and now it is day 10. The goods stay, day 10 is saved, and day
    // 11 renews them.
    m_lastRefresh = SaveUtils::Ticks(now);
    if (last > now) // the clock was ahead: that day's goods were on sale already
        return false;
    // Emptied first, because FillEmptyShelves leaves a shelf alone that still has packs. The
    // purchases counted for orders go as well, so the limits start afresh.
    for (auto* shelf : { &m_daily, &m_box, &m_orders, &m_boughtForOrders })
        *shelf = {};
    FillEmptyShelves();
    m_discount = {}; // filled again when an event's board is played
    refreshShopAction();
    return true;
}

void ShopSystem::FillEmptyShelves()
{
    if (m_daily.packs().isEmpty())
        RefreshTodayDailyPack();
    if (m_box.packs().isEmpty())
        RefreshTodayBoxPack();
    if (m_orders.packs().isEmpty())
        FillMainLineTaskPack();
}

// ---- Buying

// A player who began to buy yesterday's pack still gets it, even if it has left its shelf; no shelf counts it then.
bool ShopSystem::BuyShopItem(ShopTag shelf, const ShopPack& chosen, QPointF from)
{
    const ShopPack pack = chosen;                                // a copy: `chosen` may lie on that shelf
    if (pack->IsSoldOut() && pack->currencyID != CurrencyID::AD) // the player has watched the advert already
        return false;
    // Spend is the last check, so no price is taken for a pack that is sold out.
    if (!pack->HasNoPrice() && !Currencies::Instance().Spend(pack->currencyID, pack->cost, "shop_buy"))
        return false;

    // Raised before a shelf is saved, or the old count would be written. The object is shared, so
    // the shelf's own entry shows the new count as well.
    ++pack->todayBuyCount;
    if (shelf == ShopTag::daily)
        m_daily.Save();
    else if (shelf == ShopTag::discount)
        m_discount.Save();
    else if (shelf == ShopTag::boxpack)
        ReplaceBoxPack(pack);
    else if (shelf == ShopTag::mainLineTask)
        CountForOrders(pack);
    else if (shelf == ShopTag::personal)
        m_personal.Remove(pack);

    // A pack without a row, such as one with no SaveID, goes to the main line.
    const auto* row = ShopPackDefinition::Find(pack->saveID);
    AudioManager::PlayEffect(&AudioClipSO::Shop_Buy);
    GameManager::Instance().GiveRewardItem(
        pack->rewardItem, "shop_buy", from, { .levelType = row ? row->MergeLevel : MergeLevelType::mainLine });
    refreshShopAction();
    return true;
}

// ---- For item tips and order cards

ShopPack ShopSystem::FindForOrder(const QString& item) const
{
    // Only the first reward is compared, so each pack on this shelf needs at least one.
    const auto sells = [&](const ShopPack& pack) { return pack->rewardItem[0].name == item; };
    const auto found = std::ranges::find_if(m_orders, sells);
    return found == m_orders.end() ? nullptr : *found;
}

bool ShopSystem::ChickItemCanBuy(const QString& item) const
{
    const auto pack = FindForOrder(item);
    return pack && !pack->IsSoldOut();
}

int ShopSystem::GetItemPrice(const QString& item) const
{
    const auto pack = FindForOrder(item);
    // 0 means that no pack sells the item. A sold-out pack still has its price, so only
    // ChickItemCanBuy tells whether it can be bought.
    return pack ? pack->cost : 0;
}

void ShopSystem::BuyShopItem(const QString& item, QPointF from, std::function<void(bool)> answer)
{
    const auto pack = FindForOrder(item);
    // Called exactly once and before this method returns, with false if no pack sells the item.
    answer(pack && BuyShopItem(ShopTag::mainLineTask, pack, from));
}

// ---- The cloud copy. Goods for open orders aren't in it: they are put together anew.

static const QMap<QString, CurrencyID>& currencies()
{
    // Read in both directions: records() looks up the name of a currency, packsOf() the currency
    // of a name.
    static const QMap<QString, CurrencyID> names { { "Coins", CurrencyID::Coins }, { "Gems", CurrencyID::Gems },
        { "Free", CurrencyID::Free }, { "AD", CurrencyID::AD } };
    return names;
}

static Json records(const QList<ShopPack>& packs)
{
    Json all = Json::Array();
    for (const auto& pack : packs) {
        Json names = Json::Array();
        for (const auto& reward : pack->rewardItem)
            names.add(reward.name);
        all.add(Json::Object { { "SaveID", pack->saveID }, { "prefabNames", std::move(names) },
            { "todayBuyCount", pack->todayBuyCount }, { "purchaseLimit", pack->countLimit }, { "cost", pack->cost },
            { "currency", currencies().key(pack->currencyID) } });
    }
    return all;
}

// A record names the items, but not how many: the pack's row in the table does. Drawn items come one at a time.
static QList<ShopPack> packsOf(const Json& records)
{
    QList<ShopPack> packs;
    for (const Json& record : records.array()) {
        const auto* row = ShopPackDefinition::Find(record["SaveID"].toQString());
        // A missing limit becomes 1, not 0, because 0 would mean that the pack can be bought
        // without limit.
        ShopPackData pack { .saveID = record["SaveID"].toQString(),
            .countLimit = Int(record["purchaseLimit"], 1),
            .cost = Int(record["cost"]),
            .currencyID = currencies().value(record["currency"].toQString()),
            .todayBuyCount = Int(record["todayBuyCount"]) };
        // Example: if the row sells 3 of "Needle", the name "Needle" gives 3, and another name in
        // the same record gives 1.
        for (const Json& name : record["prefabNames"].array())
            pack.rewardItem << MergeRewardItem { name.toQString(),
                row && name.toQString() == row->PrefabName ? row->PrefabNum : 1 };
        // A record that this game can't sell or give is left out, and the others still load.
        if (pack.IsValid())
            packs << std::make_shared<ShopPackData>(pack);
    }
    return packs;
}

Json ShopSystem::GetSaveDataToFirestore() const
{
    return Json::Object { { "lastRefreshDateTime", DateText::Write(SaveUtils::FromTicks(m_lastRefresh)) },
        { "dailyPackDataList", records(m_daily) }, { "discountPackDataList", records(m_discount) },
        { "boxPackDataList", records(m_box) } };
}

void ShopSystem::SetSaveDataFromFirestore(const Json& data)
{
    // Without an object there is no copy to take over, and the local shelves stay.
    if (!data.isObject())
        return;
    // The day comes along with its goods: if it is over, the next TryRefreshAllData replaces them.
    m_lastRefresh = SaveUtils::Ticks(DateText::Read(data["lastRefreshDateTime"]));
    m_daily = packsOf(data["dailyPackDataList"]);
    m_discount = packsOf(data["discountPackDataList"]);
    m_box = packsOf(data["boxPackDataList"]);
    // These aren't in the copy, so the local ones are cleared. FillEmptyShelves and
    // RefreshPersonalShopData, which InitSystem calls, fill them again.
    m_orders = {};
    m_boughtForOrders = {};
    m_personal = {};
    m_baskets = {};
}
