// A plate on Andrew's belt with what lies on it: one light picture, as large as a cell of the board.
#pragma once
#include "game/board/view/MergeItem.h"

class UI_RotateMergeMoveItem : public QQuickItem {
    Q_OBJECT
public:
    explicit UI_RotateMergeMoveItem(QQuickItem* parent);
    QPointF Center() const { return position() + boundingRect().center(); }

    void SetData(const MergeItemPtr& item); // plates are washed and used again
    const MergeItemPtr& ItemData() const { return m_item; }
    void Lend(QQuickItem* view) { m_lent = view; } // `view` shows the item, as long as it lives
    void Refresh();
    static void Paint(QPainter& painter, const QString& icon); // with its middle at the origin

protected:
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;

private:
    MergeItemPtr m_item;
    QPointer<QQuickItem> m_lent;
    QString m_icon; // empty: nothing lies on the plate
};
