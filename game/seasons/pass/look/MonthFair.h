// The month's fair outside the town, at the top of the pass's panel. MonthSky lies behind it.
#pragma once
#include "game/seasons/pass/look/MonthLook.h"
#include "ui/widgets/paint/UiPainted.h"

class MonthFair : public UiPainted {
    Q_OBJECT
    LOOK(MonthLook, look, SetLook)
public:
    explicit MonthFair(QQuickItem* parent = nullptr) : UiPainted({ 1080, 560 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};
