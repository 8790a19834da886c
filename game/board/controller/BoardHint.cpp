#include "game/board/controller/BoardHint.h"
#include "game/board/model/BoardOrders.h"
#include "game/board/model/StoreManager.h"

using Item = MergeItemDefinition;

// 4: frees an item from its web; 3: merges two free ones; 2: frees an item, but uses one that an order waits for. What
// is lower is no hint.
static int rankOf(const MergeItemData& one, const MergeItemData& other, bool isWanted)
{
    return one.IsLocked && other.IsLocked ? 0 : (one.IsLocked || other.IsLocked ? 2 : 1) + (isWanted ? 0 : 2);
}

// The highest item that a universal one can raise, which merges with anything.
static MergeItemPtr bestFor(const MergeMapData& board)
{
    MergeItemPtr best;
    for (const auto& item : board.Items())
        if (item->CanMerge() && item->Definition.IsCanUseSplitUpAndUniversal()
            && item->Definition.ChainPosition > (best ? best->Definition.ChainPosition : 0))
            best = item;
    return best;
}

static std::optional<BoardHint> forFullBoard(const MergeMapData& board)
{
    const bool hasRoom = board.storePackList.size() < StoreManager::Instance().curMaxStoreGridCount();
    const auto isBetter = [hasRoom](int level, int than) { return hasRoom ? level < than : level > than; };
    MergeItemPtr found;
    for (const auto& item : board.Items()) {
        const bool fits = item->IsFree() && item->Definition.CanMove
            && (item->Definition.CategoryType == Item::consumable) != hasRoom;
        if (fits && (!found || isBetter(item->Definition.Level, found->Definition.Level)))
            found = item;
    }
    if (!found)
        return {};
    return BoardHint { hasRoom ? BoardHint::ToStore : BoardHint::Use, found };
}

static std::optional<BoardHint> bestMerge(const MergeMapData& board)
{
    const auto& items = board.Items().items();
    const auto wanted = BoardOrders::WantedItems(board.levelType);
    std::optional<BoardHint> best;
    int bestRank = 1; // pairs that don't rank higher are no hint
    for (qsizetype i = 0; i < items.size(); ++i)
        for (qsizetype j = i + 1; j < items.size() && bestRank < 4; ++j) {
            const auto &one = items[i], &other = items[j];
            const int rank = one->CanMergeWith(*other) ? rankOf(*one, *other, wanted.contains(one->PrefabName())) : 0;
            if (rank > bestRank) {
                bestRank = rank;
                best = BoardHint { BoardHint::Merge, one, other };
            }
        }
    return best;
}

std::optional<BoardHint> FindHint(const MergeMapData& board)
{
    for (const auto& item : board.Items())
        if (item->Definition.CategoryType == Item::universal && item->IsFree())
            if (const auto other = bestFor(board))
                return BoardHint { BoardHint::Merge, item, other };
    if (const auto merge = bestMerge(board))
        return merge;
    const bool isFull = !board.TryGetNearEmptyGrid({ 1, 1 });
    return isFull && board.levelType == MergeLevelType::mainLine ? forFullBoard(board) : std::nullopt;
}
