// Items in their order, saved as one text. What can't be read now, because its item is in no table, is kept as it was and
// saved again: a faulty table from a server costs nobody an item.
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
    MergeItemPtr find(const QString& prefabName) const; // the first one; null: there is none

    void insert(const MergeItemPtr& item, qsizetype index = -1);        // -1: behind all
    void replace(const MergeItemPtr& before, const MergeItemPtr& item); // at the same place
    qsizetype remove(const MergeItemPtr& item);                         // where it was; -1: nowhere
    // Who lies there takes its place; behind the last one: to the end.
    void move(const MergeItemPtr& item, qsizetype to);
    void ItemChanged() { m_isChanged = true; }

    bool Load(); // false: nothing is saved, or nothing that can be read
    void Save();
    void SaveChanges(); // nothing where there are none
    Json ToJson() const;
    void Read(const Json& list);

private:
    const QString m_key;
    QList<MergeItemPtr> m_items;
    Json::Array m_unreadable;
    bool m_isChanged = false;
};
