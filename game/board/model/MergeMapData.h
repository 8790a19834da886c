// One board: its cells and what lies on them, its storage, its top store, and the bubbles that float over it.
//
// Every change is saved at the end of its frame, together with what the wallet and others save in it.
#pragma once
#include "game/board/model/MapDefinition.h"
#include "game/board/model/MergeItemList.h"
#include <bitset>

class MergeMapData {
public:
    explicit MergeMapData(const MapDefinition& map); // as it begins
    static MergeMapData* Open();                     // the board that is played; null: none

    const MergeLevelType levelType;
    const QString LevelName; // of its map, also in saved games

    const QList<BoardCell> Cells;
    bool HasCell(BoardCell cell) const { return indexOf(cell) >= 0 && m_hasCell[indexOf(cell)]; }
    const MergeItemList& Items() const { return m_items; } // on the cells, in the order in which they came
    bool Has(const MergeItemPtr& item) const { return ItemAt(item->GridPos) == item; }
    MergeItemPtr ItemAt(BoardCell cell) const { return HasCell(cell) ? m_byCell[indexOf(cell)] : nullptr; }
    bool IsEmpty(BoardCell cell) const { return HasCell(cell) && !m_byCell[indexOf(cell)]; }
    QList<MergeItemPtr> ItemsAround(BoardCell cell) const; // up to eight

    // Puts it there in place of what lay there, and takes it off its cell before; null empties the cell. Whoever lets items
    // come or go, and does not only move them, tells that at the end.
    void ChangeItemData(BoardCell cell, MergeItemPtr item);
    void AddOrRemoveItemData();
    void ItemChanged(const MergeItemData& item) { (item.IsInBubble ? bubbleDataList : m_items).ItemChanged(); }

    // Empty cells. The near one is looked for in growing squares that lie more to the upper left; the other one among the
    // neighbours, or only at the four sides.
    std::optional<BoardCell> TryGetNearEmptyGrid(BoardCell from) const;
    std::optional<BoardCell> TryGetEmptyGridAround(BoardCell from, bool bySides) const;

    MergeItemList storePackList, topStorePackList, bubbleDataList;
    MergeItemPtr lastSold;                                                   // it can be bought back, once
    bool AddToStorePackList(const MergeItemPtr& item, qsizetype index = -1); // false: it is full
    bool ChickStoreToTopStore(); // what may be there moves there; false: nothing

    // What the player has at hand: items that are neither webbed nor boxed, and those in the storage.
    int ReturnItemNum(const std::function<bool(const MergeItemData&)>& counts) const;
    MergeItemPtr DeleteItemInMapAndStore(const QString& prefabName); // one of them; null: there is none
    bool HasNoCDBuff() const;                                        // one works, here or in the storage: nothing waits
    bool ClearMapItemCD(int seconds); // everything waits so much less; false: nothing waits

    bool IsSaved() const; // false: nobody has played it yet
    void Load();
    void Save();             // all of it
    void SaveChanges();      // what has changed
    void TryDeleteMapData(); // the next time it begins anew

    Json ToJson() const;         // for the cloud copy, without bubbles
    void Read(const Json& data); // each part that stands in it

private:
    void SortOut();

    std::bitset<boardColumns * boardRows> m_hasCell;
    MergeItemList m_items;
    std::array<MergeItemPtr, boardColumns * boardRows> m_byCell;
};
