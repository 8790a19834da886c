// All that an order or an event wants, side by side, and how much of it is there.
#pragma once
#include "game/items/MergeLevelType.h"
#include "game/items/MergeRewardItem.h"
#include "ui/widgets/paint/UiPalette.h"
#include <QList>

class QQuickItem;
class TaskItemNeed;

class TaskNeeds {
public:
    void Init(const Rewards& items, MergeLevelType board, QQuickItem* row, const UiRamp& colour = palette().cream);
    // An event's items or its score, all over the room. Three templates: a place for each single piece, as long as they are
    // few (empty: there is none), a stand for all pieces of a kind, and a bar for hearts or points.
    void InitEvent(MergeLevelType board, QQuickItem* room, const QStringList& cells = stands);
    static const QStringList stands;
    void Refresh();
    bool RefreshTarget(); // of the score; true: it is another one
    bool IsComplete() const { return m_held == m_cells.size(); }
    bool IsCompletePart() const { return m_held && !IsComplete(); }
    const QString& FirstLacking() const; // where it isn't complete
    std::pair<int, int> Pieces() const;  // that are there, and that are wanted
    QQuickItem* IconOf(
        const QString& itemName, int index = 0) const; // one of them; where it has several places, that one

    QQuickItem* ScoreIcon() const; // where hearts or points fly to; null: it wants items

private:
    void Add(const MergeRewardItem& item, const QString& cell, QQuickItem* row);

    MergeLevelType m_board = MergeLevelType::none;
    QList<TaskItemNeed*> m_cells;
    int m_held = 0; // of them in full: the first ones
};
