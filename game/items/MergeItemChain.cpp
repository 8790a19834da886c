/*
 * Sorts items into chains, one slot for each level, and finds an item's neighbours by its slot.
 * LoadDefinition() clears the chains and refills them item by item; they hold bare pointers and
 * own no item.
 */
#include "game/items/MergeItemChain.h"
#include "engine/wiring/Single.h"
#include "game/items/MergeItemDefinition.h"

struct Chains : std::map<QString, MergeItemChain> {}; // a map never moves its chains: the items point at them

void MergeItemChain::Clear() { single<Chains>().clear(); }

const MergeItemChain* MergeItemChain::AddToChain(const MergeItemDefinition* item)
{
    if (item->ChainPosition < 1 || item->ChainPosition > k_MAX_CHAIN_PLANNED_FOR) {
        qCritical(
            "The item's place in its chain is wrong (below 1 or above the chain's length): %s. Please mend the table!",
            qPrintable(item->locKey_Name));
        return nullptr;
    }
    // The first item of a chain creates it; a second one with the same level replaces the first in
    // its slot.
    auto& chain = single<Chains>()[item->ChainID()];
    chain.m_items[item->ChainPosition - 1] = item;
    return &chain;
}

const MergeItemChain* MergeItemChain::Find(const QString& chainID)
{
    const auto& all = single<Chains>();
    const auto found = all.find(chainID);
    return found == all.end() ? nullptr : &found->second;
}

const MergeItemDefinition* MergeItemChain::At(int position) const
{
    // Positions 0 and 19 give null, so the neighbours of the first and last level need no check of
    // their own.
    return position >= 1 && position <= k_MAX_CHAIN_PLANNED_FOR ? m_items[position - 1] : nullptr;
}

QList<const MergeItemDefinition*> MergeItemChain::Items() const
{
    // Missing levels are dropped: with only levels 1 and 3 filled, level 3 lies at index 1.
    QList<const MergeItemDefinition*> items(m_items.begin(), m_items.end());
    items.removeAll(nullptr);
    return items;
}

const MergeItemDefinition* MergeItemChain::GetBeforeChainItem(const MergeItemDefinition* item)
{
    return item && item->ChainObj ? item->ChainObj->At(item->ChainPosition - 1) : nullptr;
}

const MergeItemDefinition* MergeItemChain::GetAfterChainItem(const MergeItemDefinition* item)
{
    return item && item->ChainObj ? item->ChainObj->At(item->ChainPosition + 1) : nullptr;
}
