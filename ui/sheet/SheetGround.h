// What a page of the sheet lies on. Things on it that are no buttons hop when they are tapped, so that nothing is dead.
#pragma once
#include "engine/scene/Touch.h"

class SheetGround : public TouchItem {
    Q_OBJECT
public:
    explicit SheetGround(QQuickItem* parent = nullptr);
};
