// A shadow for what has none of its own. Plain, it is the soft ground that a picture stands on; with a radius it lies
// around a rounded shape of the same size.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class UiShadow : public UiPainted {
    Q_OBJECT
    LOOK(double, radius, SetRadius)
    LOOK(double, offset, SetOffset, 10)
    LOOK(double, spread, SetSpread, 20)
    LOOK(double, strength, SetStrength, .4)
public:
    explicit UiShadow(QQuickItem* parent = nullptr) : UiPainted({ 100, 34 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(offset(), spread()); }
};
