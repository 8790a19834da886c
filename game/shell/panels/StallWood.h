// The wood of the market stall: its wall with the posts, or the counter that stands before the people in it.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class StallWood : public UiPainted {
    Q_OBJECT
    LOOK(bool, counter, SetCounter)
public:
    explicit StallWood(QQuickItem* parent = nullptr) : UiPainted({ 680, 640 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return { 72, 0, 72, 52 }; }

private:
    static void PaintWall(QPainter& painter);
    static void PaintCounter(QPainter& painter);
};
