// A bubble with an item in it. It drifts over the board, comes to rest and bobs; the player can throw it. It is as wide
// as a cell, and stays within its parent.
#pragma once
#include "engine/scene/Touch.h"
#include "game/board/model/MergeItemData.h"

class BubbleItem : public TouchItem {
    Q_OBJECT
public:
    BubbleItem(const MergeItemPtr& item, QQuickItem* parent);
    const MergeItemPtr ItemData;

    bool contains(const QPointF& point) const override; // a touch beside the round bubble is for the board below
    QPointF Center() const { return position() + QPointF(width(), height()) / 2; }
    void PlaceAt(QPointF center);
    void Rise();  // for a new bubble
    void Break(); // bursts and removes the bubble

    void onTick(double seconds) override;

protected:
    void onHeld(bool held) override;

private:
    void Drag(QPointF canvas);
    void GiveWay(double seconds); // pushed away by other bubbles, and towards an empty cell
    QQuickItem* const m_body;     // bobs, while the bubble itself rests
    QPointF m_speed;              // canvas units a second
    QPointF m_finger;
    double m_bobbed = 0; // seconds; a bubble that moves meanwhile bobs on from where it was
    bool m_isDragged = false;
};
