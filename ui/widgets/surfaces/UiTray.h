// A hollow in a panel or card where things lie: prizes, wanted items.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class UiTray : public UiPainted {
    Q_OBJECT
    LOOK(UiRamp, ramp, SetRamp, palette().cream)
    LOOK(double, radius, SetRadius, 24)
public:
    explicit UiTray(QQuickItem* parent = nullptr) : UiPainted({ 112, 112 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};
