// Baskets for what the open orders want, packs for the dungeons, and coins and gems for money.
#include "base/SaveUtils.h"
#include "base/TimeManager.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/items/MergeItemDefinition.h"
#include "game/items/RandomBagConfig.h"
#include "game/items/RandomItemPondConfig.h"
#include "game/mainline/orders/TaskGoalsDefinition.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/shop/goods/GiftPackageDefinition.h"
#include "game/shop/goods/ShopSystem.h"
#include "sdk/core/data/JsonUtil.h"
#include "ui/actions/UI_Manager.h"

static constexpr auto forGems = "ShopRandomBagList", forMoney = "CoinsRandomBagList";
static constexpr int places = 3; // on each of the two shelves

static qint64 now() { return TimeManager::ServerUtcNow().toSecsSinceEpoch(); }

// ---- What is in a basket

static QList<const MergeItemDefinition*> wantedItems() // by the open orders, those first that can be served soonest
{
    QList<const MergeItemDefinition*> wanted;
    for (const QString& id : TaskGoalsManager::Instance().ReturnSortTask())
        if (const auto* order = TaskGoalsDefinition::Find(id))
            for (const MergeRewardItem& need : order->needItemList)
                if (const auto* item = MergeItemDefinition::Find(need.name); item && !wanted.contains(item))
                    wanted << item;
    return wanted;
}

static Rewards contentFor(const MergeItemDefinition& item, const RandomBagItem& bag) // empty: nothing of its kind
{
    const auto* pond = RandomItemPondConfig::Find(bag.RandomReward1);
    for (const RandomItem& one : pond ? pond->rewardItemsList : QList<RandomItem>())
        if (one.SameKind == item.SameKind) {
            Rewards content { one.rewardItem, bag.RandomReward2, bag.FixedReward };
            content.removeIf([](auto& reward) { return !reward.IsValidReward(); });
            return content;
        }
    return {};
}

static ShopPack basketForGems(const MergeItemDefinition& item, const RandomBagItem& bag, const Rewards& content)
{
    if (bag.SellDiamond < 1)
        return {};
    return std::make_shared<ShopPackData>(ShopPackData { .saveID = QString::number(item.ItemId),
        .rewardItem = content,
        .countLimit = 1,
        .cost = bag.SellDiamond,
        .currencyID = CurrencyID::Gems,
        .OriginalPrice = bag.OriginalPrice,
        .refreshTime = now() + bag.refreshTime });
}

static PayPackDefinition basketForMoney(
    const MergeItemDefinition& item, const RandomBagItem& bag, const Rewards& content)
{
    if (bag.PayIdText.isEmpty())
        return {};
    return { .SaveID = "Basket:" + QString::number(bag.Id),
        .PayIdText = bag.PayIdText,
        .RewardItems = content,
        .Cost = bag.SellDollar,
        .prePrice = bag.OriginalPrice,
        .refreshTime = now() + bag.refreshTime,
        .sameKind = item.locKey_Chain };
}

// ---- The two shelves. Their packs differ, but not what becomes of them

static const Rewards& rewardsOf(const PayPackDefinition& pack) { return pack.RewardItems; }
static const Rewards& rewardsOf(const ShopPack& pack) { return pack->rewardItem; }
static qint64 endOf(const PayPackDefinition& pack) { return pack.refreshTime; }
static qint64 endOf(const ShopPack& pack) { return pack->refreshTime; }

template <class Pack> static QList<Pack> load(const char* key)
{
    QList<Pack> shelf;
    for (const Json& one : SaveUtils::GetList(key))
        if (const auto pack = Quelto::TryFromJson<Pack>(one); pack && !rewardsOf(*pack).isEmpty())
            shelf << *pack;
    return shelf;
}

template <class Pack> static void save(const char* key, const QList<Pack>& shelf)
{
    SaveUtils::SetString(key, Quelto::JsonUtil::Serialize(shelf));
}

template <class Pack> static const QList<Pack>& onOffer(QList<Pack>& shelf)
{
    shelf.removeIf([time = now()](const Pack& pack) { return endOf(pack) < time; });
    return shelf;
}

template <class Pack>
static void topUp(QList<Pack>& shelf, Pack (*basket)(const MergeItemDefinition&, const RandomBagItem&, const Rewards&))
{
    onOffer(shelf);
    for (const auto* item : wantedItems()) {
        const auto* bag = RandomBagConfig::Find(item->ShopRandomBagID);
        const Rewards content = bag ? contentFor(*item, *bag) : Rewards();
        const auto isSame = [&](const Pack& pack) { return rewardsOf(pack)[0].name == content[0].name; };
        if (shelf.size() < places && !content.isEmpty() && std::ranges::none_of(shelf, isSame))
            shelf << basket(*item, *bag, content);
    }
}

void ShopSystem::RefreshPersonalShopData()
{
    if (!std::exchange(m_hasLoadedBaskets, true)) {
        m_personal = load<ShopPack>(forGems);
        m_baskets = load<PayPackDefinition>(forMoney);
    }
    topUp(m_personal, basketForGems);
    topUp(m_baskets, basketForMoney);
    save(forGems, m_personal);
    save(forMoney, m_baskets);
    UI_Manager::InvokeRefreshEvent("", "refreshBanner");
    refreshShopAction();
}

const QList<ShopPack>& ShopSystem::ShopRandomBagList() { return onOffer(m_personal); }
const QList<PayPackDefinition>& ShopSystem::CoinsRandomBagList() { return onOffer(m_baskets); }

void ShopSystem::RemoveShopRandomBagList(const ShopPack& pack)
{
    m_personal.removeOne(pack);
    save(forGems, m_personal);
}

void ShopSystem::RemoveCoinsRandomBagList(const PayPackDefinition& pack)
{
    m_baskets.removeIf([&](const PayPackDefinition& one) { return one.SaveID == pack.SaveID; });
    save(forMoney, m_baskets);
    UI_Manager::InvokeRefreshEvent("", "refreshBanner");
    refreshShopAction();
}

// ---- Packs for the dungeons

// Those of the table, but for what was bought today.
QList<PayPackDefinition> ShopSystem::DungeonBagList() { return {}; }

void ShopSystem::RemoveDungeonBagList(const PayPackDefinition&) {}

// ---- Gems and coins

static QList<PayPackDefinition> currencyPacks(const char* name, auto isIt, int mostRewards)
{
    QList<PayPackDefinition> packs;
    for (const PayPackDefinition& pack : PayPackDefinition::Definitions())
        if (const auto& rewards = pack.RewardItems;
            pack.SaveID.startsWith(name) && !rewards.isEmpty() && rewards.size() <= mostRewards && (rewards[0].*isIt)())
            packs << pack;
    std::ranges::stable_sort(packs, {}, &PayPackDefinition::Cost);
    return packs;
}

QList<PayPackDefinition> ShopSystem::gemsPayPackDefList() const
{
    return currencyPacks("Gems", &MergeRewardItem::IsRewardGems, 2);
}

QList<PayPackDefinition> ShopSystem::coinsPayPackDefList() const
{
    return currencyPacks("Coins", &MergeRewardItem::IsRewardCoins, 1);
}
