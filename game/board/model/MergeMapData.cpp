/*
 * Keeps a board's items in two places that have to agree: the saved list m_items, and m_byCell,
 * which finds the item on a cell. The constructor sets up the board as it begins; Load and Read
 * may put saved items in their place, after which SortOut builds m_byCell again. From then on
 * items come, move and go through ChangeItemData, which updates both places and the item's own
 * GridPos. The storage, the top store and the bubbles are separate lists without cells.
 */
#include "game/board/model/MergeMapData.h"
#include "base/SaveUtils.h"
#include "game/board/model/MergeActionSystem.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/board/model/RewardBoxManager.h"
#include "game/board/model/StoreManager.h"

// LevelName follows each prefix, which gives a board four saved entries. With another prefix,
// boards that are already saved would no longer be found.
static constexpr const char *itemsKey = "LevelData_", *storeKey = "LevelStoreData_",
                            *topStoreKey = "LevelTopStoreData_", *bubblesKey = "LevelBubbleData_";

static QList<MergeItemPtr> itemsOf(const MapDefinition& map)
{
    QList<MergeItemPtr> items;
    for (const auto& [definition, cell, isLocked, isInBox] : map.items) {
        const auto item = items.emplaceBack(std::make_shared<MergeItemData>(*definition));
        item->GridPos = cell;
        item->IsLocked = isLocked;
        item->IsInBox = isInBox;
        item->charge.totalChargedCount = definition->TotalChargeCount; // producers on a new board are fully charged
    }
    return items;
}

// Members are set in the order of the class, not of this list, so LevelName has to stay declared
// above the lists whose keys use it.
MergeMapData::MergeMapData(const MapDefinition& map)
    : levelType(map.type),
      LevelName(GetLevelNameByLevelType(map.type)),
      Cells(map.cells),
      storePackList(storeKey + LevelName),
      topStorePackList(topStoreKey + LevelName),
      bubbleDataList(bubblesKey + LevelName),
      m_items(itemsKey + LevelName, itemsOf(map))
{
    for (const auto cell : Cells)
        m_hasCell.set(indexOf(cell));
    for (const auto& item : m_items)
        m_byCell[indexOf(item->GridPos)] = item;
}

MergeMapData* MergeMapData::Open() { return MergeLevelManager::Instance().CurrentMapData().get(); }

QList<MergeItemPtr> MergeMapData::ItemsAround(BoardCell cell) const
{
    QList<MergeItemPtr> items;
    for (int y = cell.y - 1; y <= cell.y + 1; ++y)
        for (int x = cell.x - 1; x <= cell.x + 1; ++x)
            if (const auto item = ItemAt({ x, y }); item && !(cell == BoardCell(x, y)))
                items << item;
    return items;
}

void MergeMapData::ChangeItemData(BoardCell cell, MergeItemPtr item)
{
    if (!HasCell(cell))
        return qWarning("The map has no such cell!(%d, %d)", cell.x, cell.y);
    auto& here = m_byCell[indexOf(cell)];
    // An item from another cell of this board leaves its old place first, or it would be listed
    // twice. Has goes by GridPos, so a caller must not set that beforehand. With A on (1, 1) and B
    // on (2, 3), moving A to (2, 3) empties (1, 1) and gives A the place of B in the list. B is
    // then on no cell until a second call puts it on one.
    if (item && item != here && Has(item)) {
        m_items.remove(item);
        m_byCell[indexOf(item->GridPos)] = nullptr;
    }
    if (here && item)
        m_items.replace(here, item);
    else if (here)
        m_items.remove(here);
    else if (item)
        m_items.insert(item);
    here = item;
    if (item)
        item->GridPos = cell;
    MergeActionSystem::Instance().MapDataChange();
}

void MergeMapData::AddOrRemoveItemData() { MergeActionSystem::Instance().AddOrRemoveItem(); }

std::optional<BoardCell> MergeMapData::TryGetNearEmptyGrid(BoardCell from, BoardCell kept) const
{
    if (IsEmpty(from, kept))
        return from;
    // Each square leaves out its right and lower edge: from (3, 3), r = 1 covers 2 to 3 in both
    // directions, and r = 2 covers 1 to 4. Cells outside the map fail IsEmpty, so `from` needn't
    // be a cell itself.
    for (int r = 1; r <= boardRows + 1; ++r) // one step more than there are rows: `from` may be (0, 0)
        for (int x = from.x - r; x < from.x + r; ++x)
            for (int y = from.y - r; y < from.y + r; ++y)
                if (IsEmpty({ x, y }, kept))
                    return BoardCell(x, y);
    return {};
}

std::optional<BoardCell> MergeMapData::TryGetEmptyGridAround(BoardCell from, bool bySides, BoardCell kept) const
{
    if (IsEmpty(from, kept))
        return from;
    for (int x = from.x - 1; x <= from.x + 1; ++x)
        for (int y = from.y - 1; y <= from.y + 1; ++y)
            if ((!bySides || x == from.x || y == from.y) && IsEmpty({ x, y }, kept))
                return BoardCell(x, y);
    return {};
}

bool MergeMapData::AddToStorePackList(const MergeItemPtr& item, qsizetype index)
{
    if (storePackList.size() >= StoreManager::Instance().curMaxStoreGridCount())
        return false;
    storePackList.insert(item, index);
    return true;
}

bool MergeMapData::ChickStoreToTopStore()
{
    const auto before = topStorePackList.size();
    // Goes through a copy, because the loop takes items out of the list. CanMoveInTopStore looks
    // into the top store of the board being played; if that is this board, the second of two equal
    // items stays in the storage once the first has moved.
    for (const auto& item : QList(storePackList.items()))
        if (StoreManager::Instance().CanMoveInTopStore(item->PrefabName())) {
            storePackList.remove(item);
            topStorePackList.insert(item);
        }
    return topStorePackList.size() > before;
}

int MergeMapData::ReturnItemNum(const std::function<bool(const MergeItemData&)>& counts) const
{
    return int(std::count_if(m_items.begin(), m_items.end(), [&](auto& item) {
        return item->IsFree() && counts(*item);
    }) + std::count_if(storePackList.begin(), storePackList.end(), [&](auto& item) { return counts(*item); }));
}

MergeItemPtr MergeMapData::DeleteItemInMapAndStore(const QString& prefabName)
{
    const auto found = std::find_if(
        m_items.begin(), m_items.end(), [&](auto& item) { return item->IsFree() && item->PrefabName() == prefabName; });
    if (found != m_items.end()) {
        const MergeItemPtr item = *found;
        ChangeItemData(item->GridPos, nullptr);
        AddOrRemoveItemData();
        return item;
    }
    const auto stored = storePackList.find(prefabName);
    storePackList.remove(stored);
    return stored;
}

bool MergeMapData::HasNoCDBuff() const
{
    const auto works = [](const MergeItemPtr& item) { return item->IsBuffStart() && !item->IsWornOut(); };
    return std::any_of(m_items.begin(), m_items.end(), works)
        || std::any_of(storePackList.begin(), storePackList.end(), works);
}

bool MergeMapData::ClearMapItemCD(int seconds)
{
    bool waited = false;
    // `|=` evaluates its right side even when `waited` is already true, so the time is shortened
    // for each free item and not just for the first that waits.
    for (const auto& item : m_items)
        waited |= item->IsFree() && item->ClearCD(seconds);
    return waited;
}

bool MergeMapData::IsSaved() const { return SaveUtils::HasKey(itemsKey + LevelName); }

void MergeMapData::Load()
{
    if (m_items.Load())
        SortOut();
    for (auto* list : { &storePackList, &topStorePackList, &bubbleDataList })
        list->Load();
}

// Where the map has no such cell any more, or another item lies there, an item goes to the nearest empty cell. What finds
// none goes into the reward box, and so does what was in a box or a web: on another cell that would only be in the way.
void MergeMapData::SortOut()
{
    m_byCell = {};
    QList<MergeItemPtr> left;
    // Items that fit are placed before any other looks for a cell, so a displaced item can't take
    // the cell of one further down the list. Of two items on one cell, the first in the list keeps
    // it.
    for (const auto& item : m_items)
        if (IsEmpty(item->GridPos))
            m_byCell[indexOf(item->GridPos)] = item;
        else
            left << item;
    for (const auto& item : left) {
        // ChangeItemData won't find a displaced item on its cell, and would insert it a second
        // time if it were still in the list.
        m_items.remove(item);
        auto cell = item->IsFree() ? TryGetNearEmptyGrid(item->GridPos) : std::nullopt;
        // Squares around a cell far outside the map may not reach the map at all, hence a second
        // search from (1, 1).
        if (item->IsFree() && !cell)
            cell = TryGetNearEmptyGrid({ 1, 1 });
        // The reward box gets only the name, so the charge of a producer isn't kept.
        if (cell)
            ChangeItemData(*cell, item);
        else
            RewardBoxManager::Instance().AddRewardItem(levelType, { item->PrefabName(), 1 });
    }
}

void MergeMapData::Save()
{
    for (auto* list : { &m_items, &storePackList, &topStorePackList, &bubbleDataList })
        list->Save();
}

void MergeMapData::SaveChanges()
{
    for (auto* list : { &m_items, &storePackList, &topStorePackList, &bubbleDataList })
        list->SaveChanges();
}

void MergeMapData::TryDeleteMapData()
{
    // Only the saved entries go. This object keeps its items, and a later Save would write them
    // again.
    for (const char* part : { itemsKey, storeKey, topStoreKey, bubblesKey })
        SaveUtils::DeleteKey(part + LevelName);
}

Json MergeMapData::ToJson() const
{
    return Json::Object { { "mapData", m_items.ToJson() }, { "storeData", storePackList.ToJson() },
        { "topStoreData", topStorePackList.ToJson() } };
}

void MergeMapData::Read(const Json& data)
{
    if (const auto* list = data.find("mapData")) {
        m_items.Read(*list);
        SortOut();
    }
    if (const auto* list = data.find("storeData"))
        storePackList.Read(*list);
    if (const auto* list = data.find("topStoreData"))
        topStorePackList.Read(*list);
}
