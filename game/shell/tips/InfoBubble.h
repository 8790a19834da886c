// A bubble beside the button that opened it. The next touch, wherever, closes it.
#pragma once
#include "engine/scene/Touch.h"

class InfoBubble : public TouchItem {
    Q_OBJECT
    // The card that the player sees. The bubble itself covers the screen, to catch the next touch.
    REF(QQuickItem, trans_Back)
public:
    using TouchItem::TouchItem;
    void onCreated() override;
    void PointAt(const QQuickItem* button); // called once the bubble is filled, since its size decides its place
};
