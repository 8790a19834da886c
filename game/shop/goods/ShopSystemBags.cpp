// Baskets with items for open orders, packs for expeditions, and coins and gems for money.
#include "base/ExtensionTool.h"
#include "base/TimeManager.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/items/MergeItemDefinition.h"
#include "game/items/RandomBagConfig.h"
#include "game/items/RandomItemPondConfig.h"
#include "game/mainline/orders/TaskGoalsDefinition.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/shell/GameManager.h"
#include "game/shop/goods/GiftPackageDefinition.h"
#include "game/shop/goods/ShopSystem.h"
#include "ui/actions/UI_Manager.h"

static constexpr int places = 3;                     // baskets, on each of the two shelves
static constexpr int firstForMoney = 4;              // the main line's level from which baskets are sold for money, too
static constexpr qint64 longest = 30 * 24 * 60 * 60; // seconds; longer offers were made while the clock was ahead

// Whole seconds by the server's clock. The `refreshTime` of baskets and expedition packs is in the
// same unit, so the two can be compared directly.
static qint64 now() { return TimeManager::ServerUtcNow().toSecsSinceEpoch(); }

// ---- What is in a basket, and the basket itself

// What the open orders want, in their order; of each kind of item only the largest.
static QList<const MergeItemDefinition*> wantedItems()
{
    // The list keeps the order in which the kinds were first met. If one order wants level 3 of a
    // kind and a later one level 5, the single entry becomes level 5 but stays in its earlier
    // place, and so keeps its turn in `topUp`.
    QList<const MergeItemDefinition*> wanted;
    const auto add = [&](const MergeItemDefinition* item) {
        const auto same = std::ranges::find(wanted, item->SameKind, &MergeItemDefinition::SameKind);
        if (same == wanted.end())
            wanted << item;
        else if ((*same)->ChainPosition < item->ChainPosition)
            *same = item;
    };
    // An order without a definition, or a needed item without one, is passed over, so the result
    // holds no null pointers.
    for (const QString& id : TaskGoalsManager::Instance().leftTaskIdList())
        if (const auto* order = TaskGoalsDefinition::Find(id))
            for (const MergeRewardItem& need : order->needItemList)
                if (const auto* item = MergeItemDefinition::Find(need.name))
                    add(item);
    return wanted;
}

// What is in the basket: the wanted item, or the largest one that it can be merged from, and some extras. Empty: there
// is no such item.
static Rewards contentFor(const MergeItemDefinition& wanted, const RandomBagItem& bag)
{
    const auto* pond = RandomItemPondConfig::Find(bag.RandomReward1);
    // An unknown item counts as INT_MAX, which is above the wanted level, so the filter below
    // throws it out instead of choosing it as the largest.
    const auto levelOf = [](const RandomItem& one) {
        const auto* item = MergeItemDefinition::Find(one.rewardItem.name);
        return item ? item->ChainPosition : INT_MAX;
    };
    // A copy, since the rows that don't fit are removed from it and the table must stay whole.
    // Without a pond it is empty, and so is the basket.
    auto useful = pond ? pond->rewardItemsList : QList<RandomItem>();
    useful.removeIf(
        [&](const RandomItem& one) { return one.SameKind != wanted.SameKind || levelOf(one) > wanted.ChainPosition; });
    if (useful.isEmpty())
        return {};
    // The item for the order goes first, because `topUp` tells a basket's kind by its first
    // reward. If level 6 is wanted and the pond has levels 2, 4 and 7 of that kind, 7 has been
    // removed and 4 is taken.
    Rewards content { std::ranges::max_element(useful, {}, levelOf)->rewardItem, bag.RandomReward2, bag.FixedReward };
    content.removeIf([](auto& reward) { return !reward.IsValidReward(); });
    // If the content can't be given as a whole, there is no basket at all, rather than one with a
    // part of it.
    return GameManager::Instance().CanGive(content) ? content : Rewards();
}

// The result is a list so that a bag without a price in gems can add nothing: `topUp` then leaves
// the place free for the next wanted item.
static QList<ShopPack> basketForGems(const MergeItemDefinition& item, const RandomBagItem& bag, const Rewards& content)
{
    if (bag.SellDiamond < 1)
        return {};
    return { std::make_shared<ShopPackData>(ShopPackData { .saveID = QString::number(item.ItemId),
        .rewardItem = content,
        .countLimit = 1,
        .cost = bag.SellDiamond,
        .currencyID = CurrencyID::Gems,
        .refreshTime = now() + bag.refreshTime }) };
}

// The item isn't used here, but the parameter must stay: `topUp` takes both basket functions
// through one pointer type. The SaveID comes from the bag, so two baskets made from it at
// different times share it and differ by `refreshTime`.
static QList<PayPackDefinition> basketForMoney(
    const MergeItemDefinition&, const RandomBagItem& bag, const Rewards& content)
{
    if (bag.PayIdText.isEmpty())
        return {};
    return { { .SaveID = "Basket:" + QString::number(bag.Id),
        .PayIdText = bag.PayIdText,
        .RewardItems = content,
        .Cost = bag.SellDollar,
        .prePrice = bag.OriginalPrice,
        .refreshTime = now() + bag.refreshTime } };
}

// ---- The two shelves for baskets: one for gems, one for money

static const Rewards& rewardsOf(const PayPackDefinition& pack) { return pack.RewardItems; }
// A basket for gems is held by a shared pointer and one for money by value. These overloads hide
// that from the templates below.
static const Rewards& rewardsOf(const ShopPack& pack) { return pack->rewardItem; }
static qint64 endOf(const PayPackDefinition& pack) { return pack.refreshTime; }
static qint64 endOf(const ShopPack& pack) { return pack->refreshTime; }

// Even a look at a shelf drops what has ended, and the shelf is written only if something went.
// With `time` at 1000, an end of 999 goes and 1000 stays. 2593000, which is `longest` seconds
// ahead, stays too, and 2593001 goes.
template <class Pack> static const QList<Pack>& onOffer(Shelf<Pack>& shelf)
{
    auto packs = shelf.packs();
    if (packs.removeIf([time = now()](const Pack& pack) { return endOf(pack) < time || endOf(pack) > time + longest; }))
        shelf = packs;
    return shelf;
}

template <class Pack>
static void topUp(
    Shelf<Pack>& shelf, QList<Pack> (*basket)(const MergeItemDefinition&, const RandomBagItem&, const Rewards&))
{
    // Work is done on a copy, and the shelf is set once at the end. Baskets still on offer keep
    // their places and ends, even if no order wants their items any more.
    auto packs = onOffer(shelf);
    for (const auto* item : wantedItems()) {
        const auto* bag = RandomBagConfig::Find(item->ShopRandomBagID);
        const Rewards content = bag ? contentFor(*item, *bag) : Rewards();
        // No two baskets may be for the same kind of item. Reading the first reward needs a basket
        // that isn't empty, which the check of `content` below ensures for new ones.
        const auto isSame = [&](const Pack& pack) {
            const auto* other = MergeItemDefinition::Find(rewardsOf(pack)[0].name);
            return other && other->SameKind == item->SameKind;
        };
        // A missing bag has given empty content, so `*bag` is reached only when there is one. With
        // two baskets left, the first wanted item that yields a basket takes the third place and
        // later ones get none.
        if (packs.size() < places && !content.isEmpty() && std::ranges::none_of(packs, isSame))
            packs << basket(*item, *bag, content);
    }
    shelf = packs;
}

void ShopSystem::RefreshPersonalShopData()
{
    // The shelves are filled before the banner and the shop are told to refresh, so that they find
    // the new baskets. Below level 4 the shelf for money isn't topped up.
    topUp(m_personal, basketForGems);
    if (TaskGoalsManager::Instance().curLevelIndex() >= firstForMoney)
        topUp(m_baskets, basketForMoney);
    UI_Manager::InvokeRefreshEvent("", "refreshBanner");
    refreshShopAction();
}

const QList<ShopPack>& ShopSystem::ShopRandomBagList() { return onOffer(m_personal); }
const QList<PayPackDefinition>& ShopSystem::CoinsRandomBagList() { return onOffer(m_baskets); }

void ShopSystem::RemoveCoinsRandomBagList(const PayPackDefinition& pack)
{
    // Both the SaveID and the end must match. If the basket has already gone, nothing is removed,
    // but the banner and the shop are refreshed all the same.
    auto left = m_baskets.packs();
    left.removeIf([&](const PayPackDefinition& one) { // a newer basket of the same kind may lie there by now
        return one.SaveID == pack.SaveID && one.refreshTime == pack.refreshTime;
    });
    m_baskets = left;
    UI_Manager::InvokeRefreshEvent("", "refreshBanner");
    refreshShopAction();
}

// ---- Packs for expeditions, each once a day

static QString boughtUntil(const PayPackDefinition& pack) { return "BoughtUntil_" + pack.SaveID; } // the save key

QList<PayPackDefinition> ShopSystem::DungeonBagList() const
{
    // A board that isn't listed here has no packs: `kind` is then the end of the map and must not
    // be dereferenced, so the condition below tests that first.
    static const QMap<MergeLevelType, GiftPackageType> kinds { { MergeLevelType::dungeon1, GiftPackageType::Dungeon1 },
        { MergeLevelType::dungeon2, GiftPackageType::Dungeon2 },
        { MergeLevelType::dungeon3, GiftPackageType::Dungeon3 } };
    const auto kind = kinds.constFind(MergeLevelManager::Instance().CurrentLevelType());
    QList<PayPackDefinition> packs;
    for (const GiftPackageDefinition& row : GiftPackageDefinition::All()) {
        PayPackDefinition pack = row.Pack();
        // The coming midnight in UTC is both the end of the offer and the mark of a purchase. A
        // pack bought on Monday saves Tuesday's 0:00. On Tuesday the end is Wednesday's 0:00, the
        // two differ, and the pack is back without any reset.
        pack.refreshTime = ExtensionTool::TodayZeroUtcTime().addDays(1).toSecsSinceEpoch();
        pack.MergeLevel = MergeLevelManager::Instance().CurrentLevelType();
        if (kind != kinds.end() && row.GiftType == *kind && !pack.RewardItems.isEmpty()
            && SaveUtils::GetLong(boughtUntil(pack)) != pack.refreshTime)
            packs << pack;
    }
    return packs;
}

void ShopSystem::RemoveDungeonBagList(const PayPackDefinition& pack)
{
    // If the purchase ends after midnight, this still saves the end of the earlier day, so the new
    // day's pack stays on sale.
    SaveUtils::SetLong(boughtUntil(pack), pack.refreshTime); // the end of the day on which the player chose the pack
    refreshShopAction();
}

// ---- Gems and coins

static QList<PayPackDefinition> currencyPacks(const char* name, auto isIt, int mostRewards)
{
    QList<PayPackDefinition> packs;
    // The test for empty rewards must come before `rewards[0]`. Only the first reward has to be
    // the currency; `mostRewards` limits what may come with it.
    for (const PayPackDefinition& pack : PayPackDefinition::Definitions())
        if (const auto& rewards = pack.RewardItems; pack.SaveID.startsWith(name) && !rewards.isEmpty()
            && rewards.size() <= mostRewards && (rewards[0].*isIt)() && GameManager::Instance().CanGive(rewards))
            packs << pack;
    // Cheapest first. Packs of equal cost keep the order of the definitions.
    std::ranges::stable_sort(packs, {}, &PayPackDefinition::Cost);
    return packs;
}

QList<PayPackDefinition> ShopSystem::gemsPayPackDefList() const
{
    // Gems may come with one other reward, while a pack of coins below must hold coins alone.
    return currencyPacks("Gems", &MergeRewardItem::IsRewardGems, 2);
}

QList<PayPackDefinition> ShopSystem::coinsPayPackDefList() const
{
    return currencyPacks("Coins", &MergeRewardItem::IsRewardCoins, 1);
}
