/*
 * Plays main-line levels from the first order to the last chest and measures taps, drags, energy,
 * rest and days. PlayLevel hands in what it can, gathers in m_wanted what the open orders still
 * ask for, and lets Look compare that with the board. Then it makes one move and starts over,
 * because m_held and m_useful are a snapshot that a move makes stale. Moves go through Tap or
 * Drag, which count them and let a second pass. Only when there is nothing to do does the player
 * wait for the producers.
 */
#include "tests/support/OrderPlayer.h"
#include "engine/run/Clock.h"
#include "engine/run/Loop.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/board/model/RewardBoxManager.h"
#include "game/board/model/StoreManager.h"
#include "game/items/MergeItemChain.h"
#include "game/mainline/orders/TaskGoalsDefinition.h"
#include "game/shell/wallet/Currencies.h"
#include "ui/panels/UISystem.h"

using Item = MergeItemDefinition;

static MergeMapData& board() { return *MergeMapData::Open(); }
static const QList<MergeItemPtr> items() { return board().Items().items(); } // as they are now: they change meanwhile

// Notes what is on the board, and up to which level each chain's goods are worth merging.
void OrderPlayer::Look()
{
    // Only free items count as held. m_useful gets the highest level that is lacking in a chain:
    // if levels 3 and 5 are both missing, goods are merged up to 5. A chain that lacks nothing has
    // no entry.
    m_held.clear();
    for (const auto& item : items())
        m_held[item->PrefabName()] += item->IsFree();
    m_useful.clear();
    for (const auto& [name, count] : m_wanted.toStdMap())
        if (const auto* item = Item::Find(name); m_held.value(name) < count)
            m_useful[item->ChainObj] = std::max(m_useful.value(item->ChainObj), item->Level);
}

// Negative when orders ask for more than is held.
int OrderPlayer::Spare(const QString& name) const { return m_held.value(name) - m_wanted.value(name); }

void OrderPlayer::Touch()
{
    // Patience is the longest row of touches without an order handed in; PlayLevel sets m_touches
    // back to 0 at each one.
    m_level.patience = std::max(m_level.patience, ++m_touches);
    Pass(1);
}

BoardEvents OrderPlayer::Tap(const BoardEvents& events)
{
    // The caller has already carried out the move to get these events, so the clock goes on only
    // after it. The same holds for Drag.
    ++m_level.taps;
    Touch();
    return events;
}

BoardEvents OrderPlayer::Drag(const BoardEvents& events)
{
    ++m_level.drags;
    Touch();
    return events;
}

// Merges goods only up to the level that an order wants. `anything`: whatever fits, when the board is full.
bool OrderPlayer::Merge(bool anything)
{
    // Levels below the wanted one are merged, but never the wanted one itself, which would turn it
    // into something else. A chain without an entry in m_useful gives 0.
    const auto isUseful = [&](const Item& item) {
        return anything || item.ItemId >= 200000 || item.Level < m_useful.value(item.ChainObj);
    };
    // A free partner is used up as well, so two must be spare; for one that isn't free, a single
    // spare item is enough.
    for (const auto& item : items())
        if (item->IsFree() && item->CanMerge() && Spare(item->PrefabName()) > 0 && isUseful(item->Definition))
            for (const auto& other : items())
                if (item != other && &item->Definition == &other->Definition && other->CanMerge()
                    && Spare(item->PrefabName()) >= (other->IsFree() ? 2 : 1)) {
                    Drag(BoardRules::Drop(item, other->GridPos));
                    return true;
                }
    return false;
}

// Taps coins, energy and chests.
bool OrderPlayer::Use()
{
    for (const auto& item : items()) {
        // Starting the delay takes no touch and doesn't end the search.
        if (item->CanStartOpenDelay())
            item->StartOpenDelay();
        const auto kind = item->Definition.CategoryType;
        // A chest throws items out, so it is left alone until there is a free cell; consumables
        // need none.
        const bool isChest
            = kind == Item::finiteContainer && item->CanSpawnItem() && board().TryGetNearEmptyGrid({ 4, 4 });
        if (item->IsFree() && (kind == Item::consumable || isChest)) {
            Tap(BoardRules::Tap(item));
            return true;
        }
    }
    return false;
}

// Taps an hourglass. False: there is none, or no producer rests.
bool OrderPlayer::SkipRest()
{
    for (const auto& item : items())
        if (item->IsFree() && item->Definition.CategoryType == Item::timeBoster) {
            // The tap is counted even if nothing comes of it, and PlayLevel then goes on to wait.
            const auto events = Tap(BoardRules::Tap(item));
            return !events.isEmpty() && events[0].kind != BoardEvent::Waits;
        }
    return false;
}

// Takes an item out of the reward box. Guests and tools are dropped: this player doesn't use them.
bool OrderPlayer::Unpack()
{
    auto& box = RewardBoxManager::Instance();
    const QString name = box.TrySpawnItem(MergeLevelType::mainLine);
    const auto* item = Item::Find(name);
    // Ends here if the box gives no known item or the board has no free cell. The second holds
    // even for items that would only be dropped.
    if (!item || !board().TryGetNearEmptyGrid({ 1, 1 }))
        return false;
    const QList plain { Item::simple, Item::container, Item::consumable, Item::timeBoster, Item::finiteContainer };
    if (plain.contains(item->CategoryType) && !name.startsWith("UniversalPrefb"))
        Tap(BoardRules::FromRewardBox(name));
    else
        box.ReduceRewardItem(MergeLevelType::mainLine, { name, 1 });
    return true;
}

// The best producer of what is missing, first for the order that lacks least.
MergeItemPtr OrderPlayer::ProducerOfMissing() const
{
    // The lack counts in items of the lowest size, since each level takes two of the one below:
    // one missing item of level 3 weighs 8, two of level 4 weigh 32. A multimap keeps orders that
    // lack equally much.
    std::multimap<int, QStringList> orders; // what each order lacks, sorted by how much that is
    for (const auto& order : TaskGoalsManager::Instance().Open(MergeLevelType::mainLine)) {
        int lack = 0;
        QStringList missing;
        for (const auto& item : order.needItemList)
            if (const int count = item.num - m_held.value(item.name); count > 0) {
                lack += count << Item::Find(item.name)->Level;
                missing << item.name;
            }
        orders.emplace(lack, missing);
    }
    // If no producer is ready for the first order, the next one gets its turn. Within an order the
    // producer of the highest level wins.
    for (const auto& [_, missing] : orders) {
        MergeItemPtr best;
        for (const auto& item : items())
            if (const auto& what = item->Definition; what.CategoryType == Item::container && item->IsFree()
                && item->CanSpawnItem() && (!best || what.Level > best->Definition.Level)
                && std::any_of(missing.begin(), missing.end(), [&](auto& name) {
                       return m_held.value(name) < m_wanted.value(name)
                           && Item::Find(name)->originList.contains(what.ChainObj->At(4)->PrefabName);
                   }))
                best = item;
        if (best)
            return best;
    }
    return {};
}

bool OrderPlayer::TapForMissing()
{
    const auto best = ProducerOfMissing();
    if (!best)
        return false;
    // A tap may bring trouble instead of goods. It is dealt with here and the producer isn't
    // tapped again: the true below starts a new round, which looks at the board afresh.
    for (const auto& event : Tap(BoardRules::Tap(best)))
        if (event.kind == BoardEvent::NoEnergy)
            FindEnergy();
        else if (event.kind == BoardEvent::NoRoom)
            MakeRoom();
        else if (event.kind == BoardEvent::Thrown)
            ++m_level.energy;
    return true;
}

// Old producers go into the storage, which grows for coins, and old goods are sold.
void OrderPlayer::MakeRoom()
{
    // At level index 50, whatever belongs to level 30 or earlier is old.
    const auto isOld = [](const MergeItemPtr& item) {
        return std::max(item->Definition.OutputChainLevel, item->Definition.ContainerChainLevel)
            <= TaskGoalsManager::Instance().curLevelIndex() - 20;
    };
    // The smallest tuple goes first: old before new, then chains that no order needs, then the
    // lowest price.
    const auto value = [&](const MergeItemPtr& item) {
        return std::tuple(!isOld(item), m_useful.contains(item->Definition.ChainObj), item->Definition.SellValue);
    };
    MergeItemPtr least;
    for (const auto& item : items()) {
        if (!item->IsFree() || Spare(item->PrefabName()) <= 0)
            continue;
        if (isOld(item) && item->Definition.CategoryType == Item::container) {
            // The place is bought before the item moves. If it still doesn't go into the storage,
            // it remains a candidate for sale.
            if (board().storePackList.size() >= StoreManager::Instance().curMaxStoreGridCount())
                StoreManager::Instance().UnlockStoreGridByCoin();
            if (Drag(BoardRules::ToStore(item))[0].kind == BoardEvent::Gone)
                return;
        }
        // What has no price can't be sold, so it is never chosen.
        if (item->Definition.SellValue > 0 && (!least || value(item) < value(least)))
            least = item;
    }
    if (least && isOld(least))
        Tap(BoardRules::Sell(least));
    else if (!Merge(true) && least)
        Tap(BoardRules::Sell(least));
    else if (!least)
        throw std::logic_error("the board is full of what is wanted");
}

void OrderPlayer::Pass(int seconds)
{
    // Waking time grows here for touches and waits alike, and decides in FindEnergy when the night
    // comes.
    m_level.days += seconds / 86400.;
    m_awake += seconds;
    clocks().device.set(clocks().device.now() + seconds * 1000);
    clocks().server.set(clocks().device.now());
    Currencies::Instance().RefreshEnergyValue();
    BoardRules::Tick();
}

void OrderPlayer::FindEnergy()
{
    // A refill takes no time. The flag forbids two in a row: when energy runs out again, the
    // player waits first, even if refills are left.
    if (m_refills > 0 && !m_hasRefilled) {
        --m_refills;
        m_hasRefilled = true;
        Currencies::Instance().Add(CurrencyID::Energy, 100, "test");
        return;
    }
    m_hasRefilled = false;
    // A wait is 12000 seconds, or 3 hours and 20 minutes, so after at most three of them the ten
    // hours are over and the player sleeps.
    if (m_awake < 10 * 3600)
        Pass(100 * 120);
    else {
        // Pass adds the night to m_awake too, so the reset to 0 has to come after it.
        Pass(11 * 3600);
        ++m_level.nights;
        m_awake = 0;
        m_refills = m_refillsOfADay;
    }
}

OrderPlayer::Level OrderPlayer::PlayLevel()
{
    auto& line = TaskGoalsManager::Instance();
    // Only the measurements start anew. Waking time, refills and the row of touches run on from
    // the level before.
    m_level = {};
    while (!line.CanCompleteLevel()) {
        m_wanted.clear();
        // Goes over a copy, as handing in an order may change the list.
        for (const auto& id : QStringList(line.leftTaskIdList())) {
            if (line.CompleteTask(id)) {
                ++m_level.taps;
                m_touches = 0;
            } else
                for (const auto& item : TaskGoalsDefinition::Find(id)->needItemList)
                    m_wanted[item.name] += item.num;
        }
        // Runs before Look, so that whatever it does to the board is seen in this round.
        if (between)
            between();
        Look();
        // The first move that succeeds ends the round. Producers come late, because they cost
        // energy and fill the board, and they aren't tapped once the level can be completed.
        if (!Use() && !Merge(false) && !Unpack() && !line.CanCompleteLevel() && !TapForMissing() && !SkipRest()) {
            Pass(10); // all producers rest
            m_level.rest += 10;
        }
    }
    line.CompleteLevel();
    loop().run(1);
    UISystem::Instance().HideUI("UIPanel_ShowRewards"); // what lies in it is the player's all the same
    loop().run(1);
    // Each call opens one chest at most by its result, so this goes on until neither kind is left;
    // star chests come first.
    for (; line.OpenStarChest() || line.OpenLevelChest();) {}
    return m_level;
}
