// One board: its cells and what lies on them, its storage, its top store, and the bubbles that float over it.
//
// Every change is saved at the end of the frame, all of them at once and together with what the wallet and others save.
#pragma once
#include "game/board/model/MapDefinition.h"
#include "game/board/model/MergeItemList.h"
#include <bitset>

class MergeMapData {
public:
    explicit MergeMapData(const MapDefinition& map); // as it begins
    static MergeMapData* Open();                     // the board that is played now; null: none

    const MergeLevelType levelType;
    const QString LevelName; // of its map, also in saved games

    const QList<BoardCell>& Cells() const { return m_cells; }
    bool HasCell(BoardCell cell) const;
    const MergeItemList& Items() const { return m_items; } // on its cells, in the order in which they came
    MergeItemPtr ItemAt(BoardCell cell) const;             // null: none
    bool IsFree(BoardCell cell) const { return HasCell(cell) && !ItemAt(cell); }
    QList<MergeItemPtr> ItemsAround(BoardCell cell) const; // up to eight

    // Each tells MergeActionSystem. An item lies on one cell at a time: one that is put elsewhere leaves its old cell.
    void ChangeItemData(BoardCell cell, const MergeItemPtr& item); // null empties the cell
    void AddOrRemoveItemData(); // items came or went, and did not only change places

    // Cells without an item. The near one is looked for in growing squares, mostly to the upper left; the other one among
    // the neighbours, or only those at its four sides.
    std::optional<BoardCell> TryGetNearEmptyGrid(BoardCell from) const;
    std::optional<BoardCell> TryGetEmptyGridAround(BoardCell from, bool bySides) const;

    MergeItemList storePackList, topStorePackList, bubbleDataList;
    bool AddToStorePackList(const MergeItemPtr& item, qsizetype index = -1); // false: it is full, the item stays yours
    bool ChickStoreToTopStore(); // moves what may be there; false: nothing

    // What orders and cool-downs ask for: items that are neither webbed nor boxed, and those in the storage.
    int ReturnItemNum(const std::function<bool(const MergeItemData&)>& counts) const;
    MergeItemPtr DeleteItemInMapAndStore(const QString& prefabName); // one of them; null: there is none
    bool HasNoCDBuff() const;                                        // nothing needs to wait
    void ClearMapItemCD(int seconds);                                // everybody waits so much less

    void Load();
    void Save();        // all of it, also when nothing has changed
    void SaveChanges(); // the registry's, once a frame
    void TryDeleteMapData(); // from the next start on it begins anew, but for the storage and the bubbles
    void ItemChanged() { m_items.Touch(); }

    Json ToJson() const;         // for the cloud copy, without bubbles
    void Read(const Json& data); // what stands in it replaces what is here

private:
    void Place(const QList<MergeItemPtr>& items);

    QList<BoardCell> m_cells;
    std::bitset<boardColumns * boardRows> m_hasCell;
    std::array<MergeItemPtr, boardColumns * boardRows> m_byCell;
    MergeItemList m_items;
};
