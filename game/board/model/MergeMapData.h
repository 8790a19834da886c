// One board: its cells and what lies on them, its storage, its top store, and the bubbles that float over it.
//
// Every change is saved at the end of its frame, together with what the wallet and others save in it.
#pragma once
#include "game/board/model/MapDefinition.h"
#include "game/board/model/MergeItemList.h"
#include <bitset>

class MergeMapData {
public:
    explicit MergeMapData(const MapDefinition& map); // the board as it begins
    static MergeMapData* Open();                     // the board that is played; null: none

    const MergeLevelType levelType;
    const QString LevelName; // the name of the board's map, and of the board in saved games

    const QList<BoardCell> Cells;
    bool HasCell(BoardCell cell) const { return indexOf(cell) >= 0 && m_hasCell[indexOf(cell)]; }
    const MergeItemList& Items() const { return m_items; } // items on the cells, in the order in which they came
    bool Has(const MergeItemPtr& item) const { return ItemAt(item->GridPos) == item; }
    MergeItemPtr ItemAt(BoardCell cell) const { return HasCell(cell) ? m_byCell[indexOf(cell)] : nullptr; }
    bool IsEmpty(BoardCell cell, BoardCell kept = {}) const // `kept` counts as taken
    {
        return HasCell(cell) && !m_byCell[indexOf(cell)] && !(cell == kept);
    }
    QList<MergeItemPtr> ItemsAround(BoardCell cell) const; // up to eight

    // Moves the item to this cell, in place of what lay there; null empties the cell. A caller that adds or removes
    // items, not only moves them, calls AddOrRemoveItemData at the end.
    void ChangeItemData(BoardCell cell, MergeItemPtr item);
    void AddOrRemoveItemData();
    void ItemChanged(const MergeItemData& item) { (item.IsInBubble ? bubbleDataList : m_items).ItemChanged(); }

    // Empty cells. TryGetNearEmptyGrid searches in growing squares, which lie more to the upper left;
    // TryGetEmptyGridAround only looks at the neighbours or, with `bySides`, at the four that share a side.
    std::optional<BoardCell> TryGetNearEmptyGrid(BoardCell from, BoardCell kept = {}) const;
    std::optional<BoardCell> TryGetEmptyGridAround(BoardCell from, bool bySides, BoardCell kept = {}) const;

    MergeItemList storePackList, topStorePackList, bubbleDataList;
    MergeItemPtr lastSold;                                                   // can be bought back, once
    bool AddToStorePackList(const MergeItemPtr& item, qsizetype index = -1); // false: the storage is full
    bool ChickStoreToTopStore(); // moves items from the storage that the top store takes; false: there are none

    // Counts items that the player can use: those in the storage, and those on cells without a web or box.
    int ReturnItemNum(const std::function<bool(const MergeItemData&)>& counts) const;
    MergeItemPtr DeleteItemInMapAndStore(const QString& prefabName); // one item of this name; null: there is none
    bool HasNoCDBuff() const;                                        // a working buff: no producer has to wait
    bool ClearMapItemCD(int seconds); // makes all waiting times so much shorter; false: nothing waits

    bool IsSaved() const; // false: nobody has played this board yet
    void Load();
    void Save();             // saves everything
    void SaveChanges();      // saves what has changed
    void TryDeleteMapData(); // deletes what is saved, so that the board begins anew next time

    Json ToJson() const;         // for the cloud copy, without bubbles
    void Read(const Json& data); // takes each part that `data` has

private:
    void SortOut();

    std::bitset<boardColumns * boardRows> m_hasCell;
    MergeItemList m_items;
    std::array<MergeItemPtr, boardColumns * boardRows> m_byCell;
};
