// The clothes-peg by which a pack of cards hangs on its line.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class Peg : public UiPainted {
    Q_OBJECT
public:
    explicit Peg(QQuickItem* parent = nullptr) : UiPainted({ 52, 132 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(6, 12); }
};
