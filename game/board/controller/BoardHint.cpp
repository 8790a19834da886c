#include "game/board/controller/BoardHint.h"
#include "game/board/model/BoardOrders.h"
#include "game/board/model/StoreManager.h"

using Item = MergeItemDefinition;

// One that frees another comes first; what orders wait for is left alone as long as there is anything else.
static int rankOf(const MergeItemData& one, const MergeItemData& other, bool isWanted)
{
    return one.IsLocked && other.IsLocked ? 0 : (one.IsLocked || other.IsLocked ? 2 : 1) + (isWanted ? 0 : 2);
}

// It raises the best item that it fits.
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
    MergeItemPtr found;
    for (const auto& item : board.Items()) {
        const bool fits = item->IsFree() && item->Definition.CanMove
            && (item->Definition.CategoryType == Item::consumable) != hasRoom;
        const int better = !found ? 1 : item->Definition.Level - found->Definition.Level;
        if (fits && (hasRoom && found ? better < 0 : better > 0))
            found = item;
    }
    if (!found)
        return {};
    return BoardHint { hasRoom ? BoardHint::ToStore : BoardHint::Use, found };
}

std::optional<BoardHint> FindHint(const MergeMapData& board)
{
    const auto& items = board.Items().items();
    const auto wanted = BoardOrders::WantedItems(board.levelType);
    int bestRank = 0;
    BoardHint best { BoardHint::Merge, nullptr };
    for (qsizetype i = 0; i < items.size(); ++i) {
        const auto& item = items[i];
        if (item->Definition.CategoryType == Item::universal)
            if (const auto other = bestFor(board); other && item->IsFree())
                return BoardHint { BoardHint::Merge, item, other };
        for (qsizetype j = i + 1; j < items.size() && bestRank < 4; ++j)
            if (item->CanMergeWith(*items[j])) {
                const int rank = rankOf(*item, *items[j], wanted.contains(item->PrefabName()));
                if (rank > bestRank) {
                    bestRank = rank;
                    best = { BoardHint::Merge, item, items[j] };
                }
            }
    }
    if (bestRank >= 2)
        return best;
    const bool isFull = !board.TryGetNearEmptyGrid({ 1, 1 });
    return isFull && board.levelType == MergeLevelType::mainLine ? forFullBoard(board) : std::nullopt;
}
