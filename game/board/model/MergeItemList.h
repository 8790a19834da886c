// A list of items, saved as one text. An entry whose item is in no table is kept as it was, and saved again: a faulty
// table from a server costs nobody an item.
#pragma once
#include "game/board/model/MergeItemData.h"
#include <QList>

class MergeItemList {
public:
    explicit MergeItemList(const QString& key, const QList<MergeItemPtr>& items = {}) : m_key(key), m_items(items) {}

    const QList<MergeItemPtr>& items() const { return m_items; }
    auto begin() const { return m_items.begin(); }
    auto end() const { return m_items.end(); }
    qsizetype size() const { return m_items.size(); }
    bool isEmpty() const { return m_items.isEmpty(); }
    bool contains(const MergeItemPtr& item) const { return m_items.contains(item); }
    MergeItemPtr find(const QString& prefabName) const; // the first one of this name; null: there is none

    void insert(const MergeItemPtr& item, qsizetype index = -1);        // -1: at the end
    void replace(const MergeItemPtr& before, const MergeItemPtr& item); // keeps the place in the list
    qsizetype remove(const MergeItemPtr& item);                         // returns where the item was; -1: nowhere
    // The item at `to` makes room; a place behind the last item is the end.
    void move(const MergeItemPtr& item, qsizetype to);
    void ItemChanged() { m_isChanged = true; }

    bool Load(); // false: nothing is saved, or it can't be read
    void Save();
    void SaveChanges(); // writes nothing if nothing has changed
    Json ToJson() const;
    void Read(const Json& list);

private:
    const QString m_key;
    QList<MergeItemPtr> m_items;
    Json::Array m_unreadable;
    bool m_isChanged = false;
};
