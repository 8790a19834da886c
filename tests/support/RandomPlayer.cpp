/*
 * Plays one random move at a time and works out how the player's holdings should change by it.
 * Play() picks the move, the board's rules carry it out, and Balance() turns the events they
 * report into a sum; the moves add prices and gains that the events don't tell. A test can thus
 * compare Holdings::Now() after a move with the holdings before it plus the sum returned. The last
 * question asked and the last item sold are remembered from one move to another, so that later
 * moves can come back to them.
 */
#include "tests/support/RandomPlayer.h"
#include "engine/run/Clock.h"
#include "engine/run/Random.h"
#include "game/board/model/RewardBoxManager.h"
#include "game/board/model/StoreManager.h"
#include "game/items/MergeItemChain.h"
#include "game/shell/wallet/Currencies.h"
#include "game/shell/wallet/MergeTwoSystem.h"

static Currencies& wallet() { return Currencies::Instance(); }

template <class List> static auto anyOf(const List& list)
{
    // An empty list gives a default value: a null pointer or an empty string, which the callers
    // test for.
    return list.isEmpty() ? typename List::value_type() : list[chance().below(int(list.size()))];
}

Holdings Holdings::Now()
{
    const auto& board = *MergeMapData::Open();
    // The bag, the bubbles and the reward boxes count like the board itself. So an item that
    // merely moves from one of these to another leaves the number as it was.
    qsizetype items = board.Items().size() + board.storePackList.size() + board.topStorePackList.size()
        + board.bubbleDataList.size();
    const Json boxes = RewardBoxManager::Instance().GetSaveDataToFirestore();
    for (const auto& [type, gifts] : boxes.object())
        items += gifts.array().size();
    return { int(items), wallet().Coins(), wallet().Gems(), wallet().Energy() };
}

Holdings& Holdings::operator+=(const Holdings& more)
{
    items += more.items;
    coins += more.coins;
    gems += more.gems;
    energy += more.energy;
    return *this;
}

void PrintTo(const Holdings& all, std::ostream* to)
{
    *to << all.items << " items, " << all.coins << " coins, " << all.gems << " gems, " << all.energy << " energy";
}

// What has come, less what has gone for good. Refills the energy when it has run out.
Holdings RandomPlayer::Balance(const BoardEvents& events)
{
    Holdings sum;
    for (const auto& [kind, item, other] : events) {
        ++seen[kind];
        switch (kind) {
        case BoardEvent::Merged:
        case BoardEvent::Made:
        case BoardEvent::Thrown:
        case BoardEvent::Bubble:
        case BoardEvent::ToBag:
            ++sum.items;
            break;
        case BoardEvent::Gone:
        case BoardEvent::UsedUp:
        case BoardEvent::Eaten:
            --sum.items;
            break;
        // The refill goes into the wallet and into the sum alike, or the two would differ by 100.
        case BoardEvent::NoEnergy:
            wallet().Add(CurrencyID::Energy, 100, "test");
            sum.energy += 100;
            break;
        case BoardEvent::Asks:
            m_asked = { item, other };
            // The answer has events of its own, which may hold another question; hence the call of
            // itself. The question stays in m_asked even when it is answered here, so Play() may
            // answer it again.
            if (chance().below(4)) // one question in four is answered later, or never
                sum += Balance(BoardRules::UseTool(item, other));
            break;
        default:
            break;
        }
    }
    return sum;
}

// Coins and the like give what they are worth; what a producer throws out costs energy.
Holdings RandomPlayer::Tap(const MergeItemPtr& item)
{
    const auto& definition = item->Definition;
    const auto& gift = definition.Strength;
    // Read before the tap, so that the price goes by the setting under which the tap was made.
    const bool isDouble = definition.CanUseDoubleEnergy() && MergeTwoSystem::Instance().DoubleEnergyType();
    const auto events = BoardRules::Tap(item);
    Holdings sum = Balance(events);
    for (const auto& [kind, made, from] : events)
        if (kind == BoardEvent::Thrown && definition.NeedEnergy) // with double energy, an item from level 2 on costs 2
            sum.energy -= isDouble && MergeItemChain::GetBeforeChainItem(&made->Definition) ? 2 : 1;
        else if (kind == BoardEvent::Gone) {
            // Balance() has already taken off the item; here comes what it was worth. Coins worth
            // 5 give -1 item and +5 coins.
            sum.coins += gift.IsRewardCoins() ? gift.num : 0;
            sum.gems += gift.IsRewardGems() ? gift.num : 0;
            sum.energy += gift.IsRewardEnergy() ? gift.num : 0;
        }
    return sum;
}

// Energy grows, and some producers work by themselves, for energy if there is any.
Holdings RandomPlayer::LetTimePass(int seconds)
{
    // The energy is followed by hand: with 3 before, 5 after regrowing and two items thrown by
    // producers outside bubbles that need energy, 5 - 2 = 3 are left, and the sum says 0. At 0 a
    // producer still throws, but takes nothing off.
    const int before = wallet().Energy();
    clocks().device.set(clocks().device.now() + seconds * 1000);
    // Both clocks have to show the same time before the energy is refreshed and the board ticks.
    clocks().server.set(clocks().device.now());
    wallet().RefreshEnergyValue();
    int energy = wallet().Energy();
    const auto events = BoardRules::Tick();
    for (const auto& [kind, made, from] : events)
        if (kind == BoardEvent::Thrown && !from->IsInBubble && from->Definition.NeedEnergy && energy > 0)
            --energy;
    Holdings sum = Balance(events);
    sum.energy = energy - before;
    return sum;
}

Holdings RandomPlayer::Pay(int gems, const std::function<BoardEvents()>& forWhat)
{
    // Without enough gems nothing is done and nothing changes. A price of 0 doesn't touch the
    // wallet, but the move is still made.
    if (gems && !wallet().Spend(CurrencyID::Gems, gems, "test"))
        return {};
    Holdings sum = Balance(forWhat());
    sum.gems -= gems;
    return sum;
}

Holdings RandomPlayer::Play()
{
    auto& board = *MergeMapData::Open();
    const auto item = anyOf(board.Items().items());
    const auto stored = anyOf(board.storePackList.items() + board.topStorePackList.items());
    // The numbers are per cent: 0 to 33 tap, and 70 to 99, which have no case, drag. The default
    // stands first so that it can fall through to the tap when no partner is found.
    switch (const int what = chance().below(100)) {
    default: { // drags an item onto one that it belongs to, or taps it
        if (!item)
            return {};
        // Returns at the first partner, so the loop doesn't go on over a board that the drop has
        // changed.
        for (const auto& other : board.Items())
            if (other != item
                && (other->PrefabName() == item->PrefabName() || other->curSwallowItemDic.contains(item->PrefabName())))
                return Balance(BoardRules::Drop(item, other->GridPos));
        [[fallthrough]];
    }
    case 0 ... 33:
        return item ? Tap(item) : Holdings();
    case 34:
        MergeTwoSystem::Instance().SetDoubleEnergy(chance().below(2));
        return {};
    case 35: { // a gift: what a hungry item wants, or an item of any kind
        QString gift = item && item->canSwallow ? anyOf(item->curSwallowItemDic.keys()) : "";
        // The draw goes one past bag, and that extra number is turned into nocdbuff.
        auto kind = MergeItemDefinition::MergeItemCategoryType(chance().below(MergeItemDefinition::bag + 2));
        if (kind > MergeItemDefinition::bag)
            kind = MergeItemDefinition::nocdbuff;
        if (const auto some = MergeItemDefinition::OfCategory(kind); gift.isEmpty() && !some.isEmpty())
            gift = anyOf(some)->PrefabName;
        RewardBoxManager::Instance().AddRewardItem(board.levelType, { gift, 1 });
        // One item more if there was a gift, otherwise 0.
        return { !gift.isEmpty() };
    }
    case 36 ... 40:
        // Columns 0 to 8 and rows 0 to 9: one further on each side than the 1 to 7 and 1 to 8 used
        // for drops from the bag below.
        return item ? Balance(BoardRules::Drop(item, { chance().below(9), chance().below(10) })) : Holdings();
    case 41 ... 45:
        return item ? Balance(BoardRules::Drop(item, anyOf(board.Items().items())->GridPos)) : Holdings();
    case 46 ... 47: {
        Holdings sum = item ? Balance(BoardRules::Sell(item)) : Holdings();
        // If the sale is refused, no item goes, so there are no coins to count and m_sold keeps
        // the earlier item.
        if (sum.items) {
            sum.coins += item->Definition.SellValue;
            m_sold = item;
        }
        return sum;
    }
    case 48: { // the sold item may have been bought back already
        Holdings sum = m_sold ? Balance(BoardRules::Revoke(m_sold)) : Holdings();
        if (sum.items)
            sum.coins -= m_sold->Definition.SellValue;
        return sum;
    }
    case 49 ... 50:
        // The place runs from -1 to 5. The sum is dropped because the bag is counted too, but
        // Balance() still notes the events in seen.
        if (item)
            Balance(BoardRules::ToStore(item, chance().below(7) - 1));
        return {};
    case 51 ... 52:
        if (stored)
            Balance(BoardRules::FromStore(stored));
        return {};
    case 53 ... 55: {
        const auto events = stored ? BoardRules::DropFromStore(stored, { 1 + chance().below(7), 1 + chance().below(8) })
                                   : BoardEvents();
        const bool merged
            = std::any_of(events.begin(), events.end(), [](auto& event) { return event.kind == BoardEvent::Merged; });
        return merged ? Balance(events) : Holdings(); // without a merge, only its place has changed
    }
    case 56 ... 57: {
        const QString name = RewardBoxManager::Instance().TrySpawnItem(board.levelType);
        const auto* gift = MergeItemDefinition::Find(name);
        // An unknown or empty name goes to the board's rules like an ordinary item. Going from box
        // to board changes no number.
        if (!gift
            || (gift->CategoryType != MergeItemDefinition::bag
                && gift->CategoryType != MergeItemDefinition::cardpack)) {
            Balance(BoardRules::FromRewardBox(name));
            return {};
        }
        // Bags and packs of cards are opened at once.
        RewardBoxManager::Instance().ReduceRewardItem(board.levelType, { name, 1 });
        return { -1 };
    }
    case 58 ... 59: {
        const auto bubble = anyOf(board.bubbleDataList.items());
        return bubble ? Pay(bubble->Definition.BubbleUnlockCost, [=] { return BoardRules::OpenBubble(bubble); })
                      : Holdings();
    }
    case 60 ... 64:
        // One in five of these waits is ten minutes long, the others a second.
        return LetTimePass(what == 60 ? 600 : 1);
    case 65:
        if (item && item->CanStartOpenDelay())
            item->StartOpenDelay();
        return {};
    case 66 ... 67:
        // The price is taken before the rest is cleared. Clearing reports no events, so the gems
        // are the whole change.
        return item && item->IsInCD() ? Pay(item->GetClearCDCost(),
                   [=] {
                       item->ClearCD();
                       return BoardEvents();
                   })
                                      : Holdings();
    case 68:
        // The items asked about may have moved or gone since the question was put.
        return m_asked.first ? Balance(BoardRules::UseTool(m_asked.first, m_asked.second)) : Holdings();
    case 69: {
        // Read before the unlocking, since afterwards the price may be that of the next place.
        const int price = StoreManager::Instance().NextGridCoins();
        return { .coins = StoreManager::Instance().UnlockStoreGridByCoin() ? -price : 0 };
    }
    }
}
