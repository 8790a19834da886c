// All items that an order or an event wants, side by side, and how many of them are there.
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
    // For an event: fills `room` with the items or the score that it wants. Three templates: one for each single piece
    // while there are few (empty: never), one for all pieces of an item, one for hearts or points.
    void InitEvent(MergeLevelType board, QQuickItem* room, const QStringList& cells = stands);
    static const QStringList stands;
    void Refresh();
    bool RefreshTarget(); // asks for the score's next target; true: it has changed
    bool IsComplete() const { return m_held == m_cells.size(); }
    bool IsCompletePart() const { return m_held && !IsComplete(); }
    const QString& FirstLacking() const; // only while something is lacking
    std::pair<int, int> Pieces() const;  // how many pieces are there, and how many are wanted
    QQuickItem* IconOf(
        const QString& itemName, int index = 0) const; // `index`: which one, if each piece has its own place

    QQuickItem* ScoreIcon() const; // where hearts or points fly to; null: the event wants items

private:
    void Add(const MergeRewardItem& item, const QString& cell, QQuickItem* row);

    MergeLevelType m_board = MergeLevelType::none;
    QList<TaskItemNeed*> m_cells;
    int m_held = 0; // how many of m_cells have all they want; these come first
};
