// All that an order or an event wants, side by side, and how much of it is there.
#pragma once
#include "game/items/MergeLevelType.h"
#include "game/items/MergeRewardItem.h"
#include <QList>

class QQuickItem;
class TaskItemNeed;

class TaskNeeds {
public:
    void Init(const Rewards& items, MergeLevelType board, QQuickItem* row);
    void InitEvent(MergeLevelType board, QQuickItem* room); // its items or its score, on cake stands all over the room
    void Refresh();
    bool IsComplete() const { return m_held == m_cells.size(); }
    bool IsCompletePart() const { return m_held && !IsComplete(); }
    const QString& FirstLacking() const;               // where it isn't complete
    QQuickItem* IconOf(const QString& itemName) const; // one of them

    QQuickItem* ScoreIcon() const; // where hearts or points fly to; null: it wants items

private:
    void Add(const MergeRewardItem& item, const char* cell, QQuickItem* row);

    MergeLevelType m_board = MergeLevelType::none;
    QList<TaskItemNeed*> m_cells;
    int m_held = 0; // of them in full: the first ones
};
