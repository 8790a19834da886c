// A bubble with an item in it, which drifts over the board, comes to rest and bobs. It can be thrown. It is as wide as a
// cell and stays within its parent.
#pragma once
#include "engine/scene/Touch.h"
#include "game/board/model/MergeItemData.h"

class BubbleItem : public TouchItem {
    Q_OBJECT
public:
    BubbleItem(const MergeItemPtr& item, QQuickItem* parent);
    const MergeItemPtr ItemData;

    bool contains(const QPointF& point) const override; // what lies below its corners is for the board
    QPointF Center() const { return position() + QPointF(width(), height()) / 2; }
    void PlaceAt(QPointF center);
    void Rise();  // it is new
    void Break(); // and is gone

    void onTick(double seconds) override;

protected:
    void onHeld(bool held) override;

private:
    void Drag(QPointF canvas);
    void GiveWay(double seconds); // to other bubbles, and to items where there is room
    QQuickItem* const m_body;     // bobs, while the bubble itself rests
    QPointF m_speed;              // canvas units a second
    QPointF m_finger;
    double m_restsSince = 0;
    bool m_isDragged = false;
};
