// The title ribbon over a panel's upper edge: a band with folded tails.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class UiRibbon : public UiPainted {
    Q_OBJECT
    LOOK(UiRamp, ramp, SetRamp, palette().coral)
    LOOK(QString, text, SetText)
    LOOK(double, px, SetPx, 64)
public:
    explicit UiRibbon(QQuickItem* parent = nullptr) : UiPainted({ 800, 130 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override;
};
