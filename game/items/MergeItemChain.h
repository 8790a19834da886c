// Items that become each other by merging, from level 1 on: a flour bag, a loaf, a cake, …
#pragma once
#include <QList>
#include <array>

class MergeItemDefinition;

class MergeItemChain {
public:
    static constexpr int k_MAX_CHAIN_PLANNED_FOR = 18;

    static void Clear();
    static const MergeItemChain* AddToChain(const MergeItemDefinition* item); // null: no place for this level
    static const MergeItemChain* Find(const QString& chainID);                // null: no such chain

    // The items one level below and above; null: there is none.
    static const MergeItemDefinition* GetBeforeChainItem(const MergeItemDefinition* item);
    static const MergeItemDefinition* GetAfterChainItem(const MergeItemDefinition* item);
    const MergeItemDefinition* At(int position) const; // `position` counts from 1
    QList<const MergeItemDefinition*> Items() const;
    int ChainSize() const { return int(Items().size()); }

private:
    std::array<const MergeItemDefinition*, k_MAX_CHAIN_PLANNED_FOR> m_items {};
};
