// The fuse box in Alex's yard, with three cables coming out of it and a row for each way to spend energy.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class FuseBox : public UiPainted {
    Q_OBJECT
public:
    explicit FuseBox(QQuickItem* parent = nullptr) : UiPainted({ 648, 1720 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return { 32, cableLength, 32, 48 }; }

private:
    static void PaintCable(QPainter& painter, double x, double middle, const UiRamp& ramp);
    static constexpr double cableLength = 480; // reaches the top of the highest screen
};
