// The open orders of a board as a list: first those that can be served, then those that are begun. Serving an order
// here does the same as on its card.
#pragma once
#include "engine/scene/Node.h"
#include "engine/wiring/Signal.h"
#include "game/board/model/BoardOrders.h"

class Item_Task;

class TaskRows : public Node {
    Q_OBJECT
    REF(QQuickItem, column)
public:
    using Node::Node;
    void onCreated() override;
    void Show(MergeLevelType board);

    const QList<Item_Task*>& Rows() const { return m_rows; } // from the top
    Signal<const BoardOrders::Delivered&, QPointF> served;   // pay is booked already, and flies from this point

private:
    void RefreshTaskItem();
    Item_Task* AddRow(const BoardOrder& order);
    void RefreshTaskView(Item_Task* row);

    MergeLevelType m_board = MergeLevelType::none;
    QList<Item_Task*> m_rows;
};
