// A door hanger from Mr William's hotel: upright with its hole at the top, or on its side with the hole at the left.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class DoorHanger : public UiPainted {
    Q_OBJECT
    Q_PROPERTY(QPointF knob READ Knob NOTIFY lookChanged)
public:
    explicit DoorHanger(QQuickItem* parent = nullptr) : UiPainted({ 650, 1860 }, parent) {}
    QPointF Knob() const; // the middle of the hole

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(24, 40); }
};

class NoAdvertsSign : public UiPainted { // a clapperboard, struck out
    Q_OBJECT
public:
    explicit NoAdvertsSign(QQuickItem* parent = nullptr) : UiPainted({ 440, 440 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};
