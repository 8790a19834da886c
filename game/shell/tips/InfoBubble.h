// A bubble beside the button that opened it. The next touch, wherever, closes it.
#pragma once
#include "engine/scene/Touch.h"

class InfoBubble : public TouchItem {
    Q_OBJECT
    REF(QQuickItem, trans_Back) // what is to be seen of it
public:
    using TouchItem::TouchItem;
    void onCreated() override;
    void PointAt(const QQuickItem* button); // once it is filled
};
