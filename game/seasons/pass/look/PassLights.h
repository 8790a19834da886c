// Coloured lamps along the top of the screen. The month's pass has them all year round.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class PassLights : public UiPainted {
    Q_OBJECT
public:
    explicit PassLights(QQuickItem* parent = nullptr) : UiPainted({ 1080, 130 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return { 0, 0, 0, 40 }; }
};
